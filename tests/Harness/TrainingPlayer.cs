using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Core;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Harness;

/// <summary>
/// Plays a training battle by pointer, and knows nothing of its script: it reads each message, does what the hand shows, and fights like
/// a <see cref="CarefulPlayer"/> when it is left alone.
/// </summary>
/// <param name="whims">Makes it dawdle, tap and drag in the wrong places, and press the back key. Without it, it does as it is told.</param>
public sealed class TrainingPlayer(TestGame game, Random? whims = null)
{
    private const float SecondsToLook = 0.7f;
    private const float SecondsToThink = 2;

    /// <summary>Past the hero's reload, and far into the enemy's shelling.</summary>
    private const float LongestDawdle = 60;

    /// <summary>In seconds of the player's time, for a whole battle.</summary>
    private const float Patience = 1200;

    /// <summary>Called with a message up or the hand on its target, before the player acts on it.</summary>
    public Action? OnPrompt { get; set; }

    private static TutorialMessage Overlay => TestTutorial.Overlay;

    private static bool IsRunning => BattleCore.Current is { isBattleStart: true, isBattleEnd: false };

    /// <summary>A battle that loses the server as it loads deals no hand, and soon leaves for the menu by itself.</summary>
    private static bool IsHandless => IsRunning && BattleCore.Instance.PlayerHand is null;

    public void PlayToTheEnd()
    {
        var battle = game.WaitForBattle();
        PlayUntil("the battle to end", () => battle.isBattleEnd);
    }

    /// <summary>The condition is asked between two moves.</summary>
    public void PlayUntil(string what, Func<bool> condition)
    {
        var deadline = Clock.RealTime + Patience;
        while (!condition())
        {
            if (Clock.RealTime > deadline || !IsRunning)
            {
                throw new TimeoutException($"Played in vain, waiting for {what}. {game.Situation()}");
            }

            MakeAMove();
        }
    }

    /// <summary>Takes one look at the running battle, acts on it, and lets a moment pass.</summary>
    public void MakeAMove()
    {
        if (!IsHandless && whims?.Next(3) == 0)
        {
            Stray(whims);
        }

        if (IsRunning && !IsHandless)
        {
            Act();
        }

        game.Pass(SecondsToLook);
    }

    private static Vector2 Anywhere(Random whims) => new Vector2(whims.NextSingle(), whims.NextSingle()) * Screen.Size;

    private void Act()
    {
        if (Overlay.Question.IsOpen || ManagerUtility.WindowManager.currentOpenedWindow is not null)
        {
            game.PressBack();
        }
        else if (Overlay.AwaitsReading)
        {
            game.ReadMessage(OnPrompt);
        }
        else if (Overlay.HandPointer.Target is not null)
        {
            FollowTheHand();
        }
        else if (!Overlay.BlockEnable && Overlay.HexPointManager.MarkedCell is null)
        {
            new CarefulPlayer(game).MakeAMove();
            game.Pass(SecondsToThink);
        }
    }

    private void FollowTheHand()
    {
        game.Pass(SecondsToLook);
        if (!IsRunning || Overlay is not { AwaitsReading: false, HandPointer: { Target: { } from, DragTarget: var to } })
        {
            return;
        }

        OnPrompt?.Invoke();
        if (to is null)
        {
            game.Tap(from.Point);
        }
        else if (UiPointer.Raycast(from.Point)?.GetInParents<CardItemForBattle>() is { } card && Overlay.HexPointManager.MarkedCell is { } cell)
        {
            game.DragCard(card, cell);
        }
    }

    private void Stray(Random whims)
    {
        var card = BattleCore.Instance.PlayerHand!.HeroCardItem.RectNode.WorldRect.Center;
        switch (whims.Next(8))
        {
            case 0: game.Pass(LongestDawdle * MathF.Pow(whims.NextSingle(), 3)); break;
            case 1: game.PressBack(); break;
            case 2: game.Drag(Anywhere(whims), Anywhere(whims)); break;
            case 3: game.Drag(card with { X = Anywhere(whims).X }, Anywhere(whims)); break;
            case 4: game.Drag(card, Anywhere(whims)); break;
            case 5: game.Drag(Overlay.HandPointer.Target?.Point ?? card, Anywhere(whims)); break;
            case 6: game.Tap(AnySquad(whims)); break;
            default: game.Tap(Anywhere(whims)); break;
        }

        // Whatever that has opened is closed again before a stray tap can land in it.
        while (IsRunning && (Overlay.Question.IsOpen || ManagerUtility.WindowManager.currentOpenedWindow is not null))
        {
            game.Pass(SecondsToLook);
            game.PressBack();
        }
    }

    private static Vector2 AnySquad(Random whims)
    {
        var battle = BattleCore.Instance;
        var units = battle.Units.GetUnits(withBase: false);
        return units.Count == 0 ? Anywhere(whims) : battle.PointOf(units[whims.Next(units.Count)].Move.CurrentOccupiePosition);
    }
}
