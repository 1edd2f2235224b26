using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.UI.Home.Results;

namespace GaleFront.Harness;

/// <summary>Takes a <see cref="TestGame"/> from the home screen to a battle and back, by the player's own buttons.</summary>
public static class BattleFlow
{
    public const string FightButton = "WindowBattle/FightButton";
    public const string MoveOutButton = "FinishLoadingButton";
    public const string ReturnButton = "WindowBattleEnd/ReturnButton";

    /// <summary>Returns when the home screen takes taps, after reading and closing the <see cref="Interruptions"/> before it.</summary>
    /// <returns>The names of those windows, as they came.</returns>
    public static List<string> WaitForHome(this TestGame game) =>
        game.DismissUntil("the home screen", () => ManagerUtility.MenuLoaded && game.CanTap(FightButton));

    /// <summary>It is from the moment that a new league's bundles are fetched, until the player has moved out to it.</summary>
    public static bool IsFightLocked(this TestGame game) => !game.Find(FightButton).Require<Button>().Interactable;

    /// <summary>Presses the fight button, and returns when the versus screen has come up.</summary>
    public static void PressFight(this TestGame game)
    {
        game.WaitForHome();
        if (game.IsFightLocked())
        {
            game.WaitUntil("the next league's bundles", () => game.CanTap(MoveOutButton));
            game.Tap(MoveOutButton);
            game.WaitUntil("the menu to be left", () => !ManagerUtility.MenuLoaded);
            game.WaitForHome();
        }

        game.Tap(FightButton);
        game.WaitForScene(LoadedSceneType.Prebattle);
    }

    /// <summary>Returns when the countdown is over and the versus screen has gone.</summary>
    public static BattleCore WaitForBattle(this TestGame game)
    {
        game.WaitUntil("the battle to begin", () => BattleCore.Current is { isBattleStart: true } && Scenes.Get(SceneNames.PreBattle) is null);
        return BattleCore.Instance;
    }

    public static BattleCore Fight(this TestGame game)
    {
        game.PressFight();
        return game.WaitForBattle();
    }

    /// <summary>Every other second drags a card that can be paid for to about the middle of the field, until the time or the battle is over.</summary>
    public static void PlayAnyCards(this TestGame game, float seconds)
    {
        var battle = BattleCore.Instance;
        for (var end = Clock.Time + seconds; Clock.Time < end && !battle.isBattleEnd; game.Pass(2))
        {
            if (battle.PlayerHand!.Cards.Where(card => card.mayBeUsable && game.CanTap(card.Node)).ToList() is [_, ..] cards)
            {
                game.Drag(game.PointOf(Rng.Pick(cards).Node), Screen.Size * (new Vector2(0.5f, 0.55f) + Rng.InsideUnitCircle / 6));
            }
        }
    }

    /// <summary>Decides the running battle against the bot, and returns as the result window opens.</summary>
    public static WindowBattleEnd DecideBattle(this TestGame game, bool won)
    {
        var battle = BattleCore.Instance;
        battle.EndBattle(won ? battle.PlayerFraction : battle.EnemyFraction, false);
        return game.WaitForResult();
    }

    public static WindowBattleEnd WaitForResult(this TestGame game)
    {
        game.WaitUntil("the result window", ManagerUtility.WindowManager.IsWindowOpen<WindowBattleEnd>);
        return WindowBattleEnd.Instance!;
    }

    /// <summary>Leaves the result window, and returns when the menu has loaded.</summary>
    public static void ReturnToMenu(this TestGame game)
    {
        game.WaitUntil("the return button", () => WindowBattleEnd.Instance is { canClose: true });
        game.Tap(ReturnButton);
        game.WaitForMenu();
    }

    /// <summary>From the home screen through a won battle to the menu again.</summary>
    public static void WinBattle(this TestGame game)
    {
        game.Fight();
        game.DecideBattle(won: true);
        game.ReturnToMenu();
    }
}
