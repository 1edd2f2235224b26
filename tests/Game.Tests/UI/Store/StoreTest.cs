using GaleFront.Game.UI.Store;

namespace GaleFront.Game.Tests.UI.Store;

/// <summary>What the store's tests look at.</summary>
public abstract class StoreTest
{
    protected static void AssertBalance(TestGame game, (int Gold, int Orens)? expected = null)
    {
        var stored = game.ReadAccount(account => (account.Count(Sid.Gold), account.Count(Sid.Orens)));
        Assert.Equal(expected ?? stored, stored);
        Assert.Equal(stored, game.Counters());
    }

    protected static List<string> TextsOf(TestGame game, string widget) => [.. game.Find(widget).GetAllInChildren<Label>().Select(label => label.Text)];

    protected static bool IsFlying() => CollectResourceEffectController.Instance!.Node.Children.Any(icon => icon.ActiveSelf);

    /// <summary>Taps a button whose request the server is going to refuse, and sees that nothing flies.</summary>
    protected static void TapAndBeRefused(TestGame game, string button)
    {
        game.ForgetLog();
        game.TapWhenReady(button);
        game.WaitForLog("PHP Server:");
        Assert.False(IsFlying());
        game.Pass(1);
    }
}
