/*
 * Shows the translated title of the card whose sid Init stores, and looks it up again whenever the
 * language changes while the plate is enabled.
 */
using GaleFront.Game.Battle.Hud.Cards;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>The name of a card, written on its widget in the hand.</summary>
public sealed class TutorialCardName : Component
{
    private Label cardNameText = null!;
    /// <summary>
    /// Null until Init, which gives an empty text; a sid of 0 is still looked up.
    /// </summary>
    private int? cardSid;

    public static TutorialCardName Build() => Kit.Widget<TutorialCardName>(plate =>
    [
        Kit.Image("ui_plate").Tinted(Theme.Shade).Fill(),
        Kit.Heading("", Theme.SmallestSize).Fill().Into(out plate.cardNameText),
    ]).Size(CardFace.Width + Theme.Gap, 36);

    public void Init(int sid)
    {
        cardSid = sid;
        UpdateText();
    }

    public void UpdateText() => cardNameText.Text = cardSid is { } sid ? TextTranslate.GetTitleForSid(sid) : "";

    protected override void WhenEnabled() => Lang.OnLanguageChanged += UpdateText;

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= UpdateText;
}
