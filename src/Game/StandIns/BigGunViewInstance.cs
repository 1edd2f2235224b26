/*
 * Finds the big gun view in the scenes and gives it its soldier component.
 */
namespace GaleFront.Game.StandIns;

public sealed class BigGunViewInstance : Component
{
    public static BigGunViewInstance? Instance => Scenes.Find<BigGunViewInstance>();
    /// <summary>
    /// Spawned under this node on the first read; later reads return the same component.
    /// </summary>
    public SoldierComponentBigGun SolderComponent => field ??= SoldierComponentBigGun.Build().Spawn(Node);

    public Node DefaultTarget => Node;

    public void InitializeDefaultTarget() { }
}
