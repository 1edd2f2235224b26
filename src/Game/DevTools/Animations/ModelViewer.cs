/*
 * Waits for the game data, makes a tile for each squad that UnitsPreview can show, and plays
 * animations on the chosen model. BuildScene adds the data loader first and hands it to the
 * viewer, which runs ListModels once isDataLoaded is true. Show puts a model on the turntable and
 * starts it idle. The animation buttons all go through Loop, which ends any repeated attack and
 * resets the soldier before new parameters are set.
 */
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Previews;

namespace GaleFront.Game.DevTools.Animations;

/// <summary>Shows each squad's model on a turntable, and drives its animators with the parameters that a battle sets.</summary>
public sealed partial class ModelViewer : Component
{
    private const float ShotInterval = 1.2f;

    private readonly Dictionary<int, Node> highlights = [];
    private Routine? shooting;

    public bool HasModels => highlights.Count > 0;

    /// <summary>The state that the shown model is in.</summary>
    public string StateName => preview.currentPreview?.anim?.StateName ?? "";

    private AnimationsTestSceneIniter Data { get; init; } = null!;

    private SoldierCommponent Soldier => preview.currentPreview!.soldierComponent;

    public static void BuildScene(Scene scene) => scene.Add(Build(scene.Add(new AnimationsTestSceneIniter())));

    protected override void WhenCreated() => After(Wait.Until(() => Data.isDataLoaded), ListModels);

    protected override void Update() => stateText.Text = StateName;

    private void ListModels()
    {
        var squads = DataUtility.Storage._allCards.OfType<DataSquad>().Where(squad => UnitsPreview.CanShow(squad.sid)).OrderBy(squad => squad.sid).ToList();
        squads.ForEach(squad => Tile(squad).Spawn(tiles));
        waiting.SetActive(false);
        stage.SetActive(true);
        // Needs at least one squad to have passed the filter above.
        Show(squads[0]);
    }

    private void Show(DataSquad squad)
    {
        foreach (var (sid, highlight) in highlights)
        {
            highlight.SetActive(sid == squad.sid);
        }

        // Must come before Loop, since Soldier reads the current preview anew at each use.
        preview.ShowUnit(squad.sid);
        nameText.Text = TextTranslate.GetTitleForSid(squad.sid);
        factsText.Text = TextTranslate.Format(
            DevTexts.ModelFacts, squad.preview, squad.sid, squad._soldiers[0].Value, squad.MainSoldier!.GetSkill(StatType.Health));
        Loop("Idle");
    }

    /// <summary>Starts afresh, as no state leads out of every other.</summary>
    private void Loop(string parameter)
    {
        // Without this, the attack routine would go on firing into the next animation.
        StopRoutine(shooting);
        Soldier.SetActive(false);
        Soldier.SetActive(true);
        Soldier.animator?.SetInteger("AnimationVariant", Rng.Cosmetic.Next(3));
        Soldier.animator?.SetBool(parameter, true);
    }

    /// <summary>A stunned soldier is one that has had a loop, and has none now.</summary>
    private void Stun()
    {
        Loop("Idle");
        // The idle loop gets a moment to take hold before it is cleared, as the stun needs a loop
        // to have been on.
        After(Theme.EaseTime, () => Soldier.animator?.SetBool("Idle", false));
    }

    private void Fidget()
    {
        Loop("Idle");
        Soldier.animator?.SetTrigger("AlternativeIdle");
    }

    private void Die()
    {
        Loop("Idle");
        Soldier.animator?.SetBool("Idle", false);
        Soldier.animator?.SetTrigger("Death");
        Soldier.secondaryAnimator?.SetTrigger("Death");
    }

    /// <summary>
    /// A model with a secondary animator stays idle in its main one while the second fires. A model
    /// without one plays the Attack loop, and the same animator takes the repeated shots.
    /// </summary>
    private void Attack()
    {
        Loop(Soldier.secondaryAnimator is null ? "Attack" : "Idle");
        shooting = StartRoutine(KeepShooting(Soldier.secondaryAnimator ?? Soldier.animator));

        static IEnumerator<Wait> KeepShooting(Animator? weapon)
        {
            // Fires at once and then every 1.2 seconds, with no end of its own: the next call of
            // Loop stops it through the shooting field.
            while (true)
            {
                weapon?.SetTrigger("AttackRepeat");
                yield return Wait.Seconds(ShotInterval);
            }
        }
    }
}
