using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social;

/// <summary>A player's name, which is never read for tags. The mark that the server puts after a bot's name is shown as a chip.</summary>
public sealed class PlayerName : Component
{
    private const string BotMark = " [BOT]";

    private Label nameText = null!;
    private Node botChip = null!;

    public string Text => nameText.Text;

    public bool IsBot => botChip.ActiveSelf;

    public static PlayerName Build(float size)
    {
        var name = new PlayerName();
        return Kit.Row(
                Kit.Heading("", size).Verbatim().Into(out name.nameText),
                Kit.Row(Kit.Icon("icon_bot", 30), Kit.Label(ProfileTexts.Bot, Theme.SmallestSize).Tinted(Theme.QuietText))
                    .Gap(4).Size(100, 36).On("ui_plate", Theme.Shade).Hidden().Into(out name.botChip))
            .Gap(12).Aligned(Anchor.Left).GrowWidth().As(name);
    }

    public void Show(string name)
    {
        botChip.SetActive(name.EndsWith(BotMark, StringComparison.Ordinal));
        nameText.Text = IsBot ? name[..^BotMark.Length] : name;
    }
}
