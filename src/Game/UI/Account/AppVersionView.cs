namespace GaleFront.Game.UI.Account;

/// <summary>Shows the application's version in its node's label.</summary>
public sealed class AppVersionView : Component
{
    public void Initialize() => Require<Label>().Text = $"v.{App.Version}";
}
