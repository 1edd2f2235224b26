/*
 * Lays out the battle preparation page: a panel for the game mode above one for the deck, and a
 * hidden dialog for the search. Besides placing widgets, the helpers fill the lists that the
 * page's logic works on, namely the known game modes and the highlight of each deck button. Build
 * must therefore finish before the page is opened.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Home;

public sealed partial class WindowBattlePreparation
{
    /// <summary>
    /// Width of the first card in the deck; LoadDeck gives the others CardWidth.
    /// </summary>
    private const float HeroCardWidth = 232;
    private const float CardWidth = 180;

    public static WindowBattlePreparation Build() => Kit.Page<WindowBattlePreparation>(window =>
    [
        Kit.Column(window.ModePanel(), window.DeckPanel()).Gap(24).Fill(MainWindow.PageArea),
        Kit.Dialog<Box>(DialogSize.Small, _ => [.. WindowWait.Search(), Kit.Button(HomeTexts.CancelSearch, ButtonStyle.Secondary, window.CancelMatchmaking).Named("CancelButton")])
            .Hidden().Into(out window.waitForEnemyHolder),
    ]);

    /// <summary>
    /// Registers the PvP mode as well as building the panel. OpenWindow looks that entry up with
    /// First, which throws if it is missing.
    /// </summary>
    private LinearLayout ModePanel()
    {
        // The emblem is both placed in the row and listed in the mode's activeObjects, so Select
        // can toggle it with the mode.
        var emblem = Kit.Box(Kit.Glow(Theme.Gold, 460), Kit.Rays(Theme.Gold, 460), Kit.Icon("icon_fight", 240)).Size(400, 320);
        GameModes.Add(new GameModeData { name = nameof(GameModeType.PvP), modeType = GameModeType.PvP, activeObjects = [emblem.Node] });
        return Kit.Row(
            Kit.IconButton("icon_arrow_left", ButtonStyle.Secondary, () => StepMode(-1)).Into(out leftBtn),
            emblem,
            Kit.Column(Kit.Title().Into(out battleTypeText), Kit.Paragraph(HomeTexts.ModeGoalText).Aligned(Anchor.Left)).Aligned(Anchor.Left).GrowWidth(),
            Kit.Button(HomeTexts.Fight, ButtonStyle.Primary, BeginBattle, "icon_fight").Size(400, 128).Into(out startBattleButton),
            Kit.IconButton("icon_arrow_right", ButtonStyle.Secondary, () => StepMode(1)).Into(out rightBtn)).Gap(48).Pad(48).Grow().On(PanelStyle.Plain);
    }

    /// <summary>
    /// Deck buttons are made in ascending key order, because LoadDeck compares a highlight's
    /// position in its list with the deck number. The two agree while the keys run 0, 1, 2 without
    /// gaps.
    /// </summary>
    private LinearLayout DeckPanel() => Kit.Column(
        Kit.Row([
            .. ManagerUtility.User.CardForDeck.Keys.Order().Select(DeckButton),
            Kit.Spacer(),
            Kit.Label(HomeTexts.DeckAverageEnergy),
            Kit.Chip(Kit.Icon("icon_energy", 52), Kit.Heading().Into(out averageEnergyText)),
            Kit.Button(HomeTexts.EditDeck, ButtonStyle.Blue, GoToDeckEdit, "icon_edit").Height(80)]).GrowWidth(),
        Kit.Row().Gap(12).Aligned(Anchor.Bottom).Into(out deckHolder)).Gap(24).Pad(Theme.Margin).GrowWidth().On(PanelStyle.Plain);

    /// <summary>
    /// Decks count from 0 but captions from 1, so deck 0 reads "1".
    /// </summary>
    private KitButton DeckButton(int deck)
    {
        var highlight = Kit.Image("ui_frame").Tinted(Theme.Gold).Fill(-4);
        deckSelectionButtonsHighlight.Add(highlight.Node);
        return Kit.Button($"{deck + 1}", ButtonStyle.Secondary, () => SetCurrentDeck(deck)).Size(96, 80).Named($"Deck{deck}").Holding(highlight);
    }
}
