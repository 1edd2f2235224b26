/*
 * Assembles the node tree of a base in code: four stages of ruin with their models, blasts and
 * fires, a point to aim at, and the colliders for the pointer. BlastsByStage drives it, as its
 * index is at once the stage number, the suffix of the model names and the place in
 * destructionStages that the controller switches by.
 */
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.View.Structures;

public sealed partial class BaseDestructionController
{
    /// <summary>
    /// Blasts take these points in order, so a stage with two blasts uses the first two. A stage
    /// with more blasts than points would set off the rest at the last one.
    /// </summary>
    private static readonly Vector3[] BlastPoints = [new(0, 1.3f, -0.4f), new(1.7f, 0.9f, -0.7f), new(-1.7f, 0.9f, -0.7f)];

    /// <summary>
    /// The controller treats stage 3 as destroyed, so the order and number of rows must agree with
    /// its constants. Stage 0 is the intact base and has no blasts.
    /// </summary>
    private static readonly EffectType[][] BlastsByStage =
    [
        [],
        [EffectType.BaseDestroy_Stage_I, EffectType.BaseDestructionStageExplosion],
        [EffectType.BaseDestroy_Stage_II, EffectType.BaseDestructionStageExplosion, EffectType.BaseDestructionStageExplosion],
        [EffectType.BaseFinalExplosion, EffectType.BaseExplosion1, EffectType.BaseExplosion2],
    ];

    /// <summary>A base whose front looks along +z.</summary>
    public static BaseDestructionController Build()
    {
        var root = new Node("Base");
        var stages = BlastsByStage.Select((blasts, stage) => BuildStage(root.AddChild($"Stage{stage}"), stage, blasts)).ToList();
        // Inactive nodes are included, so that the models of later stages are also marked as
        // scenery and take the side's colour, whether or not they are showing.
        var walls = stages.SelectMany(stage => stage.modelObject.GetAllInChildren<MeshRenderer>(includeInactive: true)).ToList();
        walls.ForEach(wall => wall.IsScenery = true);
        root.AddChild(BuildOutline());
        return root.Add(new BaseDestructionController
        {
            aimPoint = root.AddChild(new Node("AimPoint") { LocalPosition = BlastPoints[0] }),
            destructionStages = stages,
            renderersToChangeColor = [.. walls],
        });
    }

    /// <summary>What the pointer hits: the hall, the pillboxes and stores at its sides, and the stacks.</summary>
    private static Node BuildOutline()
    {
        var outline = new Node("Outline") { Layer = GameCamera.BasesLayer };
        outline.Add(new BoxCollider { Center = new(0, 0.75f, -0.65f), Size = new(2.8f, 1.5f, 2.7f) });
        outline.Add(new BoxCollider { Center = new(0, 0.4f, -1), Size = new(4.7f, 0.8f, 2.2f) });
        outline.Add(new BoxCollider { Center = new(0, 2.2f, -1.7f), Size = new(2.4f, 1.4f, 0.6f) });
        return outline;
    }

    private static BaseDestructionStage BuildStage(Node node, int stage, EffectType[] blasts) => node.Add(new BaseDestructionStage
    {
        modelObject = node.AddChild(Models.Build($"base_{stage}")),
        explosionsTypes = [.. blasts],
        explosionsPositions = [.. BlastPoints.Take(blasts.Length).Select(point => node.AddChild(new Node("Blast") { LocalPosition = point }))],
        longEffectsObjects = node.AddChild(Models.Build($"base_fires_{stage}")).GetAllInChildren<ParticleEmitter>(),
    });
}
