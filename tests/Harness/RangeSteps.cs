using GaleFront.Game.Battle.Core;

namespace GaleFront.Harness;

/// <summary>Works the developer's scenes by pointer.</summary>
public static class RangeSteps
{
    /// <summary>Long enough for a panel to ease in, and for a chosen card to become placeable.</summary>
    private const float SettleTime = 0.4f;

    public static void TapCell(this TestGame game, int cell) => game.Tap(BattleCore.Instance.PointOf(cell));

    /// <summary>Taps one of the range's actions, opening their menu if need be.</summary>
    public static void TapRangeAction(this TestGame game, string button)
    {
        if (!game.IsShown("ActionsHolder"))
        {
            game.TapAndSettle("ActionsButton");
        }

        game.TapAndSettle(button);
    }

    public static void EditRangeCard(this TestGame game, int sid) => game.TapRangeCard(sid, "ChangeButton");

    public static void PlaceRangeCard(this TestGame game, int sid, params int[] cells)
    {
        game.TapRangeCard(sid, "DeployButton");
        Array.ForEach(cells, game.TapCell);
    }

    /// <summary>Types into a row of the card editor, which is named after its stat.</summary>
    public static void TypeStat(this TestGame game, string row, string text)
    {
        game.Tap($"{row}/InputField");
        game.Type(text);
        game.PressKey(Key.Enter);
    }

    public static void TypeTestLevel(this TestGame game, string text)
    {
        game.Tap("LevelButton");
        game.PressKey(Key.Backspace);
        game.PressKey(Key.Backspace);
        game.Type(text);
        game.Tap("ConfirmLevelButton");
    }

    public static void TapAndSettle(this TestGame game, string widget)
    {
        game.Tap(widget);
        game.Pass(SettleTime);
    }

    private static void TapRangeCard(this TestGame game, int sid, string button)
    {
        if (!game.IsShown("UnitsCardsHolder"))
        {
            game.TapRangeAction("CardsButton");
        }

        if (!game.CanTap($"Card{sid}"))
        {
            game.ScrollTo($"Card{sid}");
        }

        game.Tap($"Card{sid}");
        game.TapAndSettle($"Card{sid}/{button}");
    }
}
