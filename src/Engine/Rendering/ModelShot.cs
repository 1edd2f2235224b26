namespace GaleFront.Engine.Rendering;

/// <summary>A <see cref="ModelPicture"/> at one size. It is drawn once, before whatever first shows it.</summary>
public sealed class ModelShot : RenderTexture
{
    private readonly ModelPicture picture;

    internal ModelShot(ModelPicture picture, Vector2 size) : base(Maths.RoundToInt(size.X), Maths.RoundToInt(size.Y)) => this.picture = picture;

    internal bool IsTaken { get; private set; }

    internal void Compose(Frame frame)
    {
        IsTaken = true;
        picture.Compose(frame);
    }
}
