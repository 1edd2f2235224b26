namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>The text of a message. A hero's turns its pages at a tap; the plain one scrolls by itself.</summary>
public sealed partial class MessageBox : Component
{
    private const float textScrollDelay = 3;

    /// <summary>Canvas units a second.</summary>
    private const float textScrollSpeed = 28;

    private Routine? scrolling;

    public Label Text => messageText;

    /// <summary>The frame and the speaker, in pixels.</summary>
    public Rect Bounds => this.RectNode.WorldRect;

    public void Show(string messageKey)
    {
        SetActive(true);
        messageText.Saying(messageKey).Page = 0;
        fade.ClearOnFinished();
        Array.ForEach(messageTweens, tween => tween.Restart());
        StopRoutine(scrolling);
        scrolling = StartRoutine(Scroll());
    }

    public void SetSpeaker(Sprite portrait, string name)
    {
        heroImage?.Sprite = portrait;
        heroNameText?.Text = name;
    }

    /// <returns>False on the last page.</returns>
    public bool TurnPage()
    {
        if (messageText.Page >= messageText.PageCount - 1)
        {
            return false;
        }

        messageText.Page++;
        return true;
    }

    public void Hide(bool instant)
    {
        StopRoutine(scrolling);
        if (instant)
        {
            SetActive(false);
            return;
        }

        fade.SetOnFinished(() => SetActive(false));
        Array.ForEach(messageTweens, tween => tween.PlayReverse());
    }

    private IEnumerator<Wait> Scroll()
    {
        messageScrollRect.VerticalPosition = 1;
        yield return Wait.RealSeconds(textScrollDelay);

        // A text that fits has no range, and its position reads 0.
        while (messageScrollRect.VerticalPosition is var position && position * messageScrollRect.Range.Y > 0.5f)
        {
            messageScrollRect.VerticalPosition = MathF.Max(position - textScrollSpeed / messageScrollRect.Range.Y * Clock.RealDeltaTime, 0);
            yield return Wait.Frame;
        }
    }
}
