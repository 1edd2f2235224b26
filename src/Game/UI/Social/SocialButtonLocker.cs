using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social;

/// <summary>Carries the click of the button on its node, and answers it with a toast while the shell's locks are on.</summary>
public abstract class SocialButtonLocker : ButtonLockerBase
{
    public override bool IsLocked => MainWindow.Instance is not { IsLockerEnabled: false };

    protected override void WhenCreated() => Get<Button>()?.OnClick = OnClick;
}
