namespace GaleFront.Engine.Tweening;

/// <summary>Something that can be made see-through.</summary>
public interface IFadeable
{
    float Alpha { get; set; }
}
