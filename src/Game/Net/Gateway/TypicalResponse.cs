using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Windows;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Gateway;

/// <summary>
/// The base of every request, with the steps that all replies share: the input blocker goes off, the server clock is set,
/// the items taken and given are applied to the stock, and the missions are as the server has now counted them.
/// </summary>
public abstract class TypicalResponse : IRequest
{
    public static event Action<JToken>? OnTimersUpdated;

    /// <summary>The request was refused or got no answer: what a screen showed ahead of the reply must be taken back.</summary>
    public Action? OnFailed { get; init; }

    protected static UserData User => ManagerUtility.User;

    public abstract RequestMap Request();

    public virtual void OnSuccess(JObject reply)
    {
        WindowManager.BlockDisable();
        UpdateTimers(reply);
        if (reply.Data() is not { } data)
        {
            Log.Info("No 'data' keys in server response!");
        }
        else if (ManagerUtility.Instance?.Stock is not { } stock)
        {
            Log.Info("WARNING. StockManager is null");
        }
        else
        {
            stock.TakeFromStockInResult(data, isInfo: false);
            if (data.Member("missions") is { } missions)
            {
                User.questsManager.UpdateAllQuests(missions);
            }
        }
    }

    public virtual void OnError(JObject? reply, ErrorCode code)
    {
        WindowManager.BlockDisable();
        if (code == ErrorCode.INVALID_CRC)
        {
            ServerNotices.SessionTakenOver();
        }
        else if (code == ErrorCode.SERVER_UNAVAILABLE)
        {
            UpdateTimers(reply);
        }

        OnFailed?.Invoke();
    }

    /// <summary>The usual head of a map: controller, action, user id and token.</summary>
    protected static RequestMap Signed(string? controller, string action) => new RequestMap(controller, action).Signed();

    /// <summary>Reports the gold and orens that the reply gave to analytics.</summary>
    protected static void ReportAccrual(JObject reply, CurrencySourceType source) =>
        ManagerUtility.AnalyticsManager.ExtractCurrencyAccrual(reply.Data("sbonus"), source);

    /// <summary>Gives a callback and forgets it, so that it runs once at most.</summary>
    protected static T? Once<T>(ref T? callback)
        where T : Delegate
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    private static void UpdateTimers(JObject? reply)
    {
        if (reply.Data("timers") is { } timers)
        {
            OnTimersUpdated?.Invoke(timers);
        }
    }
}
