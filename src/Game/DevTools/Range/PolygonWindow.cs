/*
 * Translates button presses into calls to PolygonControl and keeps the visible parts in step with
 * its events. Opening the window resets the panels and, the first time, fills the card strip.
 * Choosing an action closes the menus and then sets the mode in PolygonControl, whose event comes
 * back to SelectedAction. Edits come back from the card editor through UpdateCards. The control
 * must exist before the window is created, as WhenCreated subscribes to it.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.DevTools.Range;

/// <summary>The test range's controls: the actions, the strip of all cards and the card editor.</summary>
public sealed partial class PolygonWindow : Window
{
    private readonly List<PolygonCardItem> cardItems = [];
    private bool initialized;
    private PolygonCardItem? interactedCard;

    private static PolygonControl Control => PolygonControl.Instance;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        CancelResetMap();
        changeCardHolder.SetActive(false);
        ShowActions(false);
        InitializeCards();
    }

    /// <summary>
    /// Opening or closing the menu also cancels the current action and closes the strip. Methods
    /// that start an action therefore call this first; the other way round, it would undo the mode
    /// they had just set.
    /// </summary>
    public void ShowActions(bool show)
    {
        CancelAction();
        ShowUnitsCardsHolder(false);
        actionsHolder.SetActive(show);
    }

    public void ShowUnitsCardsHolder(bool show)
    {
        unitsCardsHolder.SetActive(show);
        // The lock follows the strip, so closing the strip without this method would leave the
        // camera locked.
        Control.SetCameraLock(show);
        InteractedCard(null);
    }

    public void StartRemoveUnit()
    {
        ShowActions(false);
        Control.StartRemoveUnit();
    }

    public void CancelAction()
    {
        Control.CancelAction();
        // PolygonControl.CancelAction raises no event, so the display is brought up to date here.
        SelectedAction(ActionType.NotDefined);
    }

    public void ChangeFraction() => Control.ChangeCurrentFraction();

    public void SetPause() => Control.SetPause();

    public void AskResetMap() => resetHolder.SetActive(true);

    public void ConfirmResetMap()
    {
        Control.ResetMap();
        CancelResetMap();
    }

    public void CancelResetMap() => resetHolder.SetActive(false);

    /// <summary>Only one card shows its buttons at a time.</summary>
    public void InteractedCard(PolygonCardItem? card)
    {
        if (card != interactedCard)
        {
            interactedCard?.HideButtons();
            interactedCard = card;
        }
    }

    public void StartChangeUnit(PolygonCardItem card)
    {
        // The camera stays off until the editor's CancelChanges turns it on again.
        GameCamera.Required.IsDisable = true;
        changeCardHolder.Init(card.sid);
        changeCardHolder.SetActive(true);
        InteractedCard(null);
    }

    public void StartDeployUnit(PolygonCardItem card)
    {
        ShowActions(false);
        Control.StartDeployUnit(card);
    }

    public void SelectedAction(ActionType action)
    {
        cancelActionButton.SetActive(action != ActionType.NotDefined);
        cancelActionButton.Caption.Text = action == ActionType.RemoveUnit ? "STOP REMOVE" : "STOP DEPLOY";
        currentSelectedCard.SetActive(action == ActionType.DeployUnit);
        // After a cancel there is no selected card, and the hidden item keeps the content of the
        // last one.
        if (Control.selectedCard is { } card)
        {
            currentSelectedCard.Init(card.sid, this);
        }
    }

    public void FractionChanged(FractionType side) => currentFractionImage.Color = ManagerUtility.Sprite.GetFractionColor(side);

    public void GamePause(bool pause) => pauseButton.Caption.Text = pause ? "l>" : "ll";

    public void UpdateCards(int sid)
    {
        foreach (var item in cardItems.Append(currentSelectedCard).Where(item => item.sid == sid))
        {
            item.Init(sid, this);
        }
    }

    protected override void WhenCreated()
    {
        changeCardHolder.OnChangesMade += UpdateCards;
        Control.OnActionSelected += SelectedAction;
        Control.OnFractionChanged += FractionChanged;
        Control.OnPause += GamePause;
        ManagerUtility.EventManager.Battle.OnBattleEnd += CloseWindow;
    }

    private void InitializeCards()
    {
        if (initialized)
        {
            return;
        }

        initialized = true;
        // PlayedAs may give null, which OfType drops. A hero is listed as its skill, so a sid in
        // the strip can differ from that of the stored card it came from. PolygonData has put its
        // own copy in place of the shared storage, so that copy is read here.
        foreach (var card in DataUtility.Storage._allCards.Where(card => card.isVisible).Select(BattleCards.PlayedAs).OfType<DataCard>())
        {
            var item = PolygonCardItem.Build().Named($"Card{card.sid}").Spawn(cardsHolder);
            item.Init(card.sid, this);
            cardItems.Add(item);
        }
    }
}
