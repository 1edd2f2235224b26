using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.UI.Framework.Home;
using GaleFront.Platform.Web;

namespace GaleFront.Dev.Monkey;

/// <summary>Spells of random play, each on a line of its own speed. After each the monkey must find its way home, or it is stuck.</summary>
internal sealed class MonkeyRun(TestGame game, Diary diary, Random random)
{
    private const int ShortestSpell = 500, LongestSpell = 4000;
    private const int FramesToReact = 20;

    /// <summary>The longest battle, with its search, its loading and its result.</summary>
    private const int FramesToGetHome = 8 * 60 * 60;

    private const int FramesToStartABattle = 60 * 60;

    private static readonly float[] Latencies = [0.02f, 0.02f, 0.1f, 0.6f];

    private readonly Paws paws = new(game, diary, random);
    private readonly Patron patron = new(game, diary, random);

    private bool IsHome => ManagerUtility.MenuLoaded && ManagerUtility.WindowManager.currentOpenedWindow is WindowBattle && game.CanTap(BattleFlow.FightButton);

    public void Play(int frames)
    {
        while (Clock.Frame < frames)
        {
            Http.Latency = random.GetItems(Latencies, 1)[0];
            patron.Visit();
            if (random.Next(4) == 0 && !Reach("the fight button starts no battle", () => BattleCore.Current is not null, FramesToStartABattle, AskForBattle))
                return;

            PlayUntil(Math.Min(frames, Clock.Frame + random.Next(ShortestSpell, LongestSpell)));
            if (!Reach("neither taps nor the back key lead home", () => IsHome, FramesToGetHome, TryAWayOut))
                return;
        }
    }

    private void PlayUntil(int lastFrame)
    {
        while (Clock.Frame < lastFrame)
        {
            paws.MakeMove();
            if (random.Next(80) == 0)
                patron.DecideBattle();

            // A third of the moves come before the screen has answered the last.
            game.Step(random.Next(3) == 0 ? random.Next(3) : random.Next(2 * FramesToReact));
        }
    }

    private bool Reach(string symptom, Func<bool> arrived, int patience, Action move)
    {
        var movesBefore = diary.LastMoves();
        for (var lastFrame = Clock.Frame + patience; !arrived(); game.Step(FramesToReact))
        {
            if (Clock.Frame > lastFrame)
            {
                diary.NoteStuck(symptom, movesBefore);
                return false;
            }

            move();
        }

        return true;
    }

    private void AskForBattle()
    {
        if (game.CanTap(BattleFlow.MoveOutButton))
            paws.Tap(game.Find(BattleFlow.MoveOutButton));
        else if (IsHome)
            paws.Tap(game.Find(BattleFlow.FightButton));
        else if (ManagerUtility.MenuLoaded && ManagerUtility.WindowManager.currentOpenedWindow is not WindowWait)
            TryAWayOut();
    }

    private void TryAWayOut()
    {
        if (random.Next(3) == 0)
            paws.Back();
        else if (paws.PickWidget() is { } widget)
            paws.Tap(widget);
    }
}
