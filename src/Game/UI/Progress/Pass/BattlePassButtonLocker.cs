using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>Holds a way to the battle pass. The shell's locks are never lifted, so the side bar's button goes without one.</summary>
public sealed class BattlePassButtonLocker : ComingSoonButtonLocker
{
    protected override void OnClickUnlocked() => MainWindow.Instance?.OpenBattlePassWindow();
}
