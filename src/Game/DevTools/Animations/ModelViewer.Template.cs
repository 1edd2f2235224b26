/*
 * Builds the widgets of the model viewer: a waiting column with a spinner, and a hidden stage that
 * holds a scrolling grid of tiles beside the turntable. Build makes the viewer first, because Into
 * writes the widgets into its fields, and returns the canvas as that viewer. The grid starts
 * empty; ListModels fills it through Tile once the data is in, then swaps the waiting column for
 * the stage.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Previews;

namespace GaleFront.Game.DevTools.Animations;

public sealed partial class ModelViewer
{
    /// <summary>
    /// Also sets where the turntable begins: its left inset is this width plus two margins, one
    /// before the list and one after it.
    /// </summary>
    private const float ListWidth = 640;

    private UnitsPreview preview = null!;
    private Node waiting = null!;
    private Node stage = null!;
    private Node tiles = null!;
    private Label nameText = null!;
    private Label factsText = null!;
    private Label stateText = null!;

    private static ModelViewer Build(AnimationsTestSceneIniter data)
    {
        var viewer = new ModelViewer { Data = data };
        return Kit.Canvas(
            0,
            Kit.Backdrop(),
            Kit.Column(Kit.Spinner(), Kit.Label(DevTexts.Downloading)).Into(out viewer.waiting),
            Kit.Box(
                Kit.Panel(PanelStyle.Plain, Kit.Scroll(Axis.Vertical, Kit.Grid(4, 136, 163).Pad(4).Into(out viewer.tiles)).Fill(Theme.Gap))
                    .Width(ListWidth).Along(Anchor.Left, Theme.Margin, Theme.Margin),
                viewer.Turntable().Fill(new Insets(ListWidth + 2 * Theme.Margin, Theme.Margin, Theme.Margin, Theme.Margin))).Fill().Hidden().Into(out viewer.stage))
            .As(viewer);
    }

    private Box Turntable() => Kit.Box(
        Kit.Glow(Theme.Edge, 1100),
        UnitsPreview.Build(860).At(Anchor.Center, 0, 40).Into(out preview),
        Kit.Column(Kit.Title().Into(out nameText), Kit.Label().Tinted(Theme.QuietText).Into(out factsText)).Gap(4).At(Anchor.Top),
        Kit.Heading("", Theme.BodySize).Tinted(Theme.Gold).At(Anchor.Bottom, 0, 88).Into(out stateText),
        Kit.Row(
            DevKit.Tool(DevTexts.Idle, () => Loop("Idle")).Named("IdleButton"),
            DevKit.Tool(DevTexts.Fidget, Fidget).Named("FidgetButton"),
            DevKit.Tool(DevTexts.Move, () => Loop("Move")).Named("MoveButton"),
            DevKit.Tool(DevTexts.Attack, Attack).Named("AttackButton"),
            DevKit.Tool(DevTexts.Stun, Stun).Named("StunButton"),
            DevKit.Tool(DevTexts.Death, Die).Named("DeathButton")).Gap(8).Along(Anchor.Bottom));

    /// <summary>
    /// Files the highlight under the squad's sid, which is how Show finds the one to light and why
    /// HasModels turns true with the first tile.
    /// </summary>
    private Button Tile(DataSquad squad)
    {
        var art = Kit.Icon(CardArt.Cards.FirstOrDefault(picture => picture.Name == squad.preview)).Named($"Model{squad.sid}");
        art.Holding(DevKit.Highlight().Into(out Node highlight));
        highlights[squad.sid] = highlight;
        return Kit.Tappable(art, () => Show(squad));
    }
}
