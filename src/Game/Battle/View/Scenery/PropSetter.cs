/*
 * Strews each cell near the field by its zone's rules, then sets the plan's single props. Both go
 * through Set, which bakes still models into chunks and notes moving ones in a list. BuildMoving
 * later turns that list and the plan's journeys into nodes, so it must follow SetAll.
 */
namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>Stands the props on the land. Those that keep still are baked into the chunks; the few that move get nodes of their own.</summary>
internal sealed class PropSetter(Land land, SceneryPlan plan, GroundPainter ground, MeshChunks plants, MeshChunks others)
{
    /// <summary>
    /// Seeded from the land, so a map gets the same props each time. The draws share one sequence:
    /// adding or reordering one changes the props after it.
    /// </summary>
    private readonly Random random = new(land.Seed + 1);
    /// <summary>
    /// The model index last dealt for each rule. A new rule starts from the seed: seed 10 with
    /// three models deals 2, 0, 1.
    /// </summary>
    private readonly Dictionary<Scatter, int> turns = [];
    private readonly List<(Model Model, Vector3 Position, Quaternion Rotation, float Size, float Pace)> moving = [];

    /// <summary>It makes no nodes, and so may run on any thread.</summary>
    public void SetAll()
    {
        foreach (var cell in land.Cells.Where(cell => land.ClearOfFog.Inflate(Land.FogWidth * 0.8f).Contains(cell.Centre)))
        {
            foreach (var rule in plan.Cover.GetValueOrDefault(cell.Zone) ?? [])
            {
                Strew(cell, rule);
            }
        }

        foreach (var prop in plan.Props)
        {
            // A prop beyond the last cell stands at height 0.
            Set(prop, land.At(prop.Point)?.Height ?? 0, plan.Paint("cliff"), others);
        }

        plan.Journeys.ForEach(journey => Models.Get(journey.Model).Prepare());
    }

    public Node BuildMoving()
    {
        var root = new Node("Moving props");
        foreach (var (model, position, rotation, size, pace) in moving)
        {
            var node = root.AddChild(model.Build());
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (position, rotation, new Vector3(size));
            node.Get<Animator>()?.Speed = pace;
        }

        foreach (var journey in plan.Journeys)
        {
            var prop = root.AddChild(Models.Build(journey.Model));
            var trails = prop.GetAllInChildren<ParticleEmitter>();
            prop.Add(new MovingProp { propTransform = prop, startPoint = journey.From, finishPoint = journey.To, moveSpeed = journey.Speed, trails = trails });
        }

        return root;
    }

    private void Strew(LandCell cell, Scatter rule)
    {
        // The fraction becomes a chance: a count of 2.3 gives three props about 30% of the time,
        // otherwise two.
        var count = (int)(rule.Count + random.NextSingle());
        var firstAngle = random.Range(0, MathF.Tau);
        for (var i = 0; i < count; i++)
        {
            // Evenly round the middle, so that they don't grow through each other.
            var (sin, cos) = MathF.SinCos(firstAngle + (i + random.Range(0, 0.4f)) * MathF.Tau / count);
            // Several props keep to the outer quarter of the reach, while a lone one may stand
            // almost in the middle.
            var point = cell.Centre + new Vector2(sin, cos) * rule.Reach * random.Range(count > 1 ? 0.75f : 0.2f, 1);
            var model = rule.Models[cell.IsOnField ? NextTurn(rule) : random.Next(rule.Models.Count)];
            var prop = new SceneryPlan.Placement(model, point, random.Range(rule.Yaw.X, rule.Yaw.Y), random.Range(rule.Size.X, rule.Size.Y));
            // Props on field cells that aren't open show what the cell is, so they stand even on
            // reserved ground. Elsewhere a prop too near a road, plot or clearing is left out,
            // though it has already used up its draws.
            var mustShow = cell.IsOnField && cell.Zone != Zone.Open;
            if (mustShow || !land.IsReserved(point, 0.4f))
            {
                Set(prop, cell.Height, rule.PickTint(random), rule.IsPlant ? plants : others);
            }
        }
    }

    /// <summary>The field's cells are mirrored. Dealing a rule's models in turn keeps twin cells from looking alike.</summary>
    private int NextTurn(Scatter rule) => turns[rule] = (turns.GetValueOrDefault(rule, land.Seed) + 1) % rule.Models.Count;

    private void Set(SceneryPlan.Placement prop, float height, Color tint, MeshChunks chunks)
    {
        var model = Models.Get(prop.Model);
        var (position, rotation) = (new Vector3(prop.Point.X, height, prop.Point.Y), Rotations.Euler(0, prop.Yaw, 0));
        var size = model.Merged.Bounds.Size * prop.Size;
        // Low props and those on water get no seat. A point without a cell doesn't count as water.
        // The narrower side sets the seat's size.
        if (size.Y > 0.3f && land.At(prop.Point)?.Zone != Zone.Water)
        {
            ground.Seat(prop.Point, MathF.Min(size.X, size.Z) * 0.85f);
        }

        if (model.Moves)
        {
            // The varied pace keeps copies of one model from moving in step. The tint is not
            // carried over; it only affects baked props.
            moving.Add((model.Prepare(), position, rotation, prop.Size, random.Range(0.8f, 1.2f)));
        }
        else
        {
            chunks.At(prop.Point).Bake(model.Merged, position, rotation, prop.Size, tint);
        }
    }
}
