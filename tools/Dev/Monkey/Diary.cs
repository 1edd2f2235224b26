using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.DevTools.Range;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Dev.Monkey;

/// <summary>What the monkey did and met. Each kind of error is told once, with the moves that led to it, and the run goes on.</summary>
internal sealed class Diary : IDisposable
{
    private const int MovesToTell = 12;

    /// <summary>What the game rightly says of a request that got no reply. The monkey takes its server away on purpose.</summary>
    private const string LostRequest = "Can't convert to JsonDataERROR";

    /// <summary>The shell, a developer scene's window, and one that starts a battle in place of showing itself.</summary>
    private static readonly Type[] NeverOpened = [typeof(MainWindow), typeof(PolygonWindow), typeof(WindowBattlePreparation)];

    private readonly TestGame game;
    private readonly bool trace;
    private readonly Queue<string> lastMoves = [];
    private readonly HashSet<string> told = [];
    private readonly SortedDictionary<string, int> windows =
        new(WindowTable.Rows.Where(row => !NeverOpened.Contains(row.Class)).ToDictionary(row => row.Class.Name, _ => 0), StringComparer.Ordinal);
    private readonly ReplyTally replies = new();
    private int moves;
    private int audits;
    private int battles;
    private int duels;

    public Diary(TestGame game, bool trace)
    {
        (this.game, this.trace) = (game, trace);
        game.Tolerate("");
        Log.Written += Read;
        TWDebug.ErrorDropped += NoteError;
        Window.OnOpenWindow += NoteWindow;
        ManagerUtility.EventManager.OnBattleCoreInit += () => (battles, duels) = (battles + 1, duels + (BattleCore.Instance.IsOnline ? 1 : 0));
    }

    public int Errors { get; private set; }

    public int StuckStates { get; private set; }

    /// <summary>The times that the game and the server disagreed on the player.</summary>
    public int Mismatches { get; private set; }

    public bool IsFruitless => replies.IsFruitless;

    public static string Place => $"{Scenes.Active.Name}/{ManagerUtility.WindowManager.currentOpenedWindow?.GetType().Name}";

    public void Note(string move)
    {
        var line = $"frame {Clock.Frame} in {Place}: {move}";
        if (trace)
        {
            Console.Error.WriteLine(line);
        }

        lock (lastMoves)
        {
            moves++;
            lastMoves.Enqueue(line);
            if (lastMoves.Count > MovesToTell)
            {
                lastMoves.Dequeue();
            }
        }
    }

    public void NoteStuck(string symptom, string movesBefore)
    {
        StuckStates++;
        Console.Error.WriteLine($"stuck: {symptom} in {Place}. The pointer meets {UiPointer.Raycast(Screen.Size / 2)?.Path ?? "nothing"} in the middle.");
        Console.Error.WriteLine($"  the screen says {string.Join(" | ", game.Texts())}\n{movesBefore}{game.Situation()}");
    }

    public void NoteAudit(List<string> differences)
    {
        audits++;
        lock (lastMoves)
        {
            // A difference stays until the next state reply, and is one fault however often it is seen.
            if (differences.FindAll(told.Add) is [_, ..] news)
            {
                Mismatches++;
                Console.Error.WriteLine($"mismatch in frame {Clock.Frame}: {string.Join("; ", news)}\n{LastMoves()}");
            }
        }
    }

    /// <summary>Counts in what another player's monkey has met.</summary>
    public void Add((int Errors, int StuckStates) others) => (Errors, StuckStates) = (Errors + others.Errors, StuckStates + others.StuckStates);

    public string LastMoves()
    {
        lock (lastMoves)
        {
            return string.Concat(lastMoves.Select(move => $"  after {move}\n"));
        }
    }

    public void Print()
    {
        Report.Figure("monkey.frames", Clock.Frame);
        Report.Figure("monkey.moves", moves);
        Report.Figure("monkey.errors", Errors);
        Report.Figure("monkey.stuck", StuckStates);
        Report.Figure("monkey.audits", audits);
        Report.Figure("monkey.mismatches", Mismatches);
        Report.Figure("monkey.battles", battles);
        Report.Figure("monkey.duels", duels);
        replies.Print();
        Report.Figure("monkey.windows", windows.Values.Count(openings => openings > 0));
        Report.Figure("monkey.windows_not_reached", windows.Values.Count(openings => openings == 0));
        foreach (var (name, openings) in windows.OrderBy(window => window.Value == 0))
        {
            Report.Figure($"monkey.window.{name}", openings);
        }
    }

    public void Dispose()
    {
        Log.Written -= Read;
        TWDebug.ErrorDropped -= NoteError;
        Window.OnOpenWindow -= NoteWindow;
    }

    private void NoteWindow(Window window) => windows[window.GetType().Name] = windows.GetValueOrDefault(window.GetType().Name) + 1;

    private void Read(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
        {
            NoteError(message);
        }
        else
        {
            replies.Read(message);
        }
    }

    private void NoteError(string message)
    {
        if (message.Contains(LostRequest, StringComparison.Ordinal) || !ErrorWatch.IsFault(message))
        {
            return;
        }

        // The server's faults come from its own threads.
        lock (lastMoves)
        {
            Errors++;
            if (told.Add(message))
            {
                Console.Error.WriteLine($"error in frame {Clock.Frame}: {Log.StripMarkup(message)}\n{LastMoves()}");
            }
        }
    }
}
