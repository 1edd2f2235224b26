/*
 * Tries out tools for tutorial scripts: attack restrictions, camera callbacks, unmodified gun
 * values, blinking class icons, the long press, developer keys and forced steps. Where no regular
 * step uses a tool, the nested Drill is put into the sequence as a small battle script, and the
 * test watches it through its public properties. The remaining tests start at a regular step and
 * call the TutorialManager, the overlay or a window directly.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Battles;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.Tutorial.Steps;
using GaleFront.Game.UI.Home;

namespace GaleFront.Game.Tests.Tutorial;

/// <summary>What the tutorial offers to a script, and today's scripts do not use.</summary>
public sealed class SpareToolsTests
{
    private static TutorialManager Manager => ManagerUtility.TutorialManager!;

    private static TutorialMessage Overlay => TestTutorial.Overlay;

    [Fact]
    public Task A_script_can_name_who_may_be_attacked_and_hears_when_the_camera_has_arrived() => TestGame.Run(TestTutorial.Options, game =>
    {
        // Created here and not inside the factory, so the test can read what this very script has
        // set up.
        var drill = new Drill();
        Scenes.Persistent.Add(new TutorialManager { CreateStep = name => name == TutorialStepsClass.FirstBattleStep ? drill : new TemplateStep() });
        game.WaitForMenu();
        Manager.StartTutorialBattle();
        var battle = game.WaitForBattle();
        // The script creates both enemies before it gives control, so once the blocker is gone
        // Quarry and Spared can be used.
        game.WaitUntil("the script", () => !Overlay.BlockEnable);
        var own = battle.CreateUnit(battle.PlayerFraction, Sid.Tank, 117, 117, 1)!;

        foreach (var enemy in new[] { drill.Spared, drill.Quarry })
        {
            // The same drag is tried on both enemies; the order against the spared one must leave
            // no trace in Attacked.
            game.Drag(battle.PointOf(own.Move.CurrentCell), battle.PointOf(enemy.Unit.Move.CurrentCell));
            game.Step(2);
        }

        Assert.Equal([drill.Quarry.Unit], drill.Attacked);

        var arrivals = 0;
        // Without force the camera stays as it is and the callback runs inside the call. With
        // force it runs once the camera has arrived, which is why the count is still 1 right after
        // the second call.
        drill.Focus(force: false, () => arrivals++);
        Assert.Equal((1, false), (arrivals, GameCamera.Required.isZoomed));
        drill.Focus(force: true, () => arrivals++);
        Assert.Equal(1, arrivals);
        game.WaitUntil("the camera", () => arrivals == 2);
        Assert.True(GameCamera.Required.isZoomed);
    });

    [Fact]
    public Task Without_the_overrides_only_the_players_gun_is_bettered_and_the_class_icons_can_blink() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.Map_Tutorial_5);
        // Switched off before the training is entered, so that the battle is built with the
        // ordinary values.
        Manager.TutorialData.overrideTutorialValue = false;
        var battle = game.EnterTraining();
        Assert.Equal(15000, battle.GetPlayer(battle.EnemyFraction)!.Base!.Health.CurrentHealth);

        var (ours, theirs) = (GunOf(battle.PlayerFraction), GunOf(battle.EnemyFraction));
        // The player's gun hits 1.3 times as hard and reloads in a third of the time.
        Assert.Equal(1.3f, ours.Damage / theirs.Damage, 0.01f);
        Assert.Equal(3, theirs.Reload / ours.Reload, 0.01f);

        game.WaitUntil("a full hand", () => battle.PlayerHand!.CardsInHand.Count == BaseHand.MAXCARDINHAND);
        // The panel starts inactive, so a plain search would miss it.
        var panel = battle.PlayerHand!.GetInChildren<TutorialCardEffectivenessPanel>(includeInactive: true)!;
        Assert.False(panel.Node.ActiveSelf);
        panel.SetActive(true);
        panel.BotUsedCard(new TutorialEnemyUsedCardEventData(Sid.Buggy));
        game.Pass(0.2f);
        // This query is deferred, so each assertion below looks at the icons afresh. No game time
        // passes between them, so both see the same state.
        var blinking = panel.GetAllInChildren<TutorialCardEffectivenessHolder>().Select(holder => holder.effectivenessImages.Any(icon => icon.Node.LocalScale.X > 1));
        // A card blinks when its damage factor against the class of the buggy is above 1. A card
        // without factors compares as false, and so must not blink.
        Assert.Equal(battle.PlayerHand.CardsInHand.Select(sid => BattleCards.DamageFactors(BattleCards.Find(sid))?.GetValueOrDefault(UnitClassType.Vechicles) > 1), blinking);
        // Guards against a hand in which nothing blinks, where the comparison above would prove
        // little.
        Assert.Contains(true, blinking);

        (float Damage, float Reload) GunOf(FractionType side)
        {
            battle.Spots.spots[0].ChangeSpotFraction(side);
            // The gun follows its spots with a delay, so its stats are read after it has changed
            // sides.
            game.WaitUntil("the gun to change hands", () => battle.Spots.BigGun!.Info.Fraction == side);
            var stats = battle.Spots.BigGun!.Stats;
            return (stats.GetStatValue(StatType.Damage), stats.GetStatValue(StatType.ReloadTime));
        }
    });

    [Fact]
    public Task The_hand_holds_a_long_press_and_the_developers_keys_open_and_lift_the_blocker() => TestGame.Run(TestTutorial.Options, game =>
    {
        TestTutorial.Idle();
        game.StartAt(TutorialStep.WaitToReloadMenuStep);
        Overlay.HandPointer.ShowPointerLongPress(Vector2.Zero, pressTime: 2);
        var glove = Overlay.HandPointer.Node.GetInChildren<TweenRotation>()!;
        game.Pass(1);
        Assert.Equal(1, glove.Factor);
        game.Pass(1.5f);
        // Still pressed 2.5 seconds after the start: with a hold of 2 seconds, that leaves at
        // least half a second for the way down.
        Assert.Equal(1, glove.Factor);
        game.WaitUntil("the hand to let go", () => glove.Factor < 0.5f, seconds: 1);
        game.WaitUntil("the next press", () => glove.Factor == 1, seconds: 1);

        game.PressKey(Key.Space);
        Assert.NotNull(Overlay.Blocker.Zone);
        game.PressKey(Key.Q);
        Assert.False(Overlay.BlockEnable);
    });

    [Theory]
    [InlineData(TutorialStep.Map_Tutorial_2)]
    [InlineData(TutorialStep.UserRenameStep)]
    [InlineData(TutorialStep.GuideToRatingMode)]
    public Task A_forced_step_asks_for_its_stock_and_is_refused(TutorialStep step) => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(step);
        var before = game.NumbersOnServer();

        // The step is set locally without a report to the server, yet beginning it still asks for
        // the stock it needs.
        Manager.SetTutorialStep((int)step, sendRequest: false, forceSet: true);

        // Without waiting for the request, the numbers would match simply because nothing had been
        // asked yet. The extra second gives the answer time to arrive.
        game.WaitForLog("changeUserStock");
        game.Pass(1);
        Assert.Equal(before, game.NumbersOnServer());
        // The refusal does not stop the step, which has begun all the same.
        Assert.Equal(((int)step, true), (Manager.CurrentTutorialStep, Manager.CurrentStep!.HasBegun));
    });

    [Fact]
    public Task The_preparation_window_ends_the_tutorial_too_and_keeps_to_the_rating_mode() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.GuideToRatingMode);
        game.WaitUntil("the hand on the fight button", () => Overlay.HandPointer.Target is not null);

        // Opened from code in place of a tap on the button under the hand, so the window itself
        // must finish the tutorial.
        var window = ManagerUtility.WindowManager.OpenWindow<WindowBattlePreparation>()!;

        Assert.Equal((false, true), (window.canSwitchBattleModes, ManagerUtility.User.IsTutorialFinished));
        game.WaitForBattle();
        Assert.True(game.StoredPlayer().Tutorial.IsFinished);
    });

    /// <summary>
    /// A script with one enemy that may be attacked and one that may not. Its enemies are null
    /// until the script has run, so a test must wait for that first.
    /// </summary>
    private sealed class Drill : TutorialBattleStepBase
    {
        public ScriptedUnit Quarry { get; private set; } = null!;

        public ScriptedUnit Spared { get; private set; } = null!;

        public List<IUnit> Attacked { get; } = [];

        /// <summary>
        /// Both guns deal 1 damage and have a long reload, which keeps them from deciding the fight
        /// between the units.
        /// </summary>
        protected override BattlePlan Plan { get; } = new()
        {
            CardsPool = [infantrySid, stormtrooperSid, tankSid, rocketmanSid, buggySid],
            PlayerGun = new(Damage: 1, ReloadTime: 60000),
            EnemyGun = new(Damage: 1, ReloadTime: 60000),
            Won = AnalyticsTutorialStep.EnemyBaseDestroyed1,
        };

        public void Focus(bool force, Action finished)
        {
            // Stored before the camera is told to move, since an unforced focus reports back at
            // once.
            OnCameraFocusFinished = finished;
            FocusCameraOnPoint(Quarry.Position, force);
        }

        protected override IEnumerator<Wait>[] Script() => [NameTheQuarry()];

        private IEnumerator<Wait> NameTheQuarry()
        {
            Quarry = CreateEnemy(infantrySid, 143);
            Spared = CreateEnemy(infantrySid, 121);
            // Restrictions go by unit id, so the enemies have to exist first. The rule and the
            // listener are both set before control is given, so no early order can escape them.
            SetAttackRestrictions([Quarry.Id]);
            OnAttackOrder = Attacked.Add;
            GiveControl();
            // Makes the method an iterator although it has nothing to wait for; its body runs when
            // the script is first advanced.
            yield break;
        }
    }
}
