using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Hud.Timers;

namespace GaleFront.Harness;

/// <summary>Plays a battle as a player does: with the pointer, on the cards and on the field.</summary>
public static class BattleGestures
{
    /// <summary>Long enough for a dragged card to catch up with the pointer.</summary>
    private const float SettleTime = 0.4f;

    /// <summary>Takes a loaded battle to where the hand holds these cards and full energy, with the bot switched off.</summary>
    public static BattleCore Deal(this TestGame game, BattleCore battle, params int[] cards)
    {
        var hand = battle.PlayerHand!;
        hand.SetInitialCardsDraw([.. cards]);
        game.WaitUntil("the countdown", () => battle.isBattleStart);
        battle.Ai?.SetAIActivity(false);
        hand.SetEnergy(EnergyTimer.MAXENERGY);
        game.WaitUntil("the start hand", () => hand.Cards.Count(card => card.mayBeUsable) == hand.startCardCount);
        return battle;
    }

    public static CardItemForBattle Card(this BattleCore battle, int sid) => battle.PlayerHand!.Cards.First(card => card.Sid == sid);

    /// <summary>Where the middle of a cell is on the screen.</summary>
    public static Vector2 PointOf(this BattleCore battle, int cell) =>
        GameCamera.Required.cam.WorldToScreenPoint(battle.Pathfinder.MapToGlobalPosition(cell)).XY();

    /// <summary>Drags a card onto the cell and keeps holding it. A finger goes by the card's marker, as it is drawn.</summary>
    public static void AimCard(this TestGame game, CardItemForBattle card, int cell) => game.AimCard(card, BattleCore.Instance.PointOf(cell));

    public static void DragCard(this TestGame game, CardItemForBattle card, int cell) => game.DragCard(card, BattleCore.Instance.PointOf(cell));

    /// <summary>Drops a card on what is seen at a point of the screen.</summary>
    public static void DragCard(this TestGame game, CardItemForBattle card, Vector2 target)
    {
        game.AimCard(card, target);
        game.Release();
    }

    private static void AimCard(this TestGame game, CardItemForBattle card, Vector2 target)
    {
        game.Press(game.PointOf(card.Node));
        game.MoveTo(target);
        game.Pass(SettleTime);
        if (game.UsesFinger)
        {
            game.MoveTo(Input.PointerPosition + target - card.AimMarker.Position.XY());
            game.Pass(SettleTime);
        }
    }
}
