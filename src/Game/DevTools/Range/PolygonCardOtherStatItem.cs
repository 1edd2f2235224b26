/*
 * Binds the number row to whole numbers and compares them exactly, so typing 4 over 3 is a change
 * and 3 over 3 is none.
 */
namespace GaleFront.Game.DevTools.Range;

/// <summary>The energy cost in the card editor.</summary>
public sealed class PolygonCardOtherStatItem : PolygonNumberItem<int>
{
    public static PolygonCardOtherStatItem Build() => Build<PolygonCardOtherStatItem>();

    public void Init(string statName, int startingValue) => Show(Pictures.Get("icon_energy"), statName, startingValue);

    protected override bool IsChange(int typed) => typed != startingValue;
}
