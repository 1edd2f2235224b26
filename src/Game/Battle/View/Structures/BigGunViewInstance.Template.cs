/*
 * Puts together the gun's view from the soldier model, a resting target and three flat marks on
 * the ground, then hands them to the component that colours and turns them.
 */
using GaleFront.Game.Battle.Units.BigGun;
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Structures;

public sealed partial class BigGunViewInstance
{
    public static BigGunViewInstance Build()
    {
        const float height = 0.06f;
        var root = new Node("BigGunView");
        var gun = SoldierComponentBigGun.Build();
        root.AddChild(gun.Node).LocalScale = new Vector3(0.86f);
        // Held in a variable because the component needs both the mark and the tween that scales
        // it.
        var indicator = root.AddDecal("mark_gun_owner", 4.6f, height, GroundOrder.Area);
        return root.Add(new BigGunViewInstance
        {
            SolderComponent = gun,
            DefaultTarget = root.AddChild("DefaultTarget"),
            FractionIndicator = indicator,
            FractionIndicatorTween = indicator.Grow(0.2f, 1, 0.45f),
            InnerReloadCircle = root.AddDecal("mark_gun_ring", 3.3f, height),
            OuterReloadCircle = root.AddDecal("mark_gun_reload", 3.8f, height).Spinning(24),
        });
    }
}
