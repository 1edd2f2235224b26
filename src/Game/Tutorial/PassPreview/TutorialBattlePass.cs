/*
 * Lays the training battles out as a horizontally scrolling row of items, built from a static
 * table of steps and card sids. The caller keeps the dictionary of states: each update hands an
 * item the state stored for its step and stores the one it returns, which is how the next update
 * tells a change from a repeat.
 */
namespace GaleFront.Game.Tutorial.PassPreview;

/// <summary>The training battles as a track in the manner of the battle pass. No screen shows it yet.</summary>
public sealed class TutorialBattlePass : Component
{
    private static readonly (TutorialStep Step, int CardSid)[] Battles =
    [
        (TutorialStep.Map_Tutorial_1, TutorialStepBase.infantrySid),
        (TutorialStep.Map_Tutorial_2, TutorialStepBase.tankSid),
        (TutorialStep.Map_Tutorial_3, TutorialStepBase.artillerySid),
        (TutorialStep.Map_Tutorial_4, TutorialStepBase.guardSid),
        (TutorialStep.Map_Tutorial_5, TutorialStepBase.imperialSid),
    ];

    public IReadOnlyList<TutorialBattlePassItem> tutorialBattlePassItem { get; } =
        [.. Battles.Select((battle, index) => TutorialBattlePassItem.Build(battle.Step, index + 1, battle.CardSid))];

    public static TutorialBattlePass Build() => Kit.Widget<TutorialBattlePass>(pass =>
    [
        Kit.Scroll(Axis.Horizontal, Kit.Row([.. pass.tutorialBattlePassItem]).Gap(Theme.Margin).Pad(new Insets(48, 0))).Fill(),
    ]).Fill();

    /// <param name="currentItemState">What each item showed last; it is brought up to date.</param>
    public void UpdateTutorialBattlePass(int currentTutorialStep, Dictionary<TutorialStep, ItemStateEnum> currentItemState)
    {
        foreach (var item in tutorialBattlePassItem)
        {
            // A step missing from the dictionary counts as NotDefined, so its first update plays
            // the animation of a change, not that of a repeat.
            currentItemState[item.TutorialStep] = item.UpdateItem(currentTutorialStep, currentItemState.GetValueOrDefault(item.TutorialStep, ItemStateEnum.NotDefined));
        }
    }

    public void SetButtonsListener(Action OnItemButtonClick)
    {
        foreach (var item in tutorialBattlePassItem)
        {
            // Removing first keeps a handler that is passed in twice from running twice per click.
            item.OnClick -= OnItemButtonClick;
            item.OnClick += OnItemButtonClick;
        }
    }
}
