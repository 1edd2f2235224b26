using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Framework;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>
/// A question over the whole overlay, always about something that can't be undone, so No is the main answer. It is no window, as opening one
/// would switch off the window that a step is working in.
/// </summary>
public sealed class TutorialQuestion : Component
{
    private Label title = null!;
    private Label mainText = null!;
    private Action? onYes;
    private float timeScaleBefore;

    public bool IsOpen => Node.ActiveSelf;

    public static TutorialQuestion Build() => Kit.Dialog<TutorialQuestion>(DialogSize.Small, question =>
    [
        Kit.Header(Kit.Title().Into(out question.title), question.Dismiss),
        Kit.Paragraph("", Theme.LeadSize).Into(out question.mainText),
        Kit.Row(
            Kit.Button(CommonTexts.No, ButtonStyle.Primary, question.Dismiss).Named("CancelButton"),
            Kit.Button(CommonTexts.Yes, ButtonStyle.Secondary, question.Agree).Named("OkButton")).Gap(24),
    ]).Hidden();

    /// <summary>The game stands still until it is answered.</summary>
    public void Ask(string titleKey, string textKey, Action yes)
    {
        title.Saying(titleKey);
        mainText.Saying(textKey);
        onYes = yes;
        SoundUtils.PlaySfx(SoundNames.WindowOpen);
        SetActive(true);
    }

    public void Dismiss() => SetActive(false);

    protected override void WhenEnabled()
    {
        timeScaleBefore = Clock.TimeScale;
        Clock.TimeScale = 0;
    }

    protected override void WhenDisabled() => Clock.TimeScale = timeScaleBefore;

    private void Agree()
    {
        Dismiss();
        onYes!();
    }
}
