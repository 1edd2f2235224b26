/*
 * Shows a brief dialog about one card. Open queues it with the card's sid, and OpenWindow finds
 * the card, reports it as viewed if needed and calls Reload. Reload fills the heading and the
 * card, then passes either the card or its hero skill to InitStats and InitSuperiority. The stat
 * rows are kept between fillings, while the icons of what the card is good against are made anew.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Cards;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>A card in brief: its stats at the player's level and what it is good against. For a hero, those of its skill.</summary>
public sealed class WindowCardFromChestTip : Window
{
    private const string SidKey = "sid";
    private const float StatsViewHeight = 5 * StatItemUI.Height;

    private readonly List<StatItemUI> statItems = [];
    private Label titleText = null!;
    private CardItem cardItem = null!;
    private Label shortDescriptionText = null!;
    private HeroSkillHolder heroSkillHolder = null!;
    private Node superiorityImagesHolder = null!;
    private GridLayout statsHolder = null!;
    private ScrollView statsScrollRect = null!;

    public static WindowCardFromChestTip Build() => Kit.Dialog<WindowCardFromChestTip>(DialogSize.Medium, tip =>
    [
        Kit.Header(tip.titleText = Kit.Title(), tip.CloseWindow),
        Kit.Row(
                tip.cardItem = CardItem.Build(),
                Kit.Column(
                        Kit.Paragraph().Into(out tip.shortDescriptionText),
                        tip.heroSkillHolder = HeroSkillHolder.Build(),
                        Kit.Row(Kit.Note(ChestTexts.StrongAgainst), Kit.Row().Into(out tip.superiorityImagesHolder)).Gap(24).Height(104).GrowWidth().On("ui_well"))
                    .GrowWidth())
            .Gap(Theme.Margin).GrowWidth(),
        Kit.Scroll(Axis.Vertical, Kit.Grid(2, 508, StatItemUI.Height).Gap(8).Into(out tip.statsHolder)).Into(out tip.statsScrollRect),
    ]);

    public static void Open(int sid) =>
        ManagerUtility.WindowManager.AddWindowToQueue<WindowCardFromChestTip>(new() { [SidKey] = sid }, WindowPriority.OverOtherWindows);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (contentParams.Read<int?>(SidKey) is not { } sid || BattleCards.Find(sid) is not { } card)
        {
            return;
        }

        // The request goes out only for a card that the player's data does not yet count as
        // viewed.
        if (!ManagerUtility.User.IsCardViewed(sid))
        {
            ServerBridge.SendRequest(new CardViewedResponce(sid));
        }

        Reload(card);
    }

    private void Reload(DataCard card)
    {
        titleText.Text = TextTranslate.GetTitleForSid(card.sid);
        shortDescriptionText.Text = TextTranslate.GetShortDescriptionForSid(card.sid);
        cardItem.Initialize(card.sid, showMaxLevelShine: true, showProgress: true, checkLock: true);

        // Stays null for a card that is no hero and for a hero whose skill is not found. The
        // skill's panel is then hidden, and the card's own stats are shown.
        var skill = card is DataSquad { _cardType: CardType.Hero } hero ? BattleCards.Find(hero.skill) : null;
        heroSkillHolder.SetActive(skill != null);
        if (skill != null)
        {
            heroSkillHolder.Init(skill);
        }

        // The level is the card's even when the stats are the skill's, so a hero at level 7 shows
        // its skill at level 7.
        InitStats(skill ?? card, ManagerUtility.User.GetCardLevel(card.sid));
        // An empty dictionary stands in for missing factors, so that the icons of the previous
        // card are still cleared and their strip hidden.
        InitSuperiority(BattleCards.DamageFactors(skill ?? card) ?? new Dictionary<UnitClassType, float>());
    }

    private void InitStats(DataCard card, int cardLevel)
    {
        var stats = card.GetStatsToShow();
        // Rows are only ever added. After a card with 8 stats, one with 5 reuses the first five
        // rows and calls the Init without arguments on the other three.
        while (statItems.Count < stats.Count)
        {
            statItems.Add(StatItemUI.Build().Spawn(statsHolder.Node));
        }

        foreach (var (index, row) in statItems.Index())
        {
            if (index < stats.Count)
            {
                row.Init(stats[index], cardLevel, card.sid, showUpgradeValues: false);
            }
            else
            {
                row.Init();
            }
        }

        // The grid's height is read next, and it must already reflect the rows just filled.
        Layouts.Flush();
        var height = statsHolder.RectNode.Height;
        // The list is as tall as its grid, up to five stat rows' height. Scrolling is on only when
        // the grid is taller than that.
        statsScrollRect.Height(MathF.Min(height, StatsViewHeight)).Vertical = height > StatsViewHeight;
        // Puts the grid back at its start, in case the last card's list was left scrolled.
        statsHolder.RectNode.AnchoredPosition = Vector2.Zero;
    }

    private void InitSuperiority(IReadOnlyDictionary<UnitClassType, float> damageFactors)
    {
        superiorityImagesHolder.DestroyChildren();
        // The parent also holds the caption, so the whole strip goes when no factor is above zero.
        superiorityImagesHolder.Parent!.SetActive(damageFactors.Values.Any(factor => factor > 0));
        foreach (var (unitClass, factor) in damageFactors)
        {
            SuperiorityIcon.Build().Spawn(superiorityImagesHolder).Init(factor, unitClass);
        }
    }
}
