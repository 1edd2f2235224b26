/*
 * Builds the card that shows one account and fills the fields that the rest of the class writes
 * to. Build creates the component first, hands it to the layout calls so that Into can store each
 * control in it, and finally attaches it to the finished column with As. Badge and League are
 * instance methods because they fill fields of that same item. The values on the card stay blank
 * until Init is called.
 */
namespace GaleFront.Game.UI.Account.Linking;

public sealed partial class AccountItem
{
    /// <summary>
    /// These fields are null until Build has run, despite the null! that quiets the compiler, so an
    /// item made with new alone cannot be given data.
    /// </summary>
    private Image LevelProgressImage = null!;
    private Label Level = null!;
    private Label PlayerName = null!;
    private Image ClanIcon = null!;
    private Label ClanName = null!;
    private Image BPIcon = null!;
    private Label GoldValue = null!;
    private Label OrenValue = null!;
    private Image LeagueIcon = null!;
    private Label LeagueName = null!;
    private Label RatingValue = null!;
    private Label ID = null!;
    private KitButton ChooseButton = null!;
    private KitButton ConfirmButton = null!;
    private KitButton CancelButton = null!;

    /// <summary>
    /// Takes a text key for the caption, which tells the two cards apart. The three buttons share
    /// one row, and ShowConfirmation shows either Choose alone or Cancel with Confirm.
    /// </summary>
    public static AccountItem Build(string caption)
    {
        var item = new AccountItem();
        return Kit.Column(
            Kit.Row(Kit.Label(caption, Theme.CaptionSize).Tinted(Theme.Gold), Kit.Spacer(), Kit.Note().Into(out item.ID)).GrowWidth(),
            item.Badge(),
            Kit.Row(
                Kit.Icon("icon_experience", 52),
                Kit.Heading().Into(out item.Level),
                Kit.Bar(Theme.Rare).GrowWidth().Set(bar => item.LevelProgressImage = bar.progressBarImage!)).GrowWidth(),
            item.League(),
            Kit.Row(
                Kit.Chip(Kit.Icon("icon_orens", 52), Kit.Heading().Tinted(Theme.Orens).Into(out item.OrenValue)).GrowWidth(),
                Kit.Chip(Kit.Icon("icon_gold", 52), Kit.Heading().Tinted(Theme.Gold).Into(out item.GoldValue)).GrowWidth()).GrowWidth(),
            Kit.Row(
                Kit.Button(AccountTexts.Choose, ButtonStyle.Blue, item.PrepareToConfirm).GrowWidth().Into(out item.ChooseButton),
                Kit.Button(AccountTexts.Cancel, ButtonStyle.Secondary, item.Cancel).GrowWidth().Into(out item.CancelButton),
                Kit.Button(AccountTexts.Confirm, ButtonStyle.Primary, item.Confirm).GrowWidth().Into(out item.ConfirmButton)).GrowWidth())
            .Pad(28).Width(660).On(PanelStyle.Raised).As(item);
    }

    /// <summary>
    /// The player's and the clan's names are data rather than text keys, hence Verbatim. The
    /// "ui_clear" icons hold the places that Init fills.
    /// </summary>
    private LinearLayout Badge() => Kit.Row(
        Kit.Image("ui_panel_accent").Size(104, 104).Holding(Kit.Icon("icon_avatar", 80)),
        Kit.Column(
            Kit.Heading().Verbatim().GrowWidth().Aligned(Anchor.Left).Into(out PlayerName),
            Kit.Row(Kit.Icon("ui_clear", 30).Into(out ClanIcon), Kit.Note().Verbatim().Into(out ClanName)).Gap(6)).Gap(2).Aligned(Anchor.Left).GrowWidth(),
        Kit.Icon("ui_clear", 64).Into(out BPIcon)).GrowWidth();

    private LinearLayout League() => Kit.Row(
        Kit.Icon("ui_clear", 112).Into(out LeagueIcon),
        Kit.Heading("", Theme.LeadSize).GrowWidth().Aligned(Anchor.Left).Into(out LeagueName),
        Kit.Icon("icon_trophy", 48),
        Kit.Heading().Tinted(Theme.Gold).Into(out RatingValue))
        .Pad(new Insets(Theme.Gap, 0, 24, 0)).Height(136).GrowWidth().On(PanelStyle.Well);
}
