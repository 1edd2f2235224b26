namespace GaleFront.Game.Data.Bots;

/// <summary>The league ids, as bot profiles name them.</summary>
public enum League
{
    Zinc_1 = 1,
    Zinc_2 = 2,
    Zinc_3 = 3,
    Copper_1 = 4,
    Copper_2 = 5,
    Copper_3 = 6,
    Steel_1 = 7,
    Steel_2 = 8,
    Steel_3 = 9,
    Steel_4 = 10,
    Bronze1 = 11,
    Bronze2 = 12,
}
