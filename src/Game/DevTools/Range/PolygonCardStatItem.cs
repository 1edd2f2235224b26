/*
 * Binds the number row to float values and to one stat, whose sid gives the icon, the title and
 * the node's name.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.DevTools.Range;

/// <summary>One stat in the card editor.</summary>
public sealed class PolygonCardStatItem : PolygonNumberItem<float>
{
    private const float Tolerance = 0.05f;

    public StatType stat { get; private set; }

    public static PolygonCardStatItem Build() => Build<PolygonCardStatItem>();

    public void Init(int statSid, float startingValue)
    {
        stat = (StatType)statSid;
        Node.Name = stat.ToString();
        Show(ManagerUtility.Sprite.GetStatSprite(stat), TextTranslate.GetTitleForSid(statSid), startingValue);
    }

    /// <summary>
    /// Typing 10.04 over 10 differs by 0.04 and counts as no change, while 10.1 counts.
    /// </summary>
    protected override bool IsChange(float typed) => MathF.Abs(typed - startingValue) > Tolerance;
}
