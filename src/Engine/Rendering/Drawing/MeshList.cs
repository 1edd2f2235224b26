using System.Runtime.InteropServices;

namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>The meshes of one view: culled, then sorted into batches, the opaque ones first and the blended ones from back to front.</summary>
public sealed class MeshList
{
    private static readonly Comparison<Key> InDrawOrder = static (a, b) =>
        a.Blended != b.Blended ? a.Blended.CompareTo(b.Blended)
        : a.Order != b.Order ? a.Order.CompareTo(b.Order)
        : a.Rank != b.Rank ? a.Rank.CompareTo(b.Rank)
        : a.Group != b.Group ? a.Group.CompareTo(b.Group)
        : a.Index.CompareTo(b.Index);

    private readonly CameraPass pass;
    private readonly List<(Mesh Mesh, Material Material, MeshInstance Instance)> entries = [];
    private readonly List<Key> keys = [];
    private readonly List<MeshInstance> instances = [];
    private readonly List<MeshBatch> batches = [];

    internal MeshList(CameraPass pass) => this.pass = pass;

    public ReadOnlySpan<MeshInstance> Instances => CollectionsMarshal.AsSpan(instances);

    public ReadOnlySpan<MeshBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Adds one copy of a mesh with the renderer's material and sorting order.</summary>
    public void Add(Renderer renderer, Mesh mesh, in MeshInstance instance, bool castsShadow)
    {
        if (instance.Color.A <= 0)
        {
            return;
        }

        var material = renderer.Material;
        var bounds = mesh.Bounds.Transformed(instance.World);
        var mirrored = instance.World.GetDeterminant() < 0;
        var isGround = !castsShadow || bounds.Min.Y == bounds.Max.Y;
        var isScenery = renderer is MeshRenderer { IsScenery: true };
        if (castsShadow && material.Blend == BlendMode.Opaque && instance.Color.A > 0.5f)
        {
            pass.Shadows.AddCaster(new ShadowCaster(mesh, instance.World, bounds, mirrored, isScenery));
        }

        if (!pass.Sees(bounds))
        {
            return;
        }

        if (material is { Lit: true, ReceiveShadows: true })
        {
            pass.Shadows.AddReceiver(bounds);
        }

        // The scenery goes before the ground, and so hides part of it. The units go after it: they are many small triangles, which a
        // software driver can work through while its other threads still fill in the ground.
        var blended = material.Blend != BlendMode.Opaque || instance.Color.A < 1;
        var rank = blended ? -pass.DistanceTo(bounds.Center) : isGround ? 1 : isScenery ? 0 : 2;
        var group = (long)material.Id << 33 | (long)mesh.Id << 1 | (mirrored ? 1L : 0);
        keys.Add(new Key(blended, blended ? CameraPass.OrderOf(renderer, 0) : 0, rank, group, entries.Count));
        entries.Add((mesh, material, instance));
        if (!blended && renderer.Inked)
        {
            pass.Ink.Add(mesh, instance.World, bounds.Center, mirrored);
        }
    }

    internal void Clear()
    {
        entries.Clear();
        keys.Clear();
        instances.Clear();
        batches.Clear();
    }

    internal void Finish()
    {
        CollectionsMarshal.AsSpan(keys).Sort(InDrawOrder);
        var previous = default(Key);
        foreach (var key in keys)
        {
            ref var entry = ref CollectionsMarshal.AsSpan(entries)[key.Index];
            if (key.Group == previous.Group && key.Blended == previous.Blended && key.Order == previous.Order)
            {
                batches[^1] = batches[^1] with { Count = batches[^1].Count + 1 };
            }
            else
            {
                batches.Add(new MeshBatch(entry.Mesh, entry.Material, key.Blended, (key.Group & 1) != 0, key.Order, instances.Count, 1));
            }

            instances.Add(entry.Instance);
            previous = key;
        }
    }

    private readonly record struct Key(bool Blended, long Order, float Rank, long Group, int Index);
}
