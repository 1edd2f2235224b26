namespace GaleFront.Engine.Core;

/// <summary>Work that ends later and that a routine can wait for.</summary>
public interface IOperation
{
    bool IsDone { get; }
}
