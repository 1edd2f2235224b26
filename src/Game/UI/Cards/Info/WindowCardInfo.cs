/*
 * Opens a dialog that holds a CardInfo for a single card. Open queues the window with the card
 * under CardKey, and OpenWindow later reads it back by that key and hands it to the CardInfo.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>A card's information and nothing more, for cards that are met as rewards and offers.</summary>
public sealed class WindowCardInfo : Window
{
    private const string CardKey = "card";

    private CardInfo cardInfo = null!;

    public static WindowCardInfo Build() => Kit.Dialog<WindowCardInfo>(DialogSize.Large, window =>
    [
        Kit.Header(CardTexts.Info, window.CloseWindow),
        CardInfo.Build().Into(out window.cardInfo),
    ]);

    public static void Open(DataCard card) =>
        ManagerUtility.WindowManager.AddWindowToQueue<WindowCardInfo>(new() { [CardKey] = card }, WindowPriority.OverOtherWindows);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Without a card under the key, the window still opens but its CardInfo is not filled.
        if (contentParams.Read<DataCard>(CardKey) is { } card)
        {
            cardInfo.Init(card);
        }
    }
}
