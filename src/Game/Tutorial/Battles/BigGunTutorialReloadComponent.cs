using GaleFront.Game.Battle.Units.BigGun;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>The big gun's clock in a training battle. Nobody fights on while the application is away, so it never catches up.</summary>
public sealed class BigGunTutorialReloadComponent : BigGunReloadComponent
{
    protected override void ApplicationPause(ApplicationPauseEventData eventData)
    {
    }
}
