namespace GaleFront.Game.Battle.View.Structures;

public sealed partial class BigGunViewInstance
{
    public static BigGunViewInstance Build()
    {
        const float height = 0.12f;
        var root = new Node("BigGunView");
        var indicator = root.AddSign("mark_gun_owner", 1.3f, 4.1f);
        return root.Add(new BigGunViewInstance
        {
            SolderComponent = root.AddChild(SoldierComponentBigGun.Build().Node).Require<SoldierComponentBigGun>(),
            DefaultTarget = root.AddChild("DefaultTarget"),
            FractionIndicator = indicator,
            FractionIndicatorTween = indicator.Grow(0.2f, 1, 0.45f),
            InnerReloadCircle = root.AddDecal("mark_gun_ring", 4.3f, height),
            OuterReloadCircle = root.AddDecal("mark_gun_reload", 5.3f, height).Spinning(24),
        });
    }
}
