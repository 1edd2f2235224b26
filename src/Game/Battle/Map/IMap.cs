namespace GaleFront.Game.Battle.Map;

/// <summary>The grid of a battle. A cell's index is row × width + column.</summary>
public interface IMap
{
    /// <summary>The cells in index order. An entry is null where the map file gave no usable value.</summary>
    ICell?[] Cells { get; set; }

    float CaseSize { get; set; }

    int Width { get; set; }

    int Height { get; set; }

    int GreaterDimension { get; }

    int Accuracy { get; set; }

    ICell CreateCell(int x, int z, int index);

    bool Load(bool isSky);

    string Save(bool isSky);

    /// <summary>Whether the cell exists and lies inside the playing area.</summary>
    bool IsCorrectZone(int pos);
}
