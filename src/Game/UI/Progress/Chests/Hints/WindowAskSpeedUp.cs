/*
 * Shows a price and runs the opener's action if the player confirms. Open passes the price in the
 * window's parameters, and OpenWindow reads it back and closes at once if there is none. The
 * opener sets currentAction on the window that Open returns, and ConfirmSpeedUp runs it.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>Asks whether a wait is worth its price in gold.</summary>
public sealed class WindowAskSpeedUp : Window
{
    private const string PriceKey = "price";

    private Dictionary<int, int> price = [];
    private PriceButton confirmButton = null!;

    /// <summary>What a confirmation runs. The opener sets it, and closing forgets it.</summary>
    public Action? currentAction { get; set; }

    public static WindowAskSpeedUp Build() => Kit.Dialog<WindowAskSpeedUp>(DialogSize.Small, window =>
    [
        Kit.Header(ChestTexts.SpeedUp, window.CloseWindow),
        Kit.Row(Kit.Icon("icon_clock", 112), Kit.Icon("chest_skip", 56), Kit.Icon("icon_chest", 128)),
        Kit.Paragraph(ChestTexts.SpeedUpQuestion),
        Kit.PriceButton(ButtonStyle.Primary, window.ConfirmSpeedUp).Into(out window.confirmButton),
    ]);

    public static WindowAskSpeedUp? Open(Dictionary<int, int> price) => ManagerUtility.WindowManager.OpenWindow<WindowAskSpeedUp>(new() { [PriceKey] = price });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (contentParams.Read<Dictionary<int, int>>(PriceKey) is not { } asked)
        {
            CloseWindow();
            return;
        }

        price = asked;
        UpdateView();
    }

    public override void CloseWindow()
    {
        currentAction = null;
        base.CloseWindow();
    }

    /// <summary>
    /// Only the first entry is shown, its key as the currency and its value as the amount. An empty
    /// price shows as 0 in gold.
    /// </summary>
    public void UpdateView() => confirmButton.Price.Show(price.Keys.FirstOrDefault(Constants.GOLDSID), price.Values.FirstOrDefault());

    public void ConfirmSpeedUp()
    {
        // Run before closing, because CloseWindow clears the action.
        currentAction?.Invoke();
        CloseWindow();
    }
}
