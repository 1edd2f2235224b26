namespace GaleFront.Game.StandIns;

public sealed class BigGunViewInstance : Component
{
    public static BigGunViewInstance? Instance => Scenes.Find<BigGunViewInstance>();
    public void InitializeDefaultTarget() { }
}
