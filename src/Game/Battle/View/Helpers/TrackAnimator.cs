namespace GaleFront.Game.Battle.View.Helpers;

/// <summary>Scrolls the texture of one vehicle's tracks while it moves.</summary>
public sealed class TrackAnimator : Component
{
    public MeshRenderer? mesh { get; init; }

    /// <summary>Texture lengths a frame.</summary>
    public float moveSpeed { get; init; } = 0.2f;

    public bool IsMove { get; set; }

    public float Offset { get; private set; }

    protected override void Update()
    {
        if (!IsMove)
        {
            return;
        }

        Offset -= moveSpeed;
        if (Offset <= 0)
        {
            Offset += 1;
        }

        mesh?.TextureOffset = new Vector2(0, Offset);
    }
}
