/*
 * Plays one training battle from the menu to its end and numbers its pictures in the order in
 * which they are taken. Two paths lead to a picture: the player calls ShootPrompt at each prompt,
 * and the frame event calls ShootNewHint during the battle. Subclasses name the battle and use the
 * two hooks to stage what ordinary play would miss. After the battle hook returns, the player
 * finishes whatever is left.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Core;
using GaleFront.Game.Tutorial.Battles;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A training battle played by pointer, with a picture of each message, each showing of the hand and each hint.</summary>
internal abstract class TrainingChapter(int number) : Chapter
{
    /// <summary>Seconds until a hint has faded in, or the hand is on its way.</summary>
    private const float SettleTime = 0.75f;

    private readonly HashSet<string> seenHints = [];
    private readonly HashSet<ScreenTarget> seenHands = [];
    /// <summary>
    /// Shared by prompts, hints and subclasses, so that the file names sort in the order of play.
    /// </summary>
    private int pictures;
    /// <summary>
    /// Seconds for which a hint without a picture has been showing, counted in frames.
    /// </summary>
    private float hintAge;

    protected TestGame Game { get; private set; } = null!;

    protected TrainingPlayer Player { get; private set; } = null!;

    protected static BattleCore Battle => BattleCore.Instance;

    protected static TutorialMessage Overlay => TestTutorial.Overlay;

    protected override void Play()
    {
        using var game = Game = TestGame.Start(TestTutorial.Options with { Language = Plan.Language });
        Player = new TrainingPlayer(game) { OnPrompt = ShootPrompt };
        game.StartAt(TrainingFlow.StepOf(number));
        InTheMenu();
        game.EnterTraining();
        // Subscribed only once the battle is entered, so hints are watched there and not in the
        // menu.
        Frames.Stepped += ShootNewHint;
        InTheBattle();
        Player.PlayToTheEnd();
        Frames.Stepped -= ShootNewHint;
    }

    protected virtual void InTheMenu()
    {
    }

    /// <summary>Brings about the prompts that a player who does as he is told would not see.</summary>
    protected virtual void InTheBattle()
    {
    }

    protected void ShootNext(string name) => Shot($"{++pictures:00}-{name}");

    protected void BatterTheBase()
    {
        var building = Battle.GetPlayer(Battle.PlayerFraction)!.Base!;
        // Leaves about a tenth of the health: 1000 loses 900. Multiplying before dividing keeps
        // whole numbers from rounding the fraction to zero.
        StagedBattle.Hurt(building, building.Health.CurrentHealth * 9 / 10);
        Game.WaitUntil("the news of the repair", () => Overlay.AwaitsReading);
    }

    private void ShootPrompt()
    {
        // A message gets a picture each time, a hand only the first time it points at a given
        // target. The test for a message comes first, so messages add nothing to the set.
        if (!Overlay.AwaitsReading && !seenHands.Add(Overlay.HandPointer.Target!))
        {
            return;
        }

        Game.Pass(SettleTime / 2);
        ShootNext(Overlay.AwaitsReading ? "message" : "hand");
        // Checked only when both a box and a focus target exist. The exception stops the chapter,
        // since the player could not see what he is told to look at.
        if (Overlay is { CurrentBox: { } box, FocusManager.Target: { } focus } && box.Bounds.Contains(focus.Point))
        {
            throw new InvalidOperationException("The message covers what it points at.");
        }
    }

    private void ShootNewHint()
    {
        var key = Overlay.WorldHintManager.ShownKey;
        // The age stays at zero while no hint shows or the one showing has its picture. With
        // frames of 0.1 s, a new hint is taken on the eighth, at 0.8 s.
        hintAge = key is null || seenHints.Contains(key) ? 0 : hintAge + Frames.Length;
        if (hintAge > SettleTime && seenHints.Add(key!))
        {
            ShootNext("hint");
        }
    }

    internal sealed class FirstTrainingChapter() : TrainingChapter(1)
    {
        protected override void InTheBattle()
        {
            // Stops at the point where cell 120 is marked, since the base must be damaged in
            // mid-battle for the repair message to appear.
            Player.PlayUntil("the tank's turn", () => Overlay.HexPointManager.MarkedCell == 120);
            BatterTheBase();
        }
    }

    internal sealed class SecondTrainingChapter() : TrainingChapter(2)
    {
        protected override void InTheMenu()
        {
            // Where the upgrade of the step before leaves the player.
            MainWindow.Instance!.OpenCardsWindow();
            MainWindow.Instance.OpenUpgradeCardWindow(Sid.Riflemen, inHand: true);
            foreach (var button in new[] { "back-button", "front-button" })
            {
                Game.Pass(1.5f);
                ShootNext(button);
                // Tapping where the hand points moves on to the next button, so the picture has to
                // be taken first.
                Game.Tap(Overlay.HandPointer.Target!.Point);
            }

            Game.Pass(1.5f);
            ShootNext("fight-button");
        }

        protected override void InTheBattle()
        {
            Player.PlayUntil("the suppressors' turn", () => Overlay.HexPointManager.MarkedCell == 188);
            BatterTheBase();
            // The mark disappears once the move is made. Only then can the wait below be sure of a
            // hand that belongs to what follows.
            Player.PlayUntil("the suppressors", () => Overlay.HexPointManager.MarkedCell is null);
            Game.WaitUntil("the way to the other spot", () => Overlay.HandPointer.Target is not null);
        }
    }

    /// <summary>
    /// Needs no staging: the prompts and hints of ordinary play are enough.
    /// </summary>
    internal sealed class ThirdTrainingChapter() : TrainingChapter(3);

    internal sealed class FourthTrainingChapter() : TrainingChapter(4)
    {
        protected override void InTheBattle()
        {
            Player.PlayUntil("the guard's selection", () => Overlay.HexPointManager.MarkedCell == 142);
            Game.WaitUntil("the hand on the crate", () => Overlay.HandPointer.Target is not null);
        }
    }

    internal sealed class FifthTrainingChapter() : TrainingChapter(5)
    {
        private const int Reserve = 140;

        protected override void InTheMenu()
        {
            Game.Pass(1.5f);
            ShootNext("fight-button");
        }

        protected override void InTheBattle()
        {
            // Making no move until the hand appears brings out a prompt that a quick player would
            // miss.
            Game.WaitUntil("the hand to lose patience", () => Overlay.HandPointer.Target is not null);
            ((TutorialBattleStepBase)ManagerUtility.TutorialManager!.CurrentStep!).StartShowingCardsNames();
            Player.MakeAMove();
            Game.Pass(2);
            ShootNext("card-name");
            ShowSpotHints();

            // Fills the map up to the unit limit, so that the hand holds a card barred by that
            // limit for the tap below.
            while (!Battle.GetPlayer(Battle.PlayerFraction)!.IsUnitsInMapFull)
            {
                Battle.CreateUnit(Battle.PlayerFraction, Sid.Tank, Reserve, Reserve, 1);
            }

            Game.Tap(Battle.PlayerHand!.Cards.First(card => card is { CardUseLimit: true, mayBeUsable: true }));
            // Longer than SettleTime, which gives ShootNewHint time to take the hint that the tap
            // raises.
            Game.Pass(2);
        }

        private void ShowSpotHints()
        {
            // Every entry changes the owner that its spot had before, and the order covers loss,
            // release and capture. No picture is taken here: the 1.5 s after each change let
            // ShootNewHint catch a hint not yet seen.
            var (upper, lower) = (Battle.Spots.spots[0], Battle.Spots.spots[1]);
            (Spot Spot, FractionType Side)[] changes =
                [(upper, Battle.EnemyFraction), (upper, FractionType.Default), (upper, Battle.PlayerFraction), (lower, Battle.EnemyFraction), (upper, FractionType.Default)];
            foreach (var (spot, side) in changes)
            {
                spot.ChangeSpotFraction(side);
                Game.Pass(1.5f);
            }
        }
    }
}
