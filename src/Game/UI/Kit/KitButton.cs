namespace GaleFront.Game.UI;

/// <summary>A button with the kit's face, a caption and room for an icon.</summary>
public class KitButton : Button
{
    public Image Face { get; } = new() { RaycastTarget = true };

    public Label Caption { get; } = Kit.Heading("", Theme.LeadSize).Named("Caption").Tinted(Color.White);

    public Image Icon { get; } = Kit.Icon("ui_clear", 52).Named("Icon").Hidden();

    public ButtonStyle Style
    {
        get;
        set
        {
            field = value;
            Face.Sprite = Pictures.Get($"ui_button_{value.ToString().ToLowerInvariant()}");
        }
    }

    /// <summary>Null hides the icon.</summary>
    public void ShowIcon(Sprite? picture)
    {
        Icon.Sprite = picture;
        Icon.SetActive(picture is not null);
    }
}
