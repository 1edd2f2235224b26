/*
 * Turns random draws into pointer, keyboard and window input for a test game, and notes the moves
 * in the diary. MakeMove either types into a field on screen or draws from a weighted table of
 * moves. The pointer moves get their target from Aim, which prefers a widget from PickWidget and
 * falls back on a squad or a random point. PickWidget counts its choices by node path, so over
 * time the monkey drifts towards what it has touched least.
 */
using GaleFront.Engine.Controls;
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Units;

namespace GaleFront.Dev.Monkey;

/// <summary>The monkey's moves: all that a player can do with a mouse, a keyboard and the window's frame, in no sensible order.</summary>
internal sealed class Paws
{
    private const int LongestNote = 40;

    private static readonly (int Width, int Height)[] WindowSizes = [(1920, 1080), (1280, 720), (1024, 768), (2560, 1080), (640, 360), (700, 900)];

    /// <summary>
    /// Backspace stands twice, so it is drawn two times in ten.
    /// </summary>
    private static readonly Key[] EditingKeys = [Key.Enter, Key.Backspace, Key.Backspace, Key.Delete, Key.Left, Key.Right, Key.Home, Key.End, Key.Copy, Key.Paste];

    /// <summary>What it types: the likely, the nasty and the far too long.</summary>
    private static readonly string[] Phrases =
    [
        "Bonzo", "Капитан Ёж", "monkey@example.org", "GF-", "12345678", " ", "<color=red>Bold</b>", "{0} {1} %s", "'; DROP TABLE players; --",
        "\"a\\b\" & c=d+e", "🐒💥", "猿\u202Eא", "two\nlines\tand a tab", string.Concat(Enumerable.Repeat("All work and no play. ", 60)),
    ];

    private readonly TestGame game;
    private readonly Diary diary;
    private readonly Random random;
    private readonly (int Weight, Action Move)[] moves;
    private readonly Dictionary<string, int> timesTouched = [];

    public Paws(TestGame game, Diary diary, Random random)
    {
        (this.game, this.diary, this.random) = (game, diary, random);
        // The weights are relative and add up to 102, so a plain tap is about half of the draws.
        moves = [(50, Tap), (6, TapTwice), (5, Hold), (22, Drag), (3, DragWithBack), (5, Wheel), (7, Back), (1, LookAway), (1, Resize), (2, Type)];
    }

    public void MakeMove()
    {
        // With a field to tap, three moves in ten go straight to typing into it, far more than the
        // weight of 2 that Type has in the table.
        if (Chance(0.3f) && Inputs() is [_, ..] inputs)
        {
            Tap(Pick(inputs, _ => 1).RectNode);
            Type();
        }
        else
        {
            Pick(moves, move => move.Weight).Move();
        }
    }

    /// <summary>Puts a text in place of whatever it has left in the field on screen, if there is one.</summary>
    public void Retype(string text)
    {
        if (Inputs() is [var input, ..])
        {
            // The tap has to come first, because RubOut looks for the focused field.
            Tap(input.RectNode);
            RubOut();
            game.Type(text);
        }
    }

    public void Back()
    {
        diary.Note("back key");
        game.PressBack();
    }

    /// <summary>A widget that takes the pointer now. The less often its like has been touched, the likelier it is.</summary>
    public RectNode? PickWidget()
    {
        // Distinct is needed because one node may carry several such components. The weight is 1
        // for an untouched path, 1/2 after three touches and 1/3 after eight.
        var widgets = game.Visible<Component>()
            .Where(component => component is { Enabled: true } and (IPointerClickHandler or IPointerDownHandler or IDragHandler))
            .Select(component => component.Node).OfType<RectNode>().Distinct()
            .Select(node => (Node: node, Weight: 1 / Math.Sqrt(1 + timesTouched.GetValueOrDefault(node.Path))))
            .ToList();
        // Only the widget drawn is tested for a tap. One that fails is removed and another drawn,
        // until the list is empty and the result is null.
        while (widgets.Count > 0)
        {
            var widget = Pick(widgets, candidate => candidate.Weight);
            if (game.CanTap(widget.Node))
            {
                timesTouched[widget.Node.Path] = timesTouched.GetValueOrDefault(widget.Node.Path) + 1;
                return widget.Node;
            }

            widgets.Remove(widget);
        }

        return null;
    }

    public void Tap(RectNode widget)
    {
        diary.Note($"tap {widget.Path}");
        game.Tap(widget);
    }

    private void Tap() => game.Tap(Aim("tap"));

    private void TapTwice()
    {
        // The point is taken once, so the second tap lands on the same spot 0 to 7 frames later,
        // whatever is there by then.
        var point = Aim("tap twice");
        game.Tap(point);
        game.Step(random.Next(8));
        game.Tap(point);
    }

    private void Hold() => game.Hold(Aim("hold"), random.Range(0.2f, 1.5f));

    private void Drag()
    {
        game.Press(Aim("drag"));
        // A drag has at least one leg, and after each there are three chances in ten of another.
        do
        {
            game.MoveTo(Aim("  to", widgetChance: 0.2f), random.Next(1, 20));
        }
        while (Chance(0.3f));
        game.Release();
    }

    private void DragWithBack()
    {
        game.Press(Aim("drag"));
        game.MoveTo(Aim("  to", widgetChance: 0.2f), random.Next(1, 8));
        // The back key comes while the pointer is still down, in the middle of the drag.
        Back();
        game.MoveTo(Aim("  to", widgetChance: 0.2f), random.Next(1, 8));
        game.Release();
    }

    private void Wheel() => game.Wheel(Aim("wheel over", widgetChance: 0.3f), random.Next(-6, 7));

    private void Type()
    {
        if (Chance(0.5f))
        {
            RubOut();
        }

        var phrase = Pick(Phrases, _ => 1);
        // Only the note is cut to 40 characters; the phrase is typed whole.
        diary.Note($"type \"{phrase[..Math.Min(phrase.Length, LongestNote)]}\"");
        game.Type(phrase);
        while (Chance(0.4f))
        {
            var key = Pick(EditingKeys, _ => 1);
            diary.Note($"key {key}");
            game.PressKey(key);
        }
    }

    private void RubOut()
    {
        diary.Note("rub the text out");
        // Backspace removes what is before the caret, so the caret goes to the end first. Without
        // a focused field the length is null, the comparison is false and nothing is rubbed out.
        game.PressKey(Key.End);
        for (var left = game.Visible<TextInput>().Find(input => input.IsFocused)?.Text.Length; left > 0; left--)
        {
            game.PressKey(Key.Backspace);
        }
    }

    private void LookAway()
    {
        diary.Note("switch to another program and back");
        App.SetFocus(false);
        game.Step(random.Next(30));
        App.SetFocus(true);
    }

    private void Resize()
    {
        var (width, height) = Pick(WindowSizes, _ => 1);
        diary.Note($"resize to {width}x{height}");
        Screen.Resize(width, height);
    }

    /// <summary>Mostly a live widget; otherwise a squad, or any point at all.</summary>
    private Vector2 Aim(string verb, float widgetChance = 0.8f)
    {
        // A battle lowers the chance of a widget from 0.8 to 0.48, or from 0.2 to 0.12, which
        // leaves more moves for the field. Half of those go to a squad, if there is one.
        var fighting = BattleCore.Current is { isBattleStart: true, isBattleEnd: false };
        if (Chance(fighting ? widgetChance * 0.6f : widgetChance) && PickWidget() is { } widget)
        {
            diary.Note($"{verb} {widget.Path}");
            return widget.WorldRect.Center;
        }

        var point = fighting && Chance(0.5f) && Squads() is [_, ..] squads
            ? Pick(squads, _ => 1)
            : new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
        diary.Note($"{verb} {Maths.RoundToInt(point.X)},{Maths.RoundToInt(point.Y)}");
        return point;
    }

    private List<TextInput> Inputs() => game.Visible<TextInput>().FindAll(input => game.CanTap(input.Node));

    private List<Vector2> Squads() =>
        [.. game.Visible<UnitSquad>().Select(squad => GameCamera.Required.cam.WorldToScreenPoint(squad.Node.Position).XY())];

    private bool Chance(float share) => random.NextSingle() < share;

    /// <summary>
    /// Takes weights off a random share of their sum until it falls below zero. With the table of
    /// moves, a draw of 52 leaves 2 after Tap and -4 after TapTwice, which is chosen. The last item
    /// covers rounding, and the list must not be empty.
    /// </summary>
    private T Pick<T>(IReadOnlyList<T> items, Func<T, double> weight)
    {
        var left = random.NextDouble() * items.Sum(weight);
        return items.FirstOrDefault(item => (left -= weight(item)) < 0, items[^1]);
    }
}
