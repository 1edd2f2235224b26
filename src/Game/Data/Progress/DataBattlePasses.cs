using GaleFront.Game.Core.Persistence;
using GaleFront.Game.UI.Framework.Windows;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>The battle passes by season.</summary>
public sealed class DataBattlePasses
{
    private readonly Dictionary<int, DataBattlePass> battlePasses = [];

    /// <summary>Whether the player holds the ticket of the current season's pass.</summary>
    public bool IsTicketBought => CurrentPass is { } pass && ManagerUtility.Instance.Stock.GetItemCount(pass.ticket) > 0;

    public DataBattlePass? CurrentPass => DataUtility.Rating.CurrentSeason is { } season ? GetBattlePassDataBySeasonId(season.ID) : null;

    public void Init(JToken section)
    {
        foreach (var record in section.Elements())
        {
            var pass = GameJson.Map<DataBattlePass>(record);
            pass.Init(record);
            battlePasses.Add(pass.seasonID, pass);
        }

        ManagerUtility.EventManager.OnMenuLoaded += OnMenuLoad;
    }

    public DataBattlePass? GetBattlePassDataBySeasonId(int seasonId) => battlePasses.GetValueOrDefault(seasonId);

    /// <summary>The levels of the current pass that the player has completed; 0 without a season or a pass.</summary>
    public int GetCurrentBattlePassLevel() => CurrentPass?.GetLevelForPoints(ManagerUtility.Instance.Stock.GetItemCount(MaterialType.BattlePassStar)) ?? 0;

    public void OnMenuLoad()
    {
        if (ManagerUtility.User.IsTutorialFinished && CurrentPass is { } pass
            && LocalPlayerDataManager.Instance.LocalGameSettingsData.GetShownBattlePass(pass.seasonID).Level < GetCurrentBattlePassLevel())
        {
            ManagerUtility.WindowManager.OpenWindowOnMenuLoad(WindowType.WindowBattlePass, null, null);
        }
    }
}
