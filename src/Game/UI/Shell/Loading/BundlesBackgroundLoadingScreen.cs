/*
 * Shows a background download as a strip with two faces: a progress bar while loading and an enter
 * button when done. Init starts with the first, and BundlesLoadingFinished switches to the second.
 * The button calls FinishLoading, which goes to the menu and then raises OnMenuReload. Each
 * LateUpdate hides or shows the strip according to whether a window takes the whole screen,
 * whichever face is on.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Shell.Loading;

/// <summary>A strip for a download during play, in the gap of the top bar, as it stays over tabs and dialogs. At the end it offers to build the menu anew.</summary>
public sealed class BundlesBackgroundLoadingScreen : BundlesLoadingScreen
{
    /// <summary>
    /// A double, so that dividing the byte counts by it keeps the fraction for the rounding in
    /// Megabytes.
    /// </summary>
    private const double BytesInMegabyte = 1 << 20;
    private const string MegabytesText = "flash:1566487618575";

    private Node strip = null!;
    private Node inProgressHolder = null!;
    private Node finishedHolder = null!;
    private Image leagueImage = null!;
    private Node finishLoadingButton = null!;

    /// <summary>
    /// Static, so listeners are not tied to one screen and must unsubscribe themselves.
    /// </summary>
    public static event Action? OnMenuReload;

    public Node FinishLoadingButton => finishLoadingButton;

    /// <summary>
    /// Both faces are built hidden, and the strip has no content to show until Init has run.
    /// </summary>
    public static new BundlesBackgroundLoadingScreen Build() => Kit.Widget<BundlesBackgroundLoadingScreen>(screen =>
    [
        Kit.Row(
            Kit.Icon("ui_clear", 80).Into(out screen.leagueImage),
            Kit.Column(
                Kit.Row(Kit.Label(ShellTexts.BundlesLoading, Theme.CaptionSize), Kit.Spacer(), Kit.Note().Into(out screen.loadingProgressText)).GrowWidth().Height(40),
                Kit.Bar(Theme.Gold).GrowWidth().Into(out screen.loadingProgress)).Gap(8).GrowWidth().Hidden().Into(out screen.inProgressHolder),
            Kit.Row(
                Kit.Paragraph(ShellTexts.BundlesReady, Theme.CaptionSize).Aligned(Anchor.Left),
                Kit.Button(ShellTexts.BundlesEnter, ButtonStyle.Primary, screen.FinishLoading).Size(216, 80).Into(out screen.finishLoadingButton))
                .GrowWidth().Hidden().Into(out screen.finishedHolder))
            .Pad(new Insets(16, 12)).Width(664).On(PanelStyle.Accent).At(Anchor.Top, -56, 20).Tagged(Canvases.OverMapTag).Appearing().Into(out screen.strip),
    ]).Fill();

    /// <summary>
    /// The loaded part is rounded up and the total to the nearest, but to no less than 1. With
    /// 1,572,864 of 10,485,760 bytes, 1.5 becomes 2 and the text is "2/10" and the unit; a total of
    /// 300,000 would round to 0 and is shown as 1. A total of 0 gives an empty text.
    /// </summary>
    public static string Megabytes(ulong loaded, ulong total) =>
        total == 0 ? "" : $"{Math.Ceiling(loaded / BytesInMegabyte)}/{Math.Max(Math.Round(total / BytesInMegabyte), 1)}{TextTranslate.GetTextByPath(MegabytesText)}";

    public override void Init()
    {
        base.Init();
        // Needed on every start, as an earlier download may have left the finished face showing.
        ShowFinished(false);
        leagueImage.Sprite = ManagerUtility.Sprite.GetLeagueSprite();
    }

    public void FinishLoading()
    {
        // While a tutorial manager exists, the menu is rebuilt only after the loading has
        // finished; without one the call goes through at once.
        if (ManagerUtility.TutorialManager == null || Bundles.finishedLoading)
        {
            ManagerUtility.LevelLoader.GoToMenu();
            OnMenuReload?.Invoke();
        }
    }

    /// <summary>A window that takes the whole screen leaves it no gap, and must not be cut short by its button.</summary>
    protected override void LateUpdate() => strip.SetActive(!ManagerUtility.WindowManager.IsScreenTaken);

    protected override void BundlesLoadingFinished()
    {
        base.BundlesLoadingFinished();
        ShowFinished(true);
    }

    protected override void UpdateLoadingTexts() => loadingProgressText.Text = Megabytes(Bundles.bytesLoaded, Bundles.bytesToLoad);

    /// <summary>
    /// Keeps the two faces exclusive, so they never share the strip's width.
    /// </summary>
    private void ShowFinished(bool finished)
    {
        inProgressHolder.SetActive(!finished);
        finishedHolder.SetActive(finished);
    }
}
