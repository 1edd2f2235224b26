/*
 * Draws one training battle as a square card and keeps its state in step with the player's
 * progress. UpdateItem works out the state from the current step, then compares it with the
 * previous one to choose an animation, which Play turns into padlock, halo and stamp. State and
 * animation are separate: ItemState decides what a click does, while Animation only records what
 * is on show and can lag behind it. Clicks go through Clicked, which either warns or raises
 * OnClick.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Framework.Notices;

namespace GaleFront.Game.Tutorial.PassPreview;

/// <summary>One battle of the pass preview: passed, current or locked.</summary>
public sealed class TutorialBattlePassItem : Component
{
    private const float Side = 336;
    private const float iPadSize = 450;
    private const float ActivationDelay = 1;

    private Image BackImage = null!;
    private Button StartBattleButton = null!;
    private UiParticles activateEffect = null!;
    private Node padlock = null!;
    private Node halo = null!;
    private Tween stamp = null!;
    private Tween bounce = null!;

    /// <summary>A click on an item that is not locked.</summary>
    public event Action? OnClick;

    public TutorialStep TutorialStep { get; private init; }

    public ItemStateEnum ItemState { get; private set; } = ItemStateEnum.NotDefined;

    /// <summary>The animation that was played last.</summary>
    public ItemStateEnum Animation { get; private set; } = ItemStateEnum.NotDefined;

    public static TutorialBattlePassItem Build(TutorialStep step, int number, int cardSid)
    {
        // The item has to exist before its tree is built, because the out arguments below fill its
        // fields and the button is bound to its Clicked method.
        var item = new TutorialBattlePassItem { TutorialStep = step };
        return Kit.Widget(
                item,
                Kit.Image("ui_halo").Fill(-4).Tinted(Theme.Gold).Pulsing(1.02f).Into(out item.halo).Hidden(),
                Kit.Image("ui_panel_raised").Fill(),
                Kit.Icon(ManagerUtility.Sprite.GetCardSprite(cardSid)).Fill(new Insets(14, 14, 14, 80)).Set(art => art.Fit = ImageFit.Cover).Into(out item.BackImage),
                Kit.Heading(TextTranslate.Format(TutorialTexts.TrainingBattleNumber, number), Theme.BodySize).Height(64).Along(Anchor.Bottom, 10, Theme.Gap),
                Kit.Icon("icon_lock", 96).At(Anchor.TopRight, 24, 24).Into(out item.padlock).Hidden(),
                Kit.Icon("icon_check", 112).At(Anchor.TopRight, 16, 16).As(new TweenScale(2.6f, 1) { Curve = Curve.EaseIn }).Into(out item.stamp).Hidden(),
                Fireworks.Sparks(reach: 0.6f).Into(out item.activateEffect))
            .Size(Side, Side).Blocking().Named($"Battle{number}")
            .With(item.bounce = new TweenScale(1, 1.12f) { Duration = 0.35f, Curve = Curve.Arc })
            .With(item.StartBattleButton = new Button { OnClick = item.Clicked, Sound = SoundNames.ButtonClick, ShowsFeedback = false });
    }

    /// <returns>The item's new state.</returns>
    public ItemStateEnum UpdateItem(int currentTutorialStep, ItemStateEnum previousItemState)
    {
        var windows = ManagerUtility.WindowManager;
        if (windows.CurrentAspectRatio <= windows.iPadAspectRatio)
        {
            this.Size(iPadSize, iPadSize);
        }

        // Relies on the numeric order of the enum. For an item whose step has the value 3, a
        // current step of 4 gives Passed, 3 gives Active and 2 gives Locked.
        ItemState = (int)TutorialStep < currentTutorialStep ? ItemStateEnum.Passed
            : (int)TutorialStep == currentTutorialStep ? ItemStateEnum.Active
            : ItemStateEnum.Locked;
        BackImage.Grey = ItemState == ItemStateEnum.Locked ? 1 : 0;
        // A locked item stays clickable, since Clicked has to run to show the warning.
        StartBattleButton.Interactable = ItemState != ItemStateEnum.Passed;
        switch (ItemState, previousItemState)
        {
            case (ItemStateEnum.Passed, ItemStateEnum.Passed): Play(ItemStateEnum.ActivePassed); break;
            case (ItemStateEnum.Active, ItemStateEnum.Active): Play(ItemStateEnum.ActiveShine); break;
            // Until the delay ends, the item keeps the look of its last animation, such as the
            // padlock. The lambda reads ItemState only then, so it plays the state of that moment,
            // not of this call.
            case (ItemStateEnum.Active, _): After(ActivationDelay, () => Play(ItemState)); break;
            default: Play(ItemState); break;
        }

        return ItemState;
    }

    public void PlayActivateEffect() => activateEffect.Play();

    /// <summary>
    /// Sets the visibility of all three marks on every call, so nothing is left over from the
    /// animation before. Active and ActiveShine look alike but for the bounce, and Passed and
    /// ActivePassed differ only in whether the stamp is played afresh or put at its end.
    /// </summary>
    private void Play(ItemStateEnum animation)
    {
        Animation = animation;
        padlock.SetActive(animation == ItemStateEnum.Locked);
        halo.SetActive(animation is ItemStateEnum.Active or ItemStateEnum.ActiveShine);
        stamp.SetActive(animation is ItemStateEnum.Passed or ItemStateEnum.ActivePassed);
        switch (animation)
        {
            case ItemStateEnum.Passed: stamp.Restart(); break;
            case ItemStateEnum.ActivePassed: stamp.StopAtEnd(); break;
            case ItemStateEnum.Active: bounce.Restart(); break;
        }
    }

    private void Clicked()
    {
        if (ItemState == ItemStateEnum.Locked)
        {
            SystemMessage.Instance.LockedWarning(TextTranslate.GetTextByPath(TutorialTexts.BattleLocked));
        }
        else
        {
            OnClick?.Invoke();
        }
    }
}
