using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Data;
using GaleFront.Server.Players;

namespace GaleFront.Harness;

/// <summary>Takes a <see cref="TestGame"/> and its <see cref="Rival"/> into an online battle, by their fight buttons.</summary>
public static class TestDuels
{
    /// <summary>Brings in a second player, and puts both past their fights against the bot.</summary>
    public static Rival InviteVeteran(this TestGame game)
    {
        var rival = game.Invite();
        game.ArrangeBoth(rival, account => account.Player.Lifetime.Wins = DataUtility.Options.botFightsAfterTutorial);
        return rival;
    }

    public static string PlayerId(this Rival rival) => rival.Ask(TestAccounts.PlayerId);

    /// <summary>Edits both accounts on the server, and has both games fetch them.</summary>
    public static void ArrangeBoth(this TestGame game, Rival rival, Action<Account> edit)
    {
        game.ChangeAccount(edit, tellGame: false);
        game.Server.Accounts.Edit(rival.PlayerId(), edit);
        game.Refresh();
        rival.Do(static other => other.Refresh());
    }

    /// <summary>Returns when the search can be cancelled.</summary>
    public static void Search(this TestGame game)
    {
        game.WaitForHome();
        game.Tap(BattleFlow.FightButton);
        game.WaitUntil("the room's confirmation", () => game.Line.Received.Count > 0 && game.Line.Sent.Count > 0);
    }

    /// <summary>Whoever has waited longer plays red. Returns when both have been told of each other.</summary>
    public static void Meet(this TestGame game, Rival rival, FractionType side = FractionType.Red)
    {
        game.WaitForHome();
        rival.Do(static other => other.WaitForHome());
        if (side == FractionType.Red)
        {
            game.Search();
        }

        rival.Do(static other => other.Search());
        if (side != FractionType.Red)
        {
            game.Search();
        }

        game.WaitForScene(LoadedSceneType.Prebattle);
    }

    /// <summary>Returns when the countdown is over for both.</summary>
    public static BattleCore Duel(this TestGame game, Rival rival, FractionType side = FractionType.Red)
    {
        game.Meet(rival, side);
        rival.Do(static other => other.WaitForBattle());
        return game.WaitForBattle();
    }

    /// <summary>From the versus screen to where the hand holds these cards, and has earned the energy for the first of them.</summary>
    public static BattleCore Deal(this TestGame game, params int[] cards)
    {
        game.WaitUntil("the room to start the battle", () => BattleCore.Current?.PlayerHand is not null);
        var battle = BattleCore.Instance;
        battle.PlayerHand!.SetInitialCardsDraw([.. cards]);
        game.WaitUntil("the first card", () => battle.PlayerHand.Cards is [{ mayBeUsable: true }, _, _, _]);
        game.Pass(1);
        return battle;
    }

    /// <summary>The health of every unit that this game shows alive, by id.</summary>
    public static Dictionary<int, int> Survivors(this TestGame game) =>
        BattleCore.Instance.Units.GetUnits(withBase: true).ToDictionary(unit => unit.Info.Id, unit => unit.Health.CurrentHealth);

    private static void Refresh(this TestGame game)
    {
        game.ReloadState();
        game.WaitUntil("the league's bundles", () => ManagerUtility.Bundles.finishedLoading);

        // A new league brings bundles, and the fight button is locked until the menu is built anew with them.
        if (ManagerUtility.Bundles.needToReload)
        {
            ManagerUtility.LevelLoader.GoToMenu();
            game.WaitUntil("the menu to be rebuilt", () => !ManagerUtility.Bundles.needToReload);
        }
    }
}
