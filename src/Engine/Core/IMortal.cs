namespace GaleFront.Engine.Core;

/// <summary>Something that counts as gone once destroyed, though references to it remain.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }
}
