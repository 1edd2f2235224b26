/*
 * Plays a test game at random until its frames are spent. Play first goes through the tutorial,
 * where a scripted newcomer finishes the step that a random spell leaves, and then repeats a
 * cycle: get home, let Begin choose a starting point, and act at random in PlayUntil. Goals such
 * as home or a battle go through Reach, which repeats a move until a condition holds, or notes a
 * stuck state and returns false; that false ends the cycle. For duels a second MonkeyRun lives in
 * the statics of the rival's game and is reached through the rival's Do and Ask.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Data;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Platform.Web;

namespace GaleFront.Dev.Monkey;

/// <summary>
/// Spells of random play, each on a line of its own speed. After each the monkey must find its way home, or it is stuck; in the
/// tutorial, a newcomer must be able to finish the step that it leaves.
/// </summary>
internal sealed class MonkeyRun
{
    private const int ShortestSpell = 500, LongestSpell = 4000;
    private const int FramesToReact = 20;
    private const float SecondsToSettle = 2;
    private const int DoorsInASpell = 3;
    private const int LongestOutage = 900;

    /// <summary>The longest battle, with its search, its loading and its result.</summary>
    private const int FramesToGetHome = 8 * 60 * 60;

    private const int FramesToStartABattle = 60 * 60;

    /// <summary>
    /// 0.02 stands twice, so an even draw gives it half of the time, and 0.1 and 0.6 a quarter
    /// each.
    /// </summary>
    private static readonly float[] Latencies = [0.02f, 0.02f, 0.1f, 0.6f];

    /// <summary>In the statics of the rival's game: the monkey that plays it.</summary>
    private static MonkeyRun? sparringPartner;

    private readonly TestGame game;
    private readonly Diary diary;
    /// <summary>
    /// Shared with the paws and the patron, so one draw added or moved in any of them changes the
    /// moves that follow for the same seed.
    /// </summary>
    private readonly Random random;
    private readonly Paws paws;
    private readonly Patron patron;
    private readonly Auditor auditor;

    /// <summary>Its server would keep a rival in the tutorial too.</summary>
    private readonly bool startsInTutorial = !ManagerUtility.User.IsTutorialFinished;

    private Rival? rival;
    private string? strangersCode;

    public MonkeyRun(TestGame game, Diary diary, Random random)
    {
        (this.game, this.diary, this.random) = (game, diary, random);
        paws = new Paws(game, diary, random);
        patron = new Patron(game, diary, random);
        auditor = new Auditor(game, diary);
    }

    private static bool IsPastTheBots => ManagerUtility.User.UserInfoData.statistic.global.battle.wins >= DataUtility.Options.botFightsAfterTutorial;

    private static bool IsSearching => ManagerUtility.WindowManager.currentOpenedWindow is WindowWait;

    /// <summary>
    /// The open window alone is not enough: until the fight button can be tapped, the monkey has
    /// not arrived.
    /// </summary>
    private bool IsHome => ManagerUtility.MenuLoaded && ManagerUtility.WindowManager.currentOpenedWindow is WindowBattle && game.CanTap(BattleFlow.FightButton);

    public void Play(int frames)
    {
        while (Clock.Frame < frames && !ManagerUtility.User.IsTutorialFinished)
        {
            ChangeLine();
            PlayUntil(Math.Min(frames, Clock.Frame + random.Next(ShortestSpell)));
            game.WaitUntil("the replies", () => !WindowManager.IsBlockEnabled);
            // Replaces what random typing left in a field, so that the newcomer does not start
            // from it. Without a field on screen it does nothing.
            paws.Retype("Bonzo");
            new Newcomer(game).PlayPast((TutorialStep)Math.Min(Newcomer.Step, (int)TutorialStep.GuideToRatingMode));
        }

        // The order of these tests matters. GetHome comes before the frame check, so the last
        // spell too must end at home, and Begin, which changes the account, runs only while frames
        // are left.
        while (ManagerUtility.User.IsTutorialFinished && GetHome() && Clock.Frame < frames && Begin())
        {
            PlayUntil(Math.Min(frames, Clock.Frame + random.Next(ShortestSpell, LongestSpell)));
        }

        if (rival is not null)
        {
            // The question is answered inside the rival's game, where sparringPartner is set, and
            // only the two counts come back to this diary.
            diary.Add(rival.Ask(static _ => (sparringPartner!.diary.Errors, sparringPartner.diary.StuckStates)));
        }
    }

    /// <summary>A spell begins at home, in a window that is hard to come by, in a battle, or in a duel with a second monkey.</summary>
    private bool Begin()
    {
        auditor.Check();
        game.ForgetLog();
        ChangeLine();
        patron.Visit();
        // Of ten draws, two start a battle, one a duel, two try back doors and one enters a code;
        // the other four stay at home. A 2 whose guard fails falls to the last arm and stays at
        // home too.
        return random.Next(10) switch
        {
            0 or 1 => StartBattle(),
            2 when IsPastTheBots && !startsInTutorial => LetRivalSearch() && StartBattle(),
            3 or 4 => TryBackDoors(),
            5 => EnterAnothersCode(),
            _ => true,
        };
    }

    private void ChangeLine() => Http.Latency = game.Line.Delay = random.GetItems(Latencies, 1)[0];

    private bool TryBackDoors()
    {
        // Each door is opened from a settled home. These spells are not cut to the frames of Play,
        // so a run may end somewhat beyond them.
        for (var door = 0; door < DoorsInASpell; door++)
        {
            if (!SettleAtHome())
            {
                return false;
            }

            BackDoors.OpenAny(random);
            diary.Note("it was opened by a back door");
            PlayUntil(Clock.Frame + ShortestSpell);
        }

        return true;
    }

    /// <summary>No amount of typing would hit on a transfer code.</summary>
    private bool EnterAnothersCode()
    {
        if (!SettleAtHome())
        {
            return false;
        }

        var code = strangersCode ??= game.AddPlayerWithCode().Code;
        game.OpenSettings("AccountButton");
        game.Pass(SecondsToSettle);
        // Without the button the spell simply goes on from here; only a failure to get home
        // returns false.
        if (game.CanTap("CodeButton"))
        {
            game.TapThrough("CodeButton");
            diary.Note("another player's code is entered");
            paws.Retype(code);
            if (game.CanTap("TakeButton"))
            {
                game.TapThrough("TakeButton");
            }
        }

        return true;
    }

    /// <summary>Gets home and stays there, past the windows that the last reply may yet open.</summary>
    private bool SettleAtHome()
    {
        while (GetHome())
        {
            game.Pass(SecondsToSettle);
            if (IsHome)
            {
                return true;
            }
        }

        return false;
    }

    private bool LetRivalSearch()
    {
        if (rival is null)
        {
            rival = game.Invite();
            // The second monkey is made once and kept for later duels. Its seed is drawn from this
            // run's random, so its moves depend on the same seed.
            rival.Do(random.Next(), static (other, seed) => sparringPartner = new MonkeyRun(other, new Diary(other, trace: false), new Random(seed)));
        }

        // With the same bundles, any two decks can meet.
        var player = game.StoredPlayer();
        // Copied before each duel, because this player's wins and rating may have changed since
        // the last one.
        game.Server.Accounts.Edit(rival.PlayerId(), account => (account.Player.Lifetime.Wins, account.Rating) = (player.Lifetime.Wins, player.Lifetime.Rating));
        diary.Note("a rival looks for a duel");
        return rival.Ask(static _ => sparringPartner!.Search());
    }

    private bool Search()
    {
        if (!GetHome())
        {
            return false;
        }

        ManagerUtility.User.GetUserState();
        game.Pass(1);
        // The waiting window counts as success, not a battle, because the other player asks for a
        // battle only after this has returned.
        return Reach("the fight button starts no search", () => IsSearching, FramesToStartABattle, AskForBattle);
    }

    private bool StartBattle() => Reach("the fight button starts no battle", () => BattleCore.Current is not null, FramesToStartABattle, AskForBattle);

    private bool GetHome() => Reach("neither taps nor the back key lead home", () => IsHome, FramesToGetHome, TryAWayOut);

    private void PlayUntil(int lastFrame)
    {
        while (Clock.Frame < lastFrame)
        {
            // Rolled before each move: an outage comes once in 400, and a decided battle once in
            // 80 of the rest.
            if (random.Next(400) == 0)
            {
                PlayThroughOutage();
            }
            else if (random.Next(80) == 0)
            {
                patron.DecideBattle();
            }

            MoveAndPause();
            auditor.Check();
        }
    }

    private void PlayThroughOutage()
    {
        diary.Note("the server goes away");
        game.StopServer();
        // The length is 0 to 899 frames. At 0 the server stops and starts without a move between,
        // and a long outage may outlast the spell.
        for (var end = Clock.Frame + random.Next(LongestOutage); Clock.Frame < end;)
        {
            MoveAndPause();
        }

        diary.Note("the server is back");
        game.StartServer();
    }

    /// <summary>
    /// The pause is 0 to 2 frames in one case of three, and 0 to 39 otherwise.
    /// </summary>
    private void MoveAndPause()
    {
        paws.MakeMove();

        // A third of the moves come before the screen has answered the last.
        game.Step(random.Next(3) == 0 ? random.Next(3) : random.Next(2 * FramesToReact));
    }

    /// <summary>
    /// Tests for arrival before each move, so nothing is touched if the goal is already met. With a
    /// patience of 3600 from frame 1000, it gives up at the first test after frame 4600.
    /// </summary>
    private bool Reach(string symptom, Func<bool> arrived, int patience, Action move)
    {
        // Taken before the first try, so that the note shows what led into the trap and not the
        // attempts to leave it.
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

    /// <summary>
    /// Leaves a running search alone, and waits while no window is open; any other window is first
    /// got out of the way.
    /// </summary>
    private void AskForBattle()
    {
        if (game.CanTap(BattleFlow.MoveOutButton))
        {
            paws.Tap(game.Find(BattleFlow.MoveOutButton));
        }
        else if (IsHome)
        {
            paws.Tap(game.Find(BattleFlow.FightButton));
        }
        else if (!IsSearching && ManagerUtility.WindowManager.currentOpenedWindow is not null)
        {
            TryAWayOut();
        }
    }

    private void TryAWayOut()
    {
        if (random.Next(3) == 0)
        {
            paws.Back();
        }
        else if (paws.PickWidget() is { } widget)
        {
            paws.Tap(widget);
        }
    }
}
