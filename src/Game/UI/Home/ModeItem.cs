/*
 * Shows a mode's name in a cell of fixed size and decides whether the mode is on offer.
 * GameModeController asks IsEnabled, then gives each offered item its place through Init. The name
 * is written there and again at each change of language.
 */
using GaleFront.Game.Core.Levels;

namespace GaleFront.Game.UI.Home;

/// <summary>One entry of the strip of game modes.</summary>
public sealed class ModeItem : Component
{
    public const float Width = 336;

    private Label gameModeText = null!;

    public GameModeType ItemMode { get; init; } = GameModeType.PvP;

    public bool isEnabledOnRelease { get; init; } = true;

    /// <summary>Decides nothing: a debug build offers the same modes as a release.</summary>
    public bool isEnabledOnDebug { get; init; } = true;

    public bool isEnabledInTutorial { get; init; } = true;

    public int unlockTutorialStep { get; init; }

    public bool IsEnabled => isEnabledOnRelease && GameModeData.TutorialAllows(isEnabledInTutorial, unlockTutorialStep);

    /// <summary>
    /// Fills in the item it is given, so values set in that item's initializer are kept.
    /// </summary>
    public static ModeItem Build(ModeItem item) =>
        Kit.Row(Kit.Icon("icon_flag", 44), Kit.Label("", Theme.CaptionSize).GrowWidth().Aligned(Anchor.Left).Into(out item.gameModeText))
            .Gap(10).Pad(new Insets(16, 0)).Size(Width, 64).At(Anchor.Left).As(item);

    public void Init(int position)
    {
        // Place 0 gives an X of 0 and, at a width of 336, place 2 gives 672.
        this.RectNode.AnchoredPosition = this.RectNode.AnchoredPosition with { X = this.RectNode.Width * position };
        ShowName();
    }

    protected override void WhenCreated() => Lang.OnLanguageChanged += ShowName;

    /// <summary>
    /// The event holds a reference to the item until this runs.
    /// </summary>
    protected override void WhenDestroyed() => Lang.OnLanguageChanged -= ShowName;

    private void ShowName() => gameModeText.Text = TextTranslate.GetModeTypeText(ItemMode);
}
