namespace GaleFront.Game.Battle.View.Pools;

/// <summary>Declares that a type can be asked for from the pools, and where its templates come from.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface, Inherited = false)]
public sealed class TypeForPoolAttribute(PoolObjectType poolObjectType) : Attribute
{
    public PoolObjectType poolObjectType { get; } = poolObjectType;
}
