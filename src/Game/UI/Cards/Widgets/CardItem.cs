/*
 * Switches one card widget between its looks: an owned card, a locked card or an empty slot.
 * Initialize looks the sid up in BattleCards and goes on to InitLockedCard or to the long Init,
 * which ends in ShowEmptySlot or ShowOwned; ShowFace does the work that locked and owned cards
 * share. Taps come back through the events, and canBeReplaced, set by ShowGlow, lets them through
 * on a card that is otherwise NonInteractable. The widget must come from Build, since these
 * methods write to nodes that are made there.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>A card as every menu screen shows it: art, cost, level and copies. It reports taps, and leaves the server to its owner.</summary>
public sealed partial class CardItem : ImageItemUI
{
    private bool showsMaxLevelShine = true;
    private bool showsBadge;

    public event Action<CardItem>? OnCardClick;

    public event Action? OnClick;

    public event Action? OnInfoClick;

    public event Action<int>? OnEquipClickSid;

    /// <summary>The place that the owning layout gave the widget.</summary>
    public Vector2 properPosition { get; set; }

    public DataCard? cardData { get; private set; }

    public CardRarity Rarity { get; private set; }

    public CardType TypeCard { get; private set; }

    public int cardLevel { get; private set; }

    public Dictionary<int, int>? upgradePrice { get; private set; }

    /// <summary>The card that is being equipped may take this one's slot.</summary>
    public bool canBeReplaced { get; private set; }

    public bool Aquired { get; private set; }

    /// <summary>The widget is a slot of the deck.</summary>
    public bool InHand { get; set; }

    /// <summary>The slot: 0 for the hero, 1 for the hero's squad, and the grid from 2.</summary>
    public int NumberInHand { get; set; }

    public bool NonInteractable { get; set; }

    public bool IsEmpty => sid == Constants.EMPTY_OBJECT_SID;

    public Node InfoButton => infoButton.Node;

    public Node EquipButton => equipButton.Node;

    public Label LevelText => _levelText;

    public ProgressBarForCardInDeck Progress => progressForCard;

    /// <summary>
    /// The initializer fills the backing field without running the setter, so it does not touch
    /// _labelEnergy, which is still null at that point.
    /// </summary>
    public int NeedEnergy
    {
        get;
        set => _labelEnergy.Text = $"{field = value}";
    } = 1;

    /// <summary>Off, the pointer passes through the card.</summary>
    public bool IsUsable
    {
        // This is the FadeGroup that Build puts on the root, not the one in face, which covers the
        // face alone.
        get => Require<FadeGroup>().TakesPointer;
        set => Require<FadeGroup>().TakesPointer = value;
    }

    public bool IsSelected
    {
        get;
        set => cardHolder.SetActive(field = value);
    }

    /// <summary>Shows any card. The callbacks are added to the events, so an owner that shows another card in the same widget passes none.</summary>
    /// <param name="checkLock">A card that the player does not own gets the locked look.</param>
    public void Initialize(
        int sid,
        bool showViewedNotification = false,
        bool showMaxLevelShine = false,
        bool showRarityGlow = false,
        bool showProgress = false,
        Action<CardItem>? OnCardClick = null,
        Action? OnClick = null,
        bool checkLock = false,
        bool showBack = false)
    {
        this.sid = sid;
        cardData = BattleCards.Find(sid);
        if (cardData is null)
        {
            // By now sid and cardData already hold the failed lookup, while the look and the
            // events stay as they were.
            Log.Info($"Sid {sid} is NOT a card!");
            return;
        }

        // ShowOwned reads this, so it is set before Init.
        showsMaxLevelShine = showMaxLevelShine;
        if (checkLock && !cardData.CardAquired)
        {
            InitLockedCard(sid);
            return;
        }

        Init(sid, InHand, showRarityGlow: false, showViewedNotification, numberInHand: -1, showBack);
        // Must follow Init: ShowOwned fills the bar, and that switches it on whatever showProgress
        // says.
        progressForCard.Enable = showProgress;
        this.OnCardClick += OnCardClick;
        this.OnClick += OnClick;
    }

    /// <summary>Shows a card as the player's own, or an empty slot.</summary>
    /// <param name="numberInHand">A negative one keeps the slot that the widget has.</param>
    public void Init(int sid, bool inHand, bool showRarityGlow, bool showViewedNotification, int numberInHand, bool showBack)
    {
        (this.sid, cardData, InHand) = (sid, BattleCards.Find(sid), inHand);
        if (numberInHand >= 0)
        {
            NumberInHand = numberInHand;
        }

        cardBack.SetActive(showBack);
        glow.SetActive(false);
        CloseAskTab();
        if (IsEmpty)
        {
            ShowEmptySlot();
        }
        else if (cardData is null)
        {
            this.sid = 0;
        }
        else
        {
            ShowOwned(cardData, showViewedNotification);
        }
    }

    /// <summary>
    /// Draws the card from its BattleCards entry without asking for the user's level or stock, so
    /// cardLevel and upgradePrice keep their former values.
    /// </summary>
    public void InitLockedCard(int sid)
    {
        (this.sid, cardData, Aquired) = (sid, BattleCards.Find(sid), false);
        ShowFace(locked: true);
        HideNumbers();
        HideGlow();
        CloseAskTab();
    }

    public void Init()
    {
        cardHolder.SetActive(false);
        IsUsable = false;
    }

    public void Empty(int numberInHand)
    {
        NumberInHand = numberInHand;
        cardHolder.SetActive(false);
    }

    public void OpenCardInfo() =>
        WindowCardInfo.Open(cardData!);

    public void ShowGlow()
    {
        canBeReplaced = true;
        glow.SetActive(true);
        // An empty slot takes the neutral colour, because Rarity still holds that of the last card
        // shown there.
        particlesForGlow.Color = glowMask.Color = IsEmpty ? Theme.Text : Theme.Of(Rarity);
    }

    public void HideGlow()
    {
        canBeReplaced = false;
        glow.SetActive(false);
    }

    /// <summary>Changes the look alone: a card that cannot be replaced is grey.</summary>
    public void SetCanBeReplaced(bool canBeReplaced) => face.Grey = canBeReplaced ? 0 : 1;

    public void PlayReplacementEffect()
    {
        replacementParticles.Play();
        replaceRotationTween.Restart();
        replaceScaleTween.Restart();
    }

    /// <summary>
    /// Sets the link on or off from the present card. Init does not touch it, so call this again
    /// after the card or InHand changes.
    /// </summary>
    public void ShowLink() => heroLinkImg.SetActive(InHand && cardData is DataSquad { general: not Constants.EMPTY_OBJECT_SID });

    public void BlinkCard()
    {
        // The plate is inactive at rest, and WhenEnabled has the tween switch it off again on
        // finishing.
        blinkTween.SetActive(true);
        blinkTween.Restart();
    }

    /// <summary>
    /// Runs on each OnUserUpdate as well as from ShowOwned, so the badge goes once the user has
    /// viewed the card. HideNumbers clears showsBadge, which keeps such an update from bringing the
    /// badge back.
    /// </summary>
    public void UpdateViewedNotificator() => notViewedNotification.SetActive(showsBadge && !ManagerUtility.User.IsCardViewed(sid));

    public void OpenAskTab() => askTab.SetActive(true);

    public void CloseAskTab() => askTab.SetActive(false);

    public void ClickedOnCard()
    {
        // An empty slot is deaf until it glows as a place for a card.
        if (NonInteractable && !canBeReplaced)
        {
            return;
        }

        OnCardClick?.Invoke(this);
        OnClick?.Invoke();
    }

    public void ClickedInfo()
    {
        OnInfoClick?.Invoke();
        CloseAskTab();
    }

    public void ClickedEquip() => OnEquipClickSid?.Invoke(sid);

    public void ToggleLevelAneEnergy(bool active) => numbers.SetActive(active);

    public void Remove()
    {
        IsUsable = false;
        StopAllRoutines();
        Node.Destroy();
    }

    protected override void WhenCreated() => ManagerUtility.User.OnUserUpdate += UpdateViewedNotificator;

    protected override void WhenEnabled()
    {
        // Clears a blink that was cut short when the card was disabled, so the plate doesn't stay
        // over the face.
        blinkTween.SetOnFinished(() => blinkTween.SetActive(false));
        blinkTween.StopAtBeginning();
        blinkTween.SetActive(false);
    }

    /// <summary>
    /// Without this the user's event would keep a reference to the destroyed card and go on calling
    /// it.
    /// </summary>
    protected override void WhenDestroyed() => ManagerUtility.User.OnUserUpdate -= UpdateViewedNotificator;

    private void ShowEmptySlot()
    {
        NonInteractable = true;
        icon!.Sprite = ManagerUtility.Sprite.transparentSprite;
        face.SetActive(false);
        HideNumbers();
    }

    private void ShowOwned(DataCard card, bool showViewedNotification)
    {
        (Aquired, showsBadge, NeedEnergy) = (true, showViewedNotification, card.scores);
        cardLevel = ManagerUtility.User.GetCardLevel(sid);
        _levelText.Text = $"{cardLevel}";
        upgradePrice = card.GetPrice(cardLevel + 1);
        ShowFace(locked: false);
        ToggleLevelAneEnergy(true);
        UpdateViewedNotificator();

        var copies = ManagerUtility.Instance.Stock.GetItemCount(sid);
        // No price, or a price that asks for no copies of this card, gives 0, which the bar and
        // the shine take as the top level.
        var needed = upgradePrice?.GetValueOrDefault(sid) ?? 0;
        progressForCard.Init(copies, needed);
        // With needed at 0 the second test alone would pass even for 0 copies and put the arrow on
        // a card at its top level. With 12 copies and 10 needed the arrow shows.
        progressForCard.ToggleFullArrow(needed > 0 && copies >= needed);
        shineAnimation.SetActive(needed <= 0 && showsMaxLevelShine);
    }

    /// <summary>
    /// Needs sid, cardData and InHand to be set before: the title, the rarity and the equip button
    /// depend on them. Ends by undoing a grey left by SetCanBeReplaced.
    /// </summary>
    private void ShowFace(bool locked)
    {
        (Rarity, TypeCard) = (cardData?.rarity ?? CardRarity.Normal, cardData?._cardType ?? CardType.NotDefined);
        LoadIcon();
        icon!.Grey = locked ? 1 : 0;
        icon.Color = locked ? LockedTint : Color.White;
        frame.Color = Theme.Of(Rarity).Shade(locked ? LockedTint.R : 1);
        title.Saying(TextTranslate.TitleKey(sid)).Color = locked ? Theme.QuietText : Theme.Text;
        askTabEdge.Color = Theme.Of(Rarity);
        padlock.SetActive(locked);
        equipButton.SetActive(!InHand);
        face.SetActive(true);
        cardHolder.SetActive(true);
        SetCanBeReplaced(true);
    }

    /// <summary>
    /// Writes the energy label directly, so NeedEnergy keeps its last number. ShowOwned brings the
    /// numbers and the bar back.
    /// </summary>
    private void HideNumbers()
    {
        (_levelText.Text, _labelEnergy.Text, showsBadge, progressForCard.Enable) = ("", "", false, false);
        ToggleLevelAneEnergy(false);
        notViewedNotification.SetActive(false);
        shineAnimation.SetActive(false);
    }
}
