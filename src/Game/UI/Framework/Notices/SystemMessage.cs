/*
 * Shows short messages in one reused toast. The warning methods and LogMessage all end in Show,
 * which sets the shade, button, text and place, then restarts the tween that times the message.
 * When the tween finishes it calls Hide, which clears the text, so Text is also the sign of
 * whether a message is up. Without a centre position, Reposition places the body by the pointer as
 * it is at the moment of the call.
 */
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.UI.Framework.Notices;

/// <summary>The toast: one strip for the whole application, in the middle of the screen or pointing at what was touched. A new message replaces the last.</summary>
public sealed partial class SystemMessage : Component
{
    public const string ComingSoonText = "flash:1572011585481";

    private const float ShortTime = 2;
    private const float WarningTime = 2.5f;
    private const float LongTime = 3;
    /// <summary>
    /// How far the arrow is pushed into the body, so that no gap shows between them.
    /// </summary>
    private const float ArrowOverlap = 2.67f;

    private Node messageHolder = null!;
    private Tween tween = null!;
    private Label messageText = null!;
    private Node Fader = null!;
    private KitButton ActionButton = null!;
    private RectNode arrowRect = null!;
    private RectNode messageBack = null!;
    /// <summary>
    /// Set when Show raised the shade for a button, so that hiding a plain message leaves alone a
    /// shade raised since through ActivateFader.
    /// </summary>
    private bool shadedForAction;

    public static SystemMessage Instance { get; private set; } = null!;

    /// <summary>The message on screen; empty when there is none.</summary>
    public string Text => messageText.Text;

    /// <summary>
    /// A message with an action gets a shade and a button; without one, both are switched off,
    /// whatever the last message had.
    /// </summary>
    public void Show(string? messageText, float duration, Action? OnClickAction = null, string? actionButtonText = null, bool isCenterPosition = true)
    {
        SoundUtils.PlaySfx(SoundNames.SystemMessageShow);
        ActivateFader(shadedForAction = OnClickAction != null);
        ActionButton.SetActive(OnClickAction != null);
        ActionButton.Caption.Text = actionButtonText;
        // Assigned rather than added, so the last message's action is dropped. The button goes
        // before the action runs: if the action shows a new message with a button, that button
        // stays.
        ActionButton.OnClick = () =>
        {
            ActionButton.SetActive(false);
            OnClickAction?.Invoke();
        };

        messageHolder.SetActive(true);
        this.messageText.Text = messageText;
        // Measured after the text is set. A preferred width of 300.4 becomes 302, and 900 is cut
        // to 820.
        this.messageText.Width(Math.Min(MathF.Ceiling(this.messageText.PreferredWidth) + 1, WidestText));
        arrowRect.SetActive(!isCenterPosition);
        if (isCenterPosition)
        {
            (messageBack.Pivot, messageBack.AnchoredPosition) = (new Vector2(0.5f), this.RectNode.Size / 2);
        }
        else
        {
            // Comes after the holder is active and the text has its width, as the placing depends
            // on the body's final size.
            Reposition(Input.PointerPosition);
        }

        // The tween's length is the message's time on screen, so restarting it also gives a
        // replacing message its full time.
        tween.Duration = duration;
        tween.SetOnFinished(Hide);
        tween.Restart();
    }

    public void Hide() => HideInstantly();

    public void HideInstantly()
    {
        messageHolder.SetActive(false);
        messageText.Text = "";
        if (shadedForAction)
        {
            ActivateFader(shadedForAction = false);
        }
    }

    public void ActivateFader(bool activate) => Fader.SetActive(activate);

    public void NoInternetConnectionWarning() => Show(TextOr(CommonTexts.NoConnection, "Internet connection lost"), WarningTime);

    public void NoServerAvialableWarning() => Show(TextOr(CommonTexts.NoBattleServer, "No game server avialable"), WarningTime);

    /// <summary>
    /// Points at what was touched unless told otherwise, unlike Show, which centres by default.
    /// </summary>
    public void LockedWarning(string condition, bool isCenterPosition = false) => Show(condition, WarningTime, isCenterPosition: isCenterPosition);

    public void ComingSoonWarning() => LockedWarning(TextTranslate.GetTextByPath(ComingSoonText));

    public void FBLoginFailed(string id) => Show(TextTranslate.Format(CommonTexts.SignInFailed, id), LongTime);

    public void AddFriendFailed(string id) => Show(TextTranslate.Format(CommonTexts.AddFriendFailed, id), LongTime);

    public void EnemyDisconnected() => Show(TextTranslate.GetTextByPath(CommonTexts.OpponentLost), LongTime);

    public void ServerConnectionLost() => Show(TextTranslate.GetTextByPath(CommonTexts.ConnectionLost), LongTime);

    public void LogMessage(string message, bool forceShow = false) => LogMessage(null, message, ShortTime, forceShow);

    /// <param name="sprite">Not shown.</param>
    public void LogMessage(Sprite? sprite, string message, float duration, bool forceShow, Action? OnButtonClick = null, string? actionButtonText = null)
    {
        // Show replaces the old message in either case; forcing also takes it down and clears its
        // text first.
        if (forceShow)
        {
            HideInstantly();
        }

        Show(message, duration, OnButtonClick, actionButtonText);
    }

    protected override void WhenCreated()
    {
        // The first toast becomes the shared one and its root outlives scene changes; one created
        // while it exists takes neither role.
        if (Instance == null)
        {
            Instance = this;
            Node.Root.KeepAcrossScenes();
        }
    }

    /// <summary>The language is chosen only once all the texts are there.</summary>
    private static string TextOr(string key, string beforeTexts) => Lang.currentLanguage == null ? beforeTexts : TextTranslate.GetTextByPath(key);

    /// <summary>Puts the body over the point, or under it at the top of the screen, and keeps it on screen with its arrow on the point.</summary>
    private void Reposition(Vector2 screenPoint)
    {
        // The text and width have just changed, so the layout must be brought up to date before
        // sizes are read.
        Layouts.Flush();
        var (body, room, arrow) = (messageBack.Size, this.RectNode.Size, arrowRect.Size);
        // Adding half the room moves the origin from the middle to the lower left corner, where
        // the body is anchored.
        var point = this.RectNode.ToLocal(screenPoint) + (room / 2);
        // With a room 1000 high, an arrow of 20 and a body of 100, a point at 900 would need 1020,
        // so the body goes below it.
        var below = arrow.Y + point.Y + body.Y > room.Y;
        var up = below ? -1 : 1;
        var half = body.X / 2;
        // Keeps both sides on screen: a body 400 wide in a room of 1000 has its middle between 200
        // and 800. The body must not be wider than the room, since Math.Clamp throws when its
        // bounds cross.
        var x = Math.Clamp(point.X, half, room.X - half);
        var reach = half - (arrow.X / 2) - CornerCut;

        // The edge that faces the point carries both the body's pivot and the arrow's anchors.
        messageBack.Pivot = arrowRect.AnchorMin = arrowRect.AnchorMax = new Vector2(0.5f, below ? 1 : 0);
        messageBack.AnchoredPosition = new Vector2(x, point.Y + (up * arrow.Y));
        arrowRect.LocalScale = new Vector3(1, up, 1);
        // The arrow makes up for the sideways clamp. For a point at 50 and a body middle at 200 it
        // moves by -150, as long as reach allows it.
        arrowRect.AnchoredPosition = new Vector2(Math.Clamp(point.X - x, -reach, reach), up * ArrowOverlap);
    }
}
