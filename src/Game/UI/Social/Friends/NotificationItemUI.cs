/*
 * Shows one inbox message as a row that grows to uncover two answer buttons. Init fills it and
 * snaps it shut; the toggling, showing and hiding methods go through SetOptions, which records the
 * wanted state at once and lets a routine move the height towards it. For a friend request the
 * buttons send the answer to the server, whose reply goes to the user's friend data. DisableItem
 * takes off the listeners and clicks, so a reused row needs Init and a new subscription.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Social.Friends;

/// <summary>One message of the inbox. A tap unfolds its two answers.</summary>
public sealed class NotificationItemUI : Component
{
    private const float defaultHeight = 128;
    private const float optionsHeight = 240;
    /// <summary>
    /// A rate per second: at 60 frames a second each frame covers 30/60, half of the distance left.
    /// </summary>
    private const float heightLerpSpeed = 30;
    private const float HeightTolerance = 0.005f;

    private readonly TweenAlphaUI optionsTween = new() { from = 0, _childInclude = true, Duration = 0.12f };
    private Image notificationTypeIcon = null!;
    private Image icon = null!;
    private Label firstText = null!;
    private Label orangeText = null!;
    private Label secondText = null!;
    private KitButton LeftButton = null!;
    private KitButton RightButton = null!;
    private Routine? heightCoroutine;
    private PlayerInfoData? playerInfoData;

    /// <summary>With the row, and its heights before and after, which it may still be on its way to.</summary>
    public event Action<NotificationItemUI, float, float>? OnToggleOptions;

    public FilterType Type { get; private set; }

    public bool optionsShown { get; private set; }

    public static NotificationItemUI Build()
    {
        var item = new NotificationItemUI();
        var face = Kit.Row(
                Kit.Image("ui_well").Size(96, 96).Holding(Kit.Icon("ui_clear", 80).Into(out item.icon)),
                Kit.Column(
                        Kit.Row(Kit.Label().Into(out item.firstText), Kit.Heading("", Theme.LeadSize).Tinted(Theme.Gold).Verbatim().Into(out item.orangeText)).Gap(10),
                        Kit.Note().Into(out item.secondText))
                    .Gap(4).Aligned(Anchor.Left).GrowWidth(),
                Kit.Icon("ui_clear", 56).Into(out item.notificationTypeIcon))
            .Gap(20).Pad(new Insets(16, 0, 28, 0)).Height(defaultHeight).Along(Anchor.Top).Named("Face");
        // The answers sit 128 below the top, just outside the closed row, where the clip mask
        // hides them until the row grows to 240.
        var options = Kit.Row(Kit.Button("", ButtonStyle.Secondary).Into(out item.LeftButton), Kit.Button("", ButtonStyle.Good).Into(out item.RightButton))
            .Gap(24).At(Anchor.Top, 0, defaultHeight).With(item.optionsTween);
        return Kit.Panel(PanelStyle.Raised, Kit.Tappable(face, item.ToggleOptions), options).Height(defaultHeight).GrowWidth().With(new ClipMask()).As(item);
    }

    /// <summary>Shows a friend request.</summary>
    public void Init(PlayerInfoData playerData)
    {
        // Kept for SendConfirmRequest, which needs the sender's id; the general Init doesn't set
        // it.
        playerInfoData = playerData;
        Init(
            FilterType.FriendInvite,
            TextTranslate.GetTextByPath(FriendTexts.RequestLead),
            playerData.aka,
            TextTranslate.GetTextByPath(FriendTexts.RequestTail),
            ManagerUtility.Sprite.noAvatarSprite);
        LeftButton.Caption.Text = TextTranslate.GetTextByPath(FriendTexts.Ignore);
        LeftButton.OnClick = IgnoreFriendRequest;
        RightButton.Caption.Text = TextTranslate.GetTextByPath(FriendTexts.Accept);
        RightButton.OnClick = ConfirmFriendRequest;
    }

    /// <param name="iconUrl">Not fetched: a message's sender must not choose what the game asks for.</param>
    public void Init(FilterType type, string firstText, string orangeText, string secondText, Sprite? icon, string? iconUrl = null)
    {
        // Also stops a height change still running from the row's former message.
        SetOptions(shown: false, immediately: true);
        Type = type;
        notificationTypeIcon.Sprite = ManagerUtility.Sprite.GetNotificationFilterIcon(type);
        this.firstText.Text = firstText;
        this.orangeText.Text = orangeText;
        this.secondText.Text = secondText;
        this.icon.Sprite = icon ?? ManagerUtility.Sprite.transparentSprite;
    }

    public void ToggleOptions() => ToggleOptions(changeImmediately: false);

    public void ToggleOptions(bool changeImmediately)
    {
        SetOptions(!optionsShown, changeImmediately);
        // SetOptions has already flipped the flag, so the first height is the old one: opening
        // gives 128 and 240, closing 240 and 128.
        OnToggleOptions?.Invoke(this, HeightWhen(!optionsShown), HeightWhen(optionsShown));
    }

    /// <summary>
    /// Unlike ToggleOptions, this doesn't raise OnToggleOptions, and nor does HideOptions.
    /// </summary>
    public void ShowOptions() => SetOptions(shown: true, immediately: false);

    public void HideOptions() => SetOptions(shown: false, immediately: false);

    public void ConfirmFriendRequest() => SendConfirmRequest(ConfirmType.Yes);

    public void IgnoreFriendRequest() => SendConfirmRequest(ConfirmType.No);

    public void EnableItem() => SetActive(true);

    public void DisableItem()
    {
        SetActive(false);
        OnToggleOptions = null;
        LeftButton.OnClick = null;
        RightButton.OnClick = null;
    }

    private static float HeightWhen(bool open) => open ? optionsHeight : defaultHeight;

    /// <summary>
    /// The answer travels as the enum's number, No as 0 and Yes as 1, so the order of ConfirmType
    /// matters.
    /// </summary>
    private void SendConfirmRequest(ConfirmType answer) =>
        ServerBridge.SendRequest(new ConfirmFriendResponse(playerInfoData!.uID, (int)answer, ManagerUtility.User.OnGetFriendsList));

    private void SetOptions(bool shown, bool immediately)
    {
        optionsShown = shown;
        // One routine at a time, or two would pull the height towards different targets.
        CoroutineTools.StopAndNullCoroutine(ref heightCoroutine, this);
        if (!immediately)
        {
            // The fade waits for the height to arrive, in both directions.
            heightCoroutine = StartRoutine(ChangePrefferedHeight(HeightWhen(shown), () => optionsTween.Play(forward: shown)));
            return;
        }

        this.Height(HeightWhen(shown));
        if (shown)
        {
            optionsTween.StopAtEnd();
        }
        else
        {
            optionsTween.StopAtBeginning();
        }
    }

    private IEnumerator<Wait> ChangePrefferedHeight(float target, Action onArrived)
    {
        // The remaining distance shrinks by a share each frame, so a tolerance has to end the
        // loop. From 128 to 240 at 60 frames a second the 112 left becomes 56, 28 and so on, and
        // falls below 0.005 after 15 frames.
        while (MathF.Abs(this.RectNode.Height - target) > HeightTolerance)
        {
            // The cap at 1 keeps a frame longer than 1/30 of a second from overshooting the
            // target.
            this.Height(Maths.Lerp(this.RectNode.Height, target, MathF.Min(Clock.DeltaTime * heightLerpSpeed, 1)));
            yield return Wait.Frame;
        }

        this.Height(target);
        onArrived();
    }
}
