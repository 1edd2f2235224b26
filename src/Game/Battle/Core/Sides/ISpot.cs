namespace GaleFront.Game.Battle.Core.Sides;

/// <summary>A group of cells that a side holds by standing on it.</summary>
public interface ISpot
{
    event Action<Spot>? OnChangeFraction;

    FractionType Fraction { get; set; }

    List<int> SpotPosition { get; set; }

    void Init();

    void CheckSpot(int pos);

    void ChangeSpotFraction(int pos, FractionType f);
}
