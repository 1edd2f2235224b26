/*
 * Drives the ability button from two sides: battle events show or hide it, and the pointer toggles
 * automatic use. The subscriptions come in two stages, because the battle's own events are reached
 * through Events.Battle only once OnBattleCoreInit has fired. BattleCoreInit then swaps the first
 * subscription for three on the battle, and BattleEnd takes those off again.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>Shows the active ability of the selected unit. Holding it switches the ability's automatic use.</summary>
public sealed class UnitActiveAbility : Component, IPointerDownHandler, IPointerUpHandler
{
    private const float ButtonSize = 128f;

    private Node Holder = null!;
    private Image abilityIcon = null!;
    private Tween autoUseSignTween = null!;
    private Routine? toggleAutoUseCoroutine;

    public float autoUseToggleTime { get; init; } = 0.8f;

    public bool autoUseEnabled { get; private set; }

    public Sprite? activateAbilitySprite { get; private set; }

    public Sprite? deactivateAbilitySprite { get; private set; }

    private static EventManager Events => ManagerUtility.EventManager;

    public static UnitActiveAbility Build() => Kit.Widget<UnitActiveAbility>(button =>
    [
        Kit.Panel(
                PanelStyle.Raised,
                Kit.Icon((Sprite?)null, ButtonSize - 32f).Into(out button.abilityIcon),
                Kit.Icon("icon_refresh", 48).At(Anchor.TopRight, -12, -12).FadingIn(out button.autoUseSignTween))
            .Size(ButtonSize, ButtonSize).Named("AbilityButton").CoveringField().Into(out button.Holder).Hidden(),
    ]);

    /// <summary>
    /// The toggle waits autoUseToggleTime, and OnPointerUp stops the wait. With the default of 0.8,
    /// a press of 0.5 seconds changes nothing, while one of 1 second toggles once.
    /// </summary>
    public void OnPointerDown(PointerEvent pointer) => toggleAutoUseCoroutine = After(autoUseToggleTime, ToggleAutoUse);

    public void OnPointerUp(PointerEvent pointer) => StopRoutine(toggleAutoUseCoroutine);

    protected override void WhenCreated() => Events.OnBattleCoreInit += BattleCoreInit;

    protected override void WhenDisabled()
    {
        Events.OnBattleCoreInit -= BattleCoreInit;
        BattleEnd();
    }

    private void BattleCoreInit()
    {
        Events.OnBattleCoreInit -= BattleCoreInit;
        Events.Battle.OnBattleEnd += BattleEnd;
        Events.Battle.OnUnitSelected += UnitSelected;
        Events.Battle.OnUnitDeselected += UnitDeselected;
    }

    /// <summary>
    /// Runs at the end of the battle and again from WhenDisabled. The second run does no harm,
    /// since removing a handler that is not subscribed has no effect.
    /// </summary>
    private void BattleEnd()
    {
        Events.Battle.OnBattleEnd -= BattleEnd;
        Events.Battle.OnUnitSelected -= UnitSelected;
        Events.Battle.OnUnitDeselected -= UnitDeselected;
    }

    private void UnitSelected()
    {
        // The button appears only for a selected unit with a PrepareTime above 0 whose card is a
        // DataSquad. Failing that, nothing is touched here, as hiding is left to UnitDeselected.
        if (BattleCore.Instance.Units.SelectedUnit is { } unit && unit.Stats.GetStatValue(StatType.PrepareTime) > 0f
            && BattleCards.Find(unit.Info.SquadSid) is DataSquad squad)
        {
            abilityIcon.Sprite = activateAbilitySprite = ManagerUtility.Sprite.GetUnitAbilitySprite(squad.activateAbilityPreview);
            deactivateAbilitySprite = ManagerUtility.Sprite.GetUnitAbilitySprite(squad.deactivateAbilityPreview);
            Holder.SetActive(true);
        }
    }

    private void UnitDeselected() => Holder.SetActive(false);

    /// <summary>
    /// The assignment's result is the new state, so the sign plays forward when automatic use goes
    /// on and back when it goes off. Selecting another unit does not reset it.
    /// </summary>
    private void ToggleAutoUse() => autoUseSignTween.Play(autoUseEnabled = !autoUseEnabled);
}
