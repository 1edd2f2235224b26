using GaleFront.Game.Battle.Units.Bullets;
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Battle.View.Helpers;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Soldiers;

public partial class SoldierCommponent
{
    private const float BuildingAimHeight = 1;
    private const float FootingHeight = 0.05f;
    private const float RestingAimDistance = 10;

    private readonly List<BonesGroup> boneGroups = [];
    private List<Node> DeactivateObjects = [];
    private Node? rotateModule;
    private Node? shadow;
    private Node? DefaultTargetTransform;
    private IBulletCreator? bulletAnchors;
    private float _turnSpeed;
    private bool isArmsRotate;
    private bool doRandomShot;
    private bool isFormationEnable;
    private EffectType destroyEffect = EffectType.NotDefined;

    public int soldierSid { get; private set; }

    public Animator? animator { get; private set; }

    /// <summary>A turret's own animator, which fires while the main one stands or drives.</summary>
    public Animator? secondaryAnimator { get; private set; }

    public TrackAnimator? TrackModule { get; private set; }

    /// <summary>The renderers that take the side's colour.</summary>
    public IReadOnlyList<Renderer> renderersToChangeMaterial { get; private set; } = [];

    /// <summary>Where shots at this soldier land.</summary>
    public Node ShootPoint { get; private set; } = null!;

    /// <summary>Arms are tilted along the line between the shooter's damage point and the target's.</summary>
    public Node DamagePoint => ShootPoint;

    /// <summary>The part that turns to aim.</summary>
    public Node RotateModule => rotateModule ?? Node;

    /// <summary>When set, the soldier attacks along this node's rotation instead of looking for his target.</summary>
    protected Node? LookAtTransform { get; set; }

    /// <summary>A squad's soldier, in the local units of its unit.</summary>
    public static SoldierCommponent Build(SoldierTemplate template) =>
        Assemble(new SoldierCommponent { isFormationEnable = true }, template, UnitBase.LocalUnitsPerWorldUnit);

    /// <summary>What a base is shot at. It has no model: the building that is seen belongs to the map's scene.</summary>
    public static SoldierCommponent BuildBuilding(int sid)
    {
        var root = new Node("Building");
        var aim = root.AddChild(new Node("Body") { LocalPosition = Vector3.UnitY * (BuildingAimHeight * UnitBase.LocalUnitsPerWorldUnit) });
        return root.Add(new SoldierCommponent { soldierSid = sid, ShootPoint = aim });
    }

    /// <summary>Gives a soldier its model and finds in it the nodes that docs/models.md names.</summary>
    protected static T Assemble<T>(T soldier, SoldierTemplate template, float modelScale) where T : SoldierCommponent
    {
        var root = new Node(template.Model);
        var model = root.AddChild(Models.Build(template.Model));
        model.LocalScale *= modelScale;
        List<Node> Named(string name) => [.. model.SelfAndDescendants().Where(node => node.Name == name)];

        var muzzles = Named("Muzzle");
        soldier.soldierSid = template.Sid;
        soldier._turnSpeed = template.TurnSpeed;
        soldier.isArmsRotate = template.Arms;
        soldier.doRandomShot = template.Scatter;
        soldier.destroyEffect = template.DestroyEffect;
        soldier.animator = model.Get<Animator>();
        soldier.secondaryAnimator = model.Find("Turret")?.Get<Animator>();
        soldier.TrackModule = model.GetInChildren<TrackAnimator>();
        soldier.ShootPoint = model.Find("Body") ?? model;
        soldier.rotateModule = model.Find("Turret");
        soldier.shadow = model.Find("Shadow");
        soldier.DeactivateObjects = Named("Alive");
        List<Renderer> tinted = [.. model.GetAllInChildren<MeshRenderer>(includeInactive: true)];
        if (soldier.shadow?.AddDecal("mark_footing", 1, FootingHeight, GroundOrder.Area) is { } footing)
        {
            tinted.Add(footing);
            soldier.DeactivateObjects.Add(footing.Node);
        }

        soldier.renderersToChangeMaterial = tinted;
        soldier.boneGroups.AddRange(
            new(SoldierEffectPlacementBone.Head, [model.Find("Head") ?? soldier.ShootPoint]),
            new(SoldierEffectPlacementBone.Base, [model]),
            new(SoldierEffectPlacementBone.Body, [soldier.ShootPoint]),
            new(SoldierEffectPlacementBone.BarrelEnd, muzzles));

        if (soldier.rotateModule is not null)
        {
            soldier.DefaultTargetTransform = model.AddChild(new Node("RestingAim") { LocalPosition = Vector3.UnitZ * RestingAimDistance });
        }

        if (template.Weapon is { } weapon)
        {
            var creator = DefaultBulletCreator.Build(weapon, muzzles is [] ? [soldier.ShootPoint] : muzzles);
            root.AddChild(creator.Node);
            soldier.bulletAnchors = creator;
        }

        return root.Add(soldier);
    }
}
