namespace GaleFront.Game.UI.Cards.Info;

/// <summary>The tile that shows a hero's squad, or a squad's hero. It can be tapped once its owner has said where it leads.</summary>
public sealed class CardLink : Component
{
    private Image picture = null!;
    private Label title = null!;
    private Node arrow = null!;

    public int Sid { get; private set; }

    public static CardLink Build(string caption) => Kit.Widget<CardLink>(link =>
    [
        Kit.Icon((Sprite?)null, 120).At(Anchor.Left, 8).Into(out link.picture),
        Kit.Note(caption).Aligned(Anchor.TopLeft).Fill(new Insets(136, 18, 16, 0)),
        Kit.Heading("", Theme.CaptionSize).Aligned(Anchor.Left).Fill(new Insets(136, 46, 52, 12)).Set(label => label.Wrap = true).Into(out link.title),
        Kit.Icon("icon_arrow_right", 40).At(Anchor.Right, 12).Into(out link.arrow).Hidden(),
    ]).On(PanelStyle.Raised).Size(400, HeroSkillHolder.Height);

    public void Show(int sid, Sprite cutOut) => (Sid, title.Text, picture.Sprite) = (sid, TextTranslate.GetTitleForSid(sid), cutOut);

    public void LeadTo(Action follow)
    {
        arrow.SetActive(true);
        Kit.Tappable(this, follow);
    }
}
