/*
 * Shows one stat of a card as an icon, a name, a current value and the gain of the next level.
 * Build and BuildTall lay out the same five parts differently, and the longer Init fills either
 * one. It clears the row, then picks one of four ways to show the stat, leaving plain numbers to
 * ShowNumber, which converts and formats them with CardStats. Init without arguments hides the row
 * until it is filled again.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>One stat of a card, with what its next level adds.</summary>
public sealed class StatItemUI : Component
{
    public const float Height = 80;

    private const string groundTargetsLocaleKey = "flash:1565877946194";
    private const string airTargetsLocaleKey = "flash:1565877971521";

    private static readonly UnitClassType[] GroundClasses = [UnitClassType.Building, UnitClassType.Vechicles, UnitClassType.Infantry];

    private Image icon = null!;
    private Label statName = null!;
    private Label statCurrentText = null!;
    private Label statUpgradeText = null!;
    private Label aoeText = null!;

    /// <summary>Unless it is 0, multiplies the values.</summary>
    public float displayModificator { get; init; }

    public StatType Stat { get; private set; }

    public string Value => statCurrentText.Text;

    public string Gain => statUpgradeText.Text;

    public static StatItemUI Build() => Kit.Widget<StatItemUI>(row =>
    [
        Kit.Icon((Sprite?)null, 56).At(Anchor.Left, 14).Into(out row.icon),
        Kit.Note().Aligned(Anchor.TopLeft).Fill(new Insets(82, 7, 8, 0)).Into(out row.statName),
        Kit.Row(Kit.Heading("", Theme.BodySize).Into(out row.statCurrentText), Kit.Heading("", Theme.CaptionSize).Tinted(Theme.Good).Into(out row.statUpgradeText))
            .Gap(12).Aligned(Anchor.Left).Fill(new Insets(82, 32, 8, 6)),
        Kit.Heading("", Theme.CaptionSize).Aligned(Anchor.Left).Fill(new Insets(82, 0, 8, 0)).Set(label => label.Wrap = true).Into(out row.aoeText),
    ]).On("ui_well").Height(Height).GrowWidth();

    /// <summary>For a stat that has a whole column to itself.</summary>
    public static StatItemUI BuildTall(float height) => Kit.Widget<StatItemUI>(tile =>
    [
        Kit.Icon((Sprite?)null, 104).At(Anchor.Top, 0, 24).Into(out tile.icon),
        Kit.Label().Tinted(Theme.QuietText).Height(40).Along(Anchor.Top, 132, 16).Into(out tile.statName),
        Kit.Row(Kit.Heading("", Theme.TitleSize).Into(out tile.statCurrentText), Kit.Heading().Tinted(Theme.Good).Into(out tile.statUpgradeText)).Height(64).Along(Anchor.Bottom, 20, 16),
        Kit.Heading().Height(96).Along(Anchor.Bottom, 20, 16).Into(out tile.aoeText),
    ]).On("ui_well").Height(height).GrowWidth();

    /// <summary>"Ground", "Air", or both.</summary>
    public static string TargetsOf(IReadOnlyDictionary<UnitClassType, float>? factors)
    {
        // A class is reached when its factor is above 0: Infantry at 1 and Airforces at 0.5 give
        // both words with a slash between them, and null factors give an empty string.
        return string.Join('/', Reaching(groundTargetsLocaleKey, GroundClasses).Concat(Reaching(airTargetsLocaleKey, [UnitClassType.Airforces])));

        string[] Reaching(string key, UnitClassType[] classes) =>
            classes.Any(unitClass => factors?.GetValueOrDefault(unitClass) > 0) ? [TextTranslate.GetTextByPath(key)] : [];
    }

    public void Init(int stat, int level, int unitSid, bool showUpgradeValues)
    {
        // Of the steps below only ShowNumber writes a gain, so one from an earlier filling would
        // otherwise stay beside the new value.
        ResetItem();
        SetActive(true);
        Stat = (StatType)stat;
        (icon.Sprite, statName.Text, aoeText.Text) = (ManagerUtility.Sprite.GetStatSprite(Stat), TextTranslate.GetTitleForSid(stat), "");
        var card = BattleCards.Find(unitSid);
        // Splash is shown without a figure, so its name moves to aoeText and the usual name label
        // is emptied.
        if (Stat == StatType.Splash)
        {
            (aoeText.Text, statName.Text) = (statName.Text, "");
        }
        else if (Stat == StatType.Targets)
        {
            statCurrentText.Text = TargetsOf(BattleCards.DamageFactors(card));
        }
        else if (Stat == StatType.SoldiersAmount && card is DataSquad { _soldiers: [var first, ..] })
        {
            // Takes the value of the first soldier entry; a squad with no entries, or another kind
            // of card, goes to ShowNumber instead.
            statCurrentText.Text = $"{first.Value}";
        }
        else
        {
            // A reload boost shows its gain even if the caller asked for none.
            ShowNumber(card, level, showUpgradeValues || Stat == StatType.ReloadBoost);
        }
    }

    public void Init() => SetActive(false);

    public void ResetItem() => statCurrentText.Text = statUpgradeText.Text = "";

    private void ShowNumber(DataCard? card, int level, bool showGain)
    {
        // Damage per second is left unscaled. For other stats a displayModificator of 0.1 turns 70
        // into 7, while 0, the default, leaves it at 70.
        var factor = displayModificator == 0 || Stat == StatType.DamagePerSecond ? 1 : displayModificator;
        var (current, next) = (CardStats.Shown(card, Stat, level) * factor, CardStats.Shown(card, Stat, level + 1) * factor);
        statCurrentText.Text = CardStats.Format(Stat, current);
        // A null card makes the level comparison false, so no gain appears, and the text stays
        // empty from ResetItem.
        if (showGain && level < card?.MaxLevel && CardStats.Improves(Stat, current, next))
        {
            statUpgradeText.Text = CardStats.FormatGain(Stat, next - current);
        }
    }
}
