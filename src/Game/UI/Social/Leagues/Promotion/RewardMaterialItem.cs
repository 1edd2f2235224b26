/*
 * Shows a material's icon beside a text that gives its amount and, if it is not certain, its
 * chance.
 */
namespace GaleFront.Game.UI.Social.Leagues.Promotion;

/// <summary>A material that a chest may hold: how much, and how likely.</summary>
public sealed class RewardMaterialItem : Component
{
    private const float Certain = 100;

    private Image MaterialIcon = null!;
    private Label Count = null!;

    public static RewardMaterialItem Build()
    {
        var item = new RewardMaterialItem();
        return Kit.Row(Kit.Icon("ui_clear", 56).Into(out item.MaterialIcon), Kit.Heading("", Theme.LeadSize).Into(out item.Count)).Gap(12).As(item);
    }

    public void SetIcon(int sid) => MaterialIcon.Sprite = ManagerUtility.Sprite.GetCurrencySprite(sid);

    public void Init(int sid, int count) => Init(sid, count, count);

    public void Init(int sid, int minCount, int maxCount, float chance = Certain)
    {
        SetIcon(sid);
        // From 5 to 10 at a chance of 25 reads "5-10 (25%)", at 100 "5-10", and 5 to 5 at 100 just
        // "5". Below 100 the range is written even if both ends are equal. The invariant format
        // keeps a point in a fractional chance in any language.
        Count.Text = chance != Certain ? FormattableString.Invariant($"{minCount}-{maxCount} ({chance}%)")
            : minCount != maxCount ? $"{minCount}-{maxCount}"
            : $"{minCount}";
    }
}
