using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Core.Sprites;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>A line of text that rises over a unit.</summary>
public sealed class ReplicaObject : Component, IPooledObject
{
    /// <summary>Texts sit a little left of their unit, clear of its bar.</summary>
    private const float HorizontalShare = 0.95f;

    private Node? Unit;
    private Vector2 canvasSize;
    private float replicaUpY;

    /// <summary>Canvas units.</summary>
    public float VerticalLimit { get; init; } = 50;

    /// <summary>Canvas units a frame.</summary>
    public float Speed { get; init; } = 1;

    public required Label label { get; init; }

    public Image? icon { get; init; }

    public int Sid { get; set; }

    public PoolObjectType PoolObjectType => PoolObjectType.Replica;

    /// <summary>Texts have no template in the pools, so an idle one is looked for in the scene.</summary>
    public static ReplicaObject Take()
    {
        var replica = Scenes.FindAll<ReplicaObject>(includeInactive: true).Find(other => !other.Node.ActiveSelf) ?? Build();
        replica.OnPop();
        return replica;
    }

    public void OnPop() => SetActive(true);

    public void OnPush() => SetActive(false);

    public void Init(Canvas canvas, Node go, string text) => Init(canvas, go, text, Color.White, ReplicaType.Default);

    public void Init(Canvas canvas, Node go, string text, Color col, ReplicaType replicaType)
    {
        Node.SetParent(canvas.Node, keepWorldPose: false);
        (label.Text, label.Color) = (text, col);
        icon?.SetActive(replicaType != ReplicaType.Default);
        if (replicaType != ReplicaType.Default)
        {
            icon?.Sprite = ManagerUtility.Sprite.GetReplicaIcon(replicaType);
        }

        Unit = go;
        canvasSize = canvas.RectNode.Size;
        StartRoutine(ReplicaLife());
    }

    /// <summary>Puts the text back on its unit, from where it rises.</summary>
    public void InitReplica()
    {
        replicaUpY = 0;
        FollowUnit();
    }

    public IEnumerator<Wait> ReplicaLife()
    {
        InitReplica();
        while (replicaUpY < VerticalLimit)
        {
            yield return Wait.Frame;
            replicaUpY += Speed;
            FollowUnit();
        }

        OnPush();
    }

    private static ReplicaObject Build()
    {
        var root = BarParts.Root("Replica");
        return root.Add(new ReplicaObject
        {
            label = root.AddText(32, new Vector2(240, 40)),
            icon = root.AddPicture(null, new Vector2(36), new Vector2(0, 36)),
        });
    }

    /// <summary>A text whose unit is gone stays where it was.</summary>
    private void FollowUnit()
    {
        if (Unit.IsAlive() && Camera.Main is { } camera)
        {
            var overUnit = camera.WorldToViewportPoint(Unit.Position).XY() * canvasSize;
            this.RectNode.AnchoredPosition = new Vector2(overUnit.X * HorizontalShare, overUnit.Y + replicaUpY);
        }
    }
}
