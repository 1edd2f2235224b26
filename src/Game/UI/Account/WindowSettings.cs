/*
 * Connects the controls of the settings window with the player's saved settings. WhenEnabled
 * copies the saved values into the controls without raising their events; from then on each
 * handler writes its value to Saved and applies it. The language goes through Lang instead, and is
 * compared with languageAtOpening to decide whether the picture behind the window must be covered.
 * OpenWindow resets what an earlier visit may have left, and CloseWindow steps back from the
 * reminders' panel before it closes the window.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account;

/// <summary>Sound, frame rate, vibration and language, each applied as it is changed, and the way to the account, the reminders and support.</summary>
public sealed partial class WindowSettings : Window
{
    private const int LowestFps = LocalGameSettingsData.LowestFrameRate;
    /// <summary>
    /// The width of the range, used to turn a slider's share into a frame rate and back.
    /// </summary>
    private const int FpsRange = LocalGameSettingsData.HighestFrameRate - LowestFps;

    /// <summary>
    /// Runs parallel to LanguageNames: the dropdown's index picks from both, so a new language must
    /// be added to each at the same position.
    /// </summary>
    private static readonly string[] languagesArray = [Lang.English, Lang.Russian];

    // Each in its own tongue, so that a player who can't read the present one finds theirs.
    private static readonly string[] LanguageNames = ["English", "Русский"];

    /// <summary>
    /// Set by OpenWindow and left alone by LanguageChanged, so it keeps telling which language the
    /// picture behind the window was made in.
    /// </summary>
    private string? languageAtOpening;

    private static LocalGameSettingsData Saved => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    private static WindowManager Windows => ManagerUtility.WindowManager;

    private static bool InBattle => ManagerUtility.loadedScene == LoadedSceneType.Battle;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        topBackForBattle.SetActive(InBattle);
        returnButtonObject.SetActive(InBattle);
        // The panel may still be open from the last visit, and CloseWindow would then close just
        // the panel at the first press.
        notificationSettingHolder.SetActive(false);
        windowHolder.SetActive(true);
        staleCover.SetActive(false);
        languageAtOpening = Lang.currentLanguage;
    }

    /// <summary>Leaves the reminders' panel first.</summary>
    public override void CloseWindow()
    {
        if (notificationSettingHolder.Node.ActiveSelf)
        {
            notificationSettingHolder.SetActive(false);
        }
        else
        {
            base.CloseWindow();
        }
    }

    public void OnSfxToggleMute(bool isOn)
    {
        // The value is stored before ApplySound, which is given no argument and is called on the
        // settings object itself.
        Saved.IsSfxOn = isOn;
        Saved.ApplySound();
    }

    public void OnMusicToggleMute(bool isOn)
    {
        Saved.IsMusicOn = isOn;
        Saved.ApplySound();
    }

    public void OnSfxVolumeChange(float volume)
    {
        Saved.SfxVolume = volume;
        Saved.ApplySound();
    }

    public void OnMusicVolumeChange(float volume)
    {
        Saved.MusicVolume = volume;
        Saved.ApplySound();
    }

    /// <param name="share">Of the way from the lowest frame rate to the highest.</param>
    public void OnFPSChange(float share)
    {
        // The fraction is cut off, so the rate is a whole number: 0 gives the lowest and 1 the
        // highest. With limits of 30 and 60, for example, 0.55 would give 46.5 and be stored as
        // 46. The same whole number goes to Saved, to App and to the label.
        App.TargetFrameRate = Saved.FPS = (int)(share * FpsRange + LowestFps);
        fpsText.Text = $"{Saved.FPS}";
    }

    public void OnVibraToggle(bool isOn)
    {
        Saved.IsVibrationOn = isOn;
        ShowState(VibraText, isOn);
    }

    public void OnShowLevelToggle(bool isOn)
    {
        Saved.IsShowLevelOn = isOn;
        ShowState(NotificationsText, isOn);
    }

    public void LanguageChanged(int languageIndex)
    {
        // The index must lie within languagesArray. The cover is decided after the change, so
        // going to the other language shows it outside battle, and coming back to the first one
        // hides it again.
        Lang.ChangeLanguage(languagesArray[languageIndex]);

        // The frozen picture of the menu behind the window can't follow.
        staleCover.SetActive(!InBattle && Lang.currentLanguage != languageAtOpening);
    }

    public void OnOpenNotificationSetting() => notificationSettingHolder.SetActive(true);

    public void OpenAccountSyncWindow() => Windows.OpenWindow<WindowAccountSync>();

    public void OpenSupportWindow() => StartRoutine(WaitForGetScreenshotForReport());

    public void OnRateGame()
    {
        CloseWindow();
        Windows.AddWindowToQueue<WindowRateGame>(null, WindowPriority.OverOtherWindows);
    }

    protected override void WhenCreated()
    {
        languageDropdown.SetOptions(LanguageNames);
        versionView.Initialize();
    }

    protected override void WhenEnabled()
    {
        SfxToggle.SetWithoutNotice(Saved.IsSfxOn);
        MusicToggle.SetWithoutNotice(Saved.IsMusicOn);
        SfxVolumSlider.SetWithoutNotice(Saved.SfxVolume);
        MusicVolumSlider.SetWithoutNotice(Saved.MusicVolume);
        VibraToggle.SetWithoutNotice(Saved.IsVibrationOn);
        // Setting the switch quietly does not run OnVibraToggle, so the caption has to be brought
        // in line here; the frame rate's label below is written for the same reason.
        ShowState(VibraText, Saved.IsVibrationOn);
        // The reverse of OnFPSChange. The cast comes before the division, because whole numbers
        // would give 0 for every rate below the highest.
        FPSSlider.SetWithoutNotice((float)(Saved.FPS - LowestFps) / FpsRange);
        fpsText.Text = $"{Saved.FPS}";
        // IndexOf gives -1 for a language outside the list, and the dropdown then keeps its
        // present choice.
        if (Array.IndexOf(languagesArray, Lang.currentLanguage) is >= 0 and var language)
        {
            languageDropdown.SetWithoutNotice(language);
        }
    }

    private static void ShowState(Label caption, bool isOn) =>
        caption.Material = isOn ? ManagerUtility.Sprite.textMaterialCommon : ManagerUtility.Sprite.textMaterialGray;

    private IEnumerator<Wait> WaitForGetScreenshotForReport()
    {
        // The window hides itself so that it is not in the screenshot. It may return only after
        // the wait, when the capture is done, and the next window is queued last so that it is not
        // in the picture either.
        windowHolder.SetActive(false);
        yield return Wait.For(DebugConsole.CaptureScreenshot());
        windowHolder.SetActive(true);
        ManagerUtility.AnalyticsManager.SendFirstInteractionEvent("Settings_Button");
        Windows.AddWindowToQueue<WindowSupport>(null, WindowPriority.OverOtherWindows);
    }
}
