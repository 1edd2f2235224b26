using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.View.Pools;

namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>A card that acts as a spell on an area of the map.</summary>
[TypeForPool(PoolObjectType.Unit)]
public interface ISupport : IPooledObject
{
    /// <summary>The side that cast it.</summary>
    FractionType fraction { get; }

    void Init(FractionType fraction);

    /// <summary>Marks the cell and strikes there after the start delay.</summary>
    void CastSpell(int point);

    void Spell();
    void Remove();
}
