/*
 * Builds the settings window: sliders and switches on the left, links on the right, a footer
 * below, and the reminders' panel beside it all. Build calls Controls, Links and Footer on the new
 * window, and these store the controls in the fields that the other half of the class reads. Each
 * control is given its handler here, while its saved value is loaded later, in WhenEnabled.
 */
using GaleFront.Game.UI.Account.Support;

namespace GaleFront.Game.UI.Account;

public sealed partial class WindowSettings
{
    private const float ControlWidth = 360;
    private const float LinksWidth = 520;

    private Node windowHolder = null!;
    /// <summary>
    /// Lies inside windowHolder, so it disappears together with the dialog while a screenshot is
    /// taken.
    /// </summary>
    private Node staleCover = null!;
    private NotificationSettings notificationSettingHolder = null!;
    private Node returnButtonObject = null!;
    private Node topBackForBattle = null!;
    private Label VibraText = null!;
    /// <summary>
    /// The caption of the reminders link, kept so that ShowState can change its material.
    /// </summary>
    private Label NotificationsText = null!;
    private Label fpsText = null!;
    private Slider SfxVolumSlider = null!;
    private Slider MusicVolumSlider = null!;
    private Slider FPSSlider = null!;
    private Toggle SfxToggle = null!;
    private Toggle MusicToggle = null!;
    private Toggle VibraToggle = null!;
    private Dropdown languageDropdown = null!;
    private AppVersionView versionView = null!;

    /// <summary>
    /// The root has two children, windowHolder and the reminders' panel. Because they are siblings,
    /// the panel can be closed while the dialog stays, and windowHolder can be hidden without
    /// touching the panel's own state. The inner dialog ignores its own argument, since its content
    /// and handlers belong to the outer window.
    /// </summary>
    public static WindowSettings Build() => Kit.Widget<WindowSettings>(window =>
    [
        Kit.Box(
            Kit.Backdrop().Appearing(fromScale: 1).Hidden().Into(out window.staleCover),
            Kit.Dialog<Box>(DialogSize.Large, _ =>
            [
                Kit.Header(AccountTexts.Settings, window.CloseWindow),
                Kit.Row(window.Controls(), window.Links()).Gap(Theme.Margin).GrowWidth(),
                window.Footer(),
            ])).Fill().Into(out window.windowHolder),
        NotificationSettings.Build(window.CloseWindow).Named(nameof(NotificationSettings)).Hidden().Set(panel => window.notificationSettingHolder = panel),
    ]).Fill();

    /// <summary>
    /// The handler may be null: the privacy link passes none and carries a PivacyPolicyButton
    /// instead.
    /// </summary>
    private static KitButton Link(string caption, string icon, Action? open) =>
        Kit.Button(caption, ButtonStyle.Secondary, open, icon).Height(92).GrowWidth().Aligned(Anchor.Left).Gap(20);

    /// <summary>
    /// Vibration builds its caption separately because ShowState needs the label itself; the other
    /// rows pass just the text's key. The frame rate has a label where the sound rows have a
    /// switch, and OnFPSChange writes the number there.
    /// </summary>
    private LinearLayout Controls() => Kit.Column(
        AccountKit.Setting(
            "icon_sound",
            AccountTexts.Sounds,
            Kit.Slider(OnSfxVolumeChange).Width(ControlWidth).Into(out SfxVolumSlider),
            Kit.Switch(OnSfxToggleMute).Into(out SfxToggle)),
        AccountKit.Setting(
            "icon_music",
            AccountTexts.Music,
            Kit.Slider(OnMusicVolumeChange).Width(ControlWidth).Into(out MusicVolumSlider),
            Kit.Switch(OnMusicToggleMute).Into(out MusicToggle)),
        AccountKit.Setting(
            "icon_gauge",
            AccountTexts.FrameRate,
            Kit.Slider(OnFPSChange).Width(ControlWidth).Into(out FPSSlider),
            Kit.Heading().Tinted(Theme.Gold).Width(112).Into(out fpsText)),
        AccountKit.Setting("icon_vibration", AccountKit.Caption(AccountTexts.Vibration).Into(out VibraText), Kit.Switch(OnVibraToggle).Into(out VibraToggle)),
        AccountKit.Setting("icon_globe", AccountTexts.Language, Kit.Dropdown(LanguageChanged).Size(ControlWidth, Theme.SmallButtonHeight).Into(out languageDropdown)))
        .Gap(12).GrowWidth();

    /// <summary>
    /// The rating link starts with an empty caption and hands its label to RateGameButton.
    /// </summary>
    private LinearLayout Links() => Kit.Column(
        Link(AccountTexts.Account, "icon_avatar", OpenAccountSyncWindow).Named("AccountButton"),
        Link(AccountTexts.Reminders, "icon_bell", OnOpenNotificationSetting).Named("RemindersButton").Set(button => NotificationsText = button.Caption),
        Link(AccountTexts.Support, "icon_mail", OpenSupportWindow).Named("SupportButton"),
        Link("", "icon_star", OnRateGame).Named("RateButton").Set(button => button.With(new RateGameButton { rateButtonText = button.Caption })),
        Link(AccountTexts.Privacy, "icon_document", null).Named("PrivacyButton").With(new PivacyPolicyButton()))
        .Gap(12).Width(LinksWidth);

    /// <summary>
    /// versionView is created while the row is being built and initialized later, in WhenCreated.
    /// The warning and the return button have a field each, and OpenWindow shows both in battle and
    /// hides both elsewhere.
    /// </summary>
    private LinearLayout Footer() => Kit.Row(
        Kit.Note().GrowWidth().Aligned(Anchor.Left).With(versionView = new AppVersionView()),
        Kit.Row(Kit.Icon("icon_warning", 52), AccountKit.Caption(AccountTexts.BattleGoesOn).Tinted(Theme.Gold), Kit.Space(0)).Into(out topBackForBattle),
        Kit.Button(AccountTexts.BackToBattle, ButtonStyle.Primary, CloseWindow, "icon_fight").Width(LinksWidth).Named("ReturnButton").Into(out returnButtonObject))
        .GrowWidth();
}
