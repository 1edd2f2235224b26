using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Hand;

// A card is played by a tap on it and a tap on the field, or by dragging it there.
public partial class PlayerHand
{
    private SelectCardPointerType currentPointer;

    /// <summary>The selected widget.</summary>
    public ICard? SelectCardPrototype { get; private set; }

    /// <summary>The cell that <see cref="PointerInMap"/> last found under the pointer, or -1.</summary>
    public int posForMove { get; private set; } = -1;

    private static IPathfinder Pathfinder => Core.Pathfinder;

    /// <summary>Selects the card, or deselects it when it is the selected one.</summary>
    public override void SelectCard(ICard card)
    {
        if (IsDrag || BattleCards.Find(card.Sid) is not { } data || (player.IsUnitsInMapFull && data.UseUnitsLimit)
            || BattleCards.PlayedAs(data) is not { } played)
        {
            return;
        }

        Core.DeselectUnit();
        var wasSelected = SelectCardPrototype == card;
        DeselectCard();
        if (wasSelected)
        {
            return;
        }

        IsCardSelected = true;
        (SelectCardPrototype, SelectedCardData, SelectedCardType, SelectCardSid) = (card, played, played._cardType, played.sid);
        SelectedCardPathfinderType = (played as DataSquad)?.PathfinderType ?? PathfinderUnitType.AllCells;
        if (SelectedCardType == CardType.Support)
        {
            Core.Units.TogglePossiblePointsForOrders(true);
        }

        energyBar.ShowEnergyCost(EnergyTimer.MAXENERGY, Energy, card.NeedEnergy);
        card.IsSelected = true;
        base.SelectCard(card);
        BattleEvents.Event(new CardSelectEventData(SelectCardSid));
    }

    public override void DeselectCard()
    {
        if (SelectCardPrototype != null)
        {
            base.DeselectCard();
            Core.Units.ReleaseCard();
            EndCardSelect();
        }
    }

    public void EndCardSelect()
    {
        // Dropped on the map, the card's share of the energy bar is left to fade.
        var keepsPreview = IsDrag && energyBar.IsSpending && currentPointer == SelectCardPointerType.None && PointerInMap();
        SelectCardPrototype?.IsSelected = false;
        if (SelectedCardType == CardType.Support)
        {
            Core.Units.TogglePossiblePointsForOrders(false);
        }

        (SelectCardPrototype, IsCardSelected, SelectedCardType, SelectCardSid, IsDrag) = (null, false, CardType.NotDefined, -1, false);
        if (!keepsPreview)
        {
            energyBar.CancelSpendEnergyEffect();
        }

        (currentPointer, posForMove) = (SelectCardPointerType.None, -1);
    }

    /// <summary>The selected card has left the panel.</summary>
    public void DraggingCard()
    {
        if (IsCardSelected)
        {
            IsDrag = true;
            Core.Units.DragOutCard();
        }
    }

    public void StopDraggingCard()
    {
        IsDrag = false;
        Core.Units.ReleaseCard();
    }

    public void SetPointerOnPanelType(SelectCardPointerType type)
    {
        if (!IsDrag || Enum.IsDefined(type))
        {
            currentPointer = IsDrag ? type : SelectCardPointerType.None;
        }
    }

    public void PointerExit() => currentPointer = SelectCardPointerType.None;

    public bool PointerInMap()
    {
        if (!Physics.Raycast(GameCamera.Required.cam.ScreenPointToRay(Input.PointerPosition), out var hit))
        {
            return false;
        }

        posForMove = Pathfinder.GlobalToMapPosition(hit.Point);
        return Pathfinder.IsCorrectZone(posForMove, PathfinderUnitType.AllCells);
    }

    /// <summary>The cell on which a card that is dropped over this one is played.</summary>
    public virtual int DropCell(int cell) => cell;

    /// <summary>Whether the selected card is played when it is dropped on the cell.</summary>
    public bool CanPlayOn(int cell) => AcceptsCard(cell) && (SelectedCardData is not DataSquad squad || HasRoomFor(squad, cell));

    /// <summary>Whether one aims the selected card at such a squad. A squad's card is aimed at any enemy, and refused on some.</summary>
    public bool IsMeantFor(IUnit squad) => SelectedCardData is DataSupport support
        ? support.IsForOwnSide == (squad.Info.Fraction == Fraction) && support.DamageFactor.GetValueOrDefault(squad.Info.UnitClass) > 0f
        : squad.Info.Fraction != Fraction;

    /// <summary>Plays a dragged card on the cell under its aim marker.</summary>
    public virtual void DeployDraggedCard(RayHit hit)
    {
        if (SelectCardPrototype is not { } card)
        {
            return;
        }

        GameCamera.Required.IsDisable = false;
        if (!IsDrag)
        {
            return;
        }

        if (GameCamera.Required.CastTarget(Core.CanvasBattle.CardAimPoint, out var aim, isForCard: true)
            && DropCell(Pathfinder.GlobalToMapPosition(aim.Point)) is var cell && AcceptsCard(cell))
        {
            CardUse(card, cell);
        }

        EndCardSelect();
        Core.Units.ReleaseCard();
    }

    /// <summary>Plays the selected card on a tapped cell. A cell that does not take it leaves the card selected.</summary>
    public virtual void DeploySelectedCard(RayHit hit)
    {
        if (SelectCardPrototype is not { } card)
        {
            return;
        }

        GameCamera.Required.IsDisable = false;
        var cell = Pathfinder.GlobalToMapPosition(hit.Point);
        if (!MayTap(cell) || !AcceptsCard(cell))
        {
            return;
        }

        if (SelectedCardData is DataSquad squad && Pathfinder.GetUnitInPosition(cell, squad.CellOccupation) is { } unit
            && unit.Info.Fraction == Fraction)
        {
            EndCardSelect();
            Core.SelectUnit(unit);
        }
        else if (!GameCamera.Required.IsPointerOverUI())
        {
            CardUse(card, cell);
            EndCardSelect();
        }
    }

    /// <summary>Pays for the card and plays it. Its widget lets itself be selected only while it is affordable.</summary>
    /// <param name="finalCell">-1 stands for the side's start cell.</param>
    public void CardUse(ICard card, int finalCell)
    {
        if (BattleCards.PlayedAs(BattleCards.Find(card.Sid)) is DataSquad squad)
        {
            if (card.TypeCard == CardType.Hero)
            {
                SoundUtils.PlaySfx(SoundNames.SkillUse);
            }

            if (!HasRoomFor(squad, finalCell))
            {
                return;
            }
        }

        energyBar.SpendEnergy();
        Energy -= card.NeedEnergy;
        CheckCardsEnergy();
        RemoveCardFromHand(card);
        CardUse(Fraction, card.Sid, player.StartPosition, finalCell == -1 ? player.StartPosition : finalCell);
    }

    protected virtual bool MayTap(int cell) => true;

    private static bool CanHurt(DataSquad squad, IUnit enemy) => squad.MainSoldier?.DamageFactor.GetValueOrDefault(enemy.Info.UnitClass) > 0f;

    private bool HoldsEnemy(int cell) => Pathfinder.IsPositionEnemy(cell, Fraction, PathfinderUnitType.Infantry);

    /// <summary>A squad goes for an enemy wherever he stands, but not for one that it can't hurt.</summary>
    private bool AcceptsCard(int cell) => HoldsEnemy(cell)
        ? SelectedCardData is not DataSquad squad || CanHurt(squad, Pathfinder.GetUnitInPosition(cell, CellOccupationType.NotDefined)!)
        : Pathfinder.IsCorrectZone(cell, SelectedCardPathfinderType);

    /// <summary>A squad that lands needs its place to be free; any other only sets off for the cell.</summary>
    private bool HasRoomFor(DataSquad squad, int cell) => squad.GetStatValue(StatType.Landing, 1) <= 0f
        || (!HoldsEnemy(cell) && Pathfinder.GetUnitInPosition(cell, squad.CellOccupation) == null);
}
