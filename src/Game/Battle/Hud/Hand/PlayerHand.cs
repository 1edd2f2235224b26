/*
 * Runs the player's hand during a battle: deals cards, keeps a widget for each, and shows energy,
 * unit limit and hero reload. PreInitUnitsModels comes first, as it alone calls the base Init and
 * prepares the pools; Init then finds the side, sets up the hero, deals the start hand and
 * subscribes to the battle's events. After that OnCardReloaded leads to GiveNextCard, which deals
 * the previewed card and draws another. CardsInHand holds the sids and cardsInHand the widgets,
 * and both must change together, since a played card is removed from the two by one index.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Hud.Panels;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Supports;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>The player's hand and its panel at the bottom of the screen: four cards, the next one, the hero and the energy.</summary>
public partial class PlayerHand : BaseHand
{
    private const int ModelsPerCard = 2;
    private const string MaxEnergyKey = "flash:1565959371968";

    private readonly List<CardItemForBattle> cardsInHand = [];
    private Player player = null!;
    /// <summary>
    /// Stops a second Init from subscribing the handlers again, which would run each of them twice
    /// per event.
    /// </summary>
    private bool isInited;
    private bool giveNewCards = true;
    /// <summary>
    /// Already drawn and shown in the preview, but not yet in the hand.
    /// </summary>
    private int nextCard = NoCard;

    /// <summary>A widget has entered the panel; also raised for the hero's.</summary>
    public event Action<CardItemForBattle>? OnCardAdded;

    /// <summary>
    /// Init turns on this switch and the three below, so a value set before Init is lost.
    /// </summary>
    public bool CardsDragOutEnable { get; set; }

    public bool CardsClickSelectEnable { get; set; }

    public bool CardsClickDeselectEnable { get; set; }

    public bool CardsTipEnabled { get; set; }

    /// <summary>The widgets of <see cref="BaseHand.CardsInHand"/>, in the same order.</summary>
    public IReadOnlyList<CardItemForBattle> Cards => cardsInHand;

    public CardItemForBattle HeroCardItem => heroCardItem;

    public UnitsLimitPanel UnitsLimit => unitsLimitPanel;

    /// <summary>The card that the hero card plays.</summary>
    public int HeroSkill => (BattleCards.Find(HeroCard) as DataSquad)?.skill ?? NoCard;

    /// <summary>
    /// Without a hero, or with one whose data is not a squad, HeroSkill is NoCard and this falls
    /// back to NotDefined.
    /// </summary>
    public CardType HeroSkillType => BattleCards.Find(HeroSkill)?._cardType ?? CardType.NotDefined;

    /// <summary>Chooses the cards and fills the unit pools while the loading screen is still up.</summary>
    public void PreInitUnitsModels()
    {
        // Init doesn't call the base version, so it depends on this method having run.
        base.Init();
        InitCardsPool(cardsPool);
        InitUnitModelsPool(cardsPool);
        cardEffectivenessPanel.Init(this);
    }

    public void InitUnitModelsPool(List<int> cards)
    {
        foreach (var card in cards.Select(BattleCards.Find))
        {
            if (card is { _cardType: CardType.Hero })
            {
                HeroCard = card.sid;
            }

            // Models are pooled by what the card puts on the field, not by the card itself: a
            // support under its own sid, a squad under that of its main soldier. A hero counts as
            // its skill card.
            switch (BattleCards.PlayedAs(card))
            {
                case DataSupport support:
                    PoolController.Instance.PoolPreinit<ISupport>(support.sid, ModelsPerCard);
                    break;
                case DataSquad { MainSoldier: { } soldier }:
                    PoolController.Instance.PoolPreinit<IUnit>(soldier.sid, ModelsPerCard);
                    break;
            }
        }
    }

    public override void Init()
    {
        if (isInited)
        {
            return;
        }

        unitsLimitPanel.Init(UnitsController.MAXUNITFORPLAYER);
        CardsDragOutEnable = CardsClickSelectEnable = CardsClickDeselectEnable = CardsTipEnabled = true;
        // Set before the steps below, because the energy display and the unit limit check both
        // read it.
        player = Core.GetPlayer(Fraction) ?? throw new InvalidOperationException($"The battle has no {Fraction} side.");
        EarnFromBattleStart();
        InitEnergyDisplay();
        InitHeroCard();

        // Subscribed ahead of InitStartHand so that the event can't be missed if it is raised
        // while the hand is dealt.
        OnStartCardInited += NextCardInit;
        InitStartHand();
        OnAddEnergy += CheckCardsEnergy;
        player.OnUnitMapCountChanged += CheckUnitsLimit;
        Core.OnBattleEnd += DeselectCard;
        SetPanelPosition(true);

        // The order of these two matters, as handlers run in the order they were added. A finished
        // drag ends the selection in the first, so the second finds no card and returns. The other
        // way round, the end of a drag would be taken for a tap.
        GameCamera.Required.OnTouchEnd += DeployDraggedCard;
        GameCamera.Required.OnTouchEnd += DeploySelectedCard;
        isInited = true;
    }

    public override List<int> GetPlayerBattleCardsPool() => CurrentDeck;

    /// <summary>Lets a tutorial battle deal its own cards; does nothing after the tutorial.</summary>
    public void OverrideCardsPool(List<int> newCardsPool)
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            // InitHeroCard takes the hero out of the pool during Init, so a pool that is given
            // later keeps its hero card.
            cardsPool = newCardsPool;
            cardEffectivenessPanel.Init(this);
        }
    }

    public void OverrideStartCardCount(int n) => startCardCount = n;

    public override void AddCardToHand(int sid)
    {
        if (sid == NoCard || !Accepts(sid))
        {
            return;
        }

        base.AddCardToHand(sid);
        var card = cardPrefab();
        cardHolder.Add(card.RectNode);
        cardsInHand.Add(card);
        card.Hand = this;
        card.IsSelected = false;
        // The widget starts from the preview's position, so the card seems to come from there.
        // NeedEnergy is read only after this call, once the widget knows its sid.
        card.Init(sid, moveFromDeck: true, nextCardItem.Node.Position);
        card.IsEnergyEnough = Energy >= card.NeedEnergy;
        OnCardAdded?.Invoke(card);
        // Goes over the whole hand, which now includes the new card, so a card dealt while the map
        // is full starts out blocked if it counts towards the limit.
        CheckUnitsLimit();
    }

    public override void RemoveCardFromHand(int sid)
    {
        base.RemoveCardFromHand(sid);
        // Takes the first widget with this sid; when there is none, the panel stays as it is.
        if (cardsInHand.Find(card => card.Sid == sid) is { } widget)
        {
            Discard(widget);
        }
    }

    /// <summary>Takes a played card out of the panel. The hero stays, and reloads.</summary>
    public void RemoveCardFromHand(ICard card)
    {
        if (card.TypeCard == CardType.Hero)
        {
            // The block lasts until OnReloadEnd calls UnblockCard, which WhenCreated has
            // connected.
            HeroSkillReloadProgressBar.ResetReload();
            heroCardItem.BlockCard();
        }
        else if (cardsInHand.FindIndex(widget => widget == card) is >= 0 and var place)
        {
            // By place rather than by sid: a scripted hand may hold a card twice.
            CardsInHand.RemoveAt(place);
            // The index still fits, because Discard is what removes the widget from this list.
            Discard(cardsInHand[place]);
        }
    }

    public void GiveNextCard()
    {
        // Deals the previewed card before drawing its successor. NoCard, or a card that the hand
        // doesn't accept, adds nothing, and the draw goes ahead all the same.
        AddCardToHand(nextCard);
        nextCard = GetCard();
        nextCardItem.Init(nextCard);
    }

    public void ToggleCardGive(bool give)
    {
        giveNewCards = give;
        // Removed first in either case, so turning it on twice still leaves one subscription and
        // one card per reload.
        OnCardReloaded -= GiveNextCard;
        if (give)
        {
            OnCardReloaded += GiveNextCard;
        }
    }

    public override void OnUpdate()
    {
        var isRefilling = giveNewCards && CardsInHand.Count < MAXCARDINHAND;
        if (isRefilling)
        {
            base.OnUpdate();
        }
        else
        {
            // Held at zero while the hand is full or dealing is off, so the wait starts afresh
            // once there is room.
            nextCardTimer = 0f;
        }

        nextCardItem.SetMask(isRefilling ? nextCardTimer : 1f);
    }

    /// <summary>
    /// A card that costs exactly the energy at hand is affordable.
    /// </summary>
    public void CheckCardsEnergy() => ForEachCard(card => card.IsEnergyEnough = Energy >= card.NeedEnergy);

    public void CheckUnitsLimit() => ForEachCard(card => card.UnitsLimitAvialable = !(player.IsUnitsInMapFull && card.CardUseLimit));

    public void HideCardsTips() => ForEachCard(card => card.TryCloseTipWindow());

    public override void EnergyProgress()
    {
        base.EnergyProgress();
        SetProgressBarValue();
    }

    public void SetProgressBarValue()
    {
        // Both are whole numbers, so without the cast the division would drop the fraction. With 3
        // points and half of the next one, this bar shows 3 parts of the maximum and the one below
        // 3.5.
        energyBar.Value = (float)Energy / EnergyTimer.MAXENERGY;
        energyPointProgressBar.Value = (Energy + (float)SmallEnergy / Core.TimerEnergy.EnergyParts) / EnergyTimer.MAXENERGY;
        energyLabel.Text = Energy.Digits();
        unitsLimitPanel.SetCurrentLimit(player.UnitsInMap);
        if (IsCardSelected)
        {
            energyBar.ShowEnergyCost(EnergyTimer.MAXENERGY, Energy, 0);
        }
    }

    public void SetPanelPosition(bool show) => positionTween.Play(show);

    public void HoldHeroCardReload() => HeroSkillReloadProgressBar.Hold();

    public void ForceHeroCardReload() => HeroSkillReloadProgressBar.ForceReload();

    protected override void WhenCreated() => HeroSkillReloadProgressBar.OnReloadEnd += heroCardItem.UnblockCard;

    protected override void WhenEnabled()
    {
        // Written on each enabling, as language changes go unheard while the panel is disabled.
        ShowMaxEnergy();
        Lang.OnLanguageChanged += ShowMaxEnergy;
    }

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= ShowMaxEnergy;

    /// <summary>In milliseconds.</summary>
    public static float ReloadTimeOf(DataCard? skill) => skill switch
    {
        DataSupport support => support.GetSkill(StatType.ReloadTime),
        DataSquad { MainSoldier: { } soldier } => soldier.GetSkill(StatType.ReloadTime),
        _ => ProgressBarHeroCardReload.Never,
    };

    private void ShowMaxEnergy() => maxEnergyText.Text = TextTranslate.Format(MaxEnergyKey, EnergyTimer.MAXENERGY);

    private void ForEachCard(Action<CardItemForBattle> action)
    {
        // A copy, as a closing tip may have its listeners change the hand.
        foreach (var card in (CardItemForBattle[])[.. cardsInHand, heroCardItem])
        {
            action(card);
        }
    }

    private void Discard(CardItemForBattle card)
    {
        // Drops only the widget; both callers see to the sid in CardsInHand.
        cardsInHand.Remove(card);
        card.Remove();
    }

    private void InitEnergyDisplay()
    {
        energyBar.Init(0f, 1f);
        energyBar.Enable = true;
        IncreaseEnergyTween.ResetToBeginning();
        OnAddEnergy += IncreaseEnergyTween.Restart;
        // Fills the bars at once, without waiting for the first EnergyProgress.
        SetProgressBarValue();
    }

    private void InitHeroCard()
    {
        // The hero has a widget of its own, so it leaves the pool and isn't dealt as an ordinary
        // card.
        if (cardsPool.FindIndex(sid => BattleCards.Find(sid) is { _cardType: CardType.Hero }) is >= 0 and var place)
        {
            HeroCard = cardsPool[place];
            cardsPool.RemoveAt(place);
        }

        heroCardItem.Hand = this;
        heroCardItem.IsSelected = false;
        // HeroSkill depends on HeroCard, so this follows the search above. With no skill the
        // reload time is Never.
        HeroSkillReloadProgressBar.Init(ReloadTimeOf(BattleCards.Find(HeroSkill)));
        if (HeroCard > 0)
        {
            heroCardItem.Init(HeroCard, moveFromDeck: false, Vector3.Zero);
        }

        // Tests HeroCard first, because without a hero the widget was not given a card and its
        // cost is not read.
        heroCardItem.IsEnergyEnough = HeroCard > 0 && Energy >= heroCardItem.NeedEnergy;
        // The hero starts blocked and has to reload once before its first use.
        heroCardItem.BlockCard();
        OnCardAdded?.Invoke(heroCardItem);
    }

    private void NextCardInit()
    {
        nextCard = GetCard();
        // If nothing can be drawn, the preview is not set up and refilling is not started.
        if (nextCard != NoCard)
        {
            nextCardItem.Init(nextCard);
            nextCardItem.TogglePosition(true);
            // Passes on the current setting, so dealing that was switched off before the start
            // stays off.
            ToggleCardGive(giveNewCards);
            RefillUntilBattleEnd();
        }
    }
}
