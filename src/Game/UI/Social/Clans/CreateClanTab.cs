/*
 * Shows two settings, each on a line with arrows. An arrow calls its Select method, which takes
 * the new value from ClanSetting, stores it in a property and lets Show rewrite both labels. The
 * properties hold the state and the labels only mirror it.
 */
namespace GaleFront.Game.UI.Social.Clans;

/// <summary>The settings of a clan to be founded. They are kept on screen only.</summary>
public sealed class CreateClanTab : Component
{
    private Label currentClanTypeText = null!;
    private Label minimumPlayerLevelText = null!;

    public int currentMinimumPlayerLevel { get; private set; } = 20;

    /// <summary>
    /// Starts as Open, the enum's zero value.
    /// </summary>
    public ClanType currentClanType { get; private set; }

    public static CreateClanTab Build()
    {
        var tab = new CreateClanTab();
        return Kit.Row(
                Kit.Box(Kit.Rays(Theme.Rare.WithAlpha(0.25f), 720), Kit.Icon("menu_clans", 400)).Size(560, 560),
                Kit.Column(
                        Kit.Title(ClanTexts.CreateTitle),
                        Kit.Paragraph(ClanTexts.CreateText).Tinted(Theme.QuietText),
                        ClanSetting.Line(ClanTexts.Type, tab.SelectClanType, out tab.currentClanTypeText).Named("ClanType"),
                        ClanSetting.Line(ClanTexts.LeastLevel, tab.SelectMinimumPlayerLevel, out tab.minimumPlayerLevelText).Named("MinimumLevel"))
                    .Gap(Theme.Margin).Width(860))
            .Gap(80).On(PanelStyle.Plain).As(tab);
    }

    /// <summary>There is no clan to fill it from, so it keeps its choices.</summary>
    public void Init()
    {
    }

    /// <summary>
    /// The direction does not matter: with two types, either arrow leads to the other one.
    /// </summary>
    public void SelectClanType(int direction)
    {
        currentClanType = ClanSetting.Other(currentClanType);
        Show();
    }

    /// <summary>
    /// From 20 one step gives 21 or 19, and at 1 a step down stays at 1.
    /// </summary>
    public void SelectMinimumPlayerLevel(int direction)
    {
        currentMinimumPlayerLevel = ClanSetting.Step(currentMinimumPlayerLevel, direction);
        Show();
    }

    /// <summary>
    /// Fills the labels before the first tap; they are built empty.
    /// </summary>
    protected override void WhenCreated() => Show();

    private void Show()
    {
        currentClanTypeText.Text = $"{currentClanType}";
        minimumPlayerLevelText.Text = $"{currentMinimumPlayerLevel}";
    }
}
