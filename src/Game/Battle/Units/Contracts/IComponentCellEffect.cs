namespace GaleFront.Game.Battle.Units.Contracts;

/// <summary>Lays a unit's own effect on the cell where it stands.</summary>
public interface IComponentCellEffect : IDeactivatable
{
    void Init();
}
