/*
 * Runs a page that picks a mode, shows the chosen deck and begins a battle as soon as it opens.
 * Select and LoadDeck refresh the two panels, and BeginBattle then launches with the mode that
 * Mode reports. The search is shown in a dialog inside the page, and whether that dialog is active
 * also tells if there is a search to call off. Cancelling, closing, going to the deck editor and
 * losing the server all end in HideSearch.
 */
using System.Globalization;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Data.Bots;
using GaleFront.Game.Net.Realtime;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Home;

/// <summary>A second way into battle, which shows the deck and starts the fight as it opens. Nothing in the menu leads to it.</summary>
public sealed partial class WindowBattlePreparation : BattleEntryWindow
{
    private readonly List<Node> deckSelectionButtonsHighlight = [];
    /// <summary>
    /// Card widgets are kept and reused from deck to deck; LoadDeck only adds to them.
    /// </summary>
    private readonly List<CardItem> deckCards = [];
    private readonly List<GameModeData> GameModes = [];
    /// <summary>
    /// The modes available at the last Select. Their index fields are positions in this list, not
    /// in GameModes.
    /// </summary>
    private List<GameModeData> ActiveGameModes = [];
    private GameModeData? currentGameMode;
    private Node waitForEnemyHolder = null!;
    private Node deckHolder = null!;
    private Label battleTypeText = null!;
    private Label averageEnergyText = null!;
    private Button leftBtn = null!;
    private Button rightBtn = null!;

    public static event Action<GameModeType>? OnGameModeChanged;

    public bool canSwitchBattleModes { get; private set; } = true;

    public Node StartBattleButton => startBattleButton.Node;

    public Node GameModeText => battleTypeText.Node;

    protected override GameModeType Mode => currentGameMode?.modeType ?? GameModeType.PvP;

    /// <summary>
    /// The mode and deck are set before BeginBattle, so the launch starts from a selected mode.
    /// </summary>
    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        Select(GameModes.First(mode => mode.modeType == GameModeType.PvP));
        LoadDeck(ManagerUtility.User.CurrentSelectedDeck);
        BeginBattle();
    }

    public override void CloseWindow()
    {
        HideSearch();
        base.CloseWindow();
    }

    /// <summary>
    /// Calls off the search, then queues the home window.
    /// </summary>
    public void CancelMatchmaking()
    {
        HideSearch();
        ManagerUtility.WindowManager.AddWindowToQueue<WindowBattle>(null, WindowPriority.OverOtherWindows);
    }

    /// <summary>
    /// A mode that is unknown or unavailable is ignored, and the current one stays.
    /// </summary>
    public void SetGameMode(GameModeType newGameMode)
    {
        if (GameModes.Find(mode => mode.modeType == newGameMode && mode.IsAvialable()) is { } found)
        {
            Select(found);
        }
    }

    public void ToggleModesSwitch(bool canSwitchModes) => canSwitchBattleModes = canSwitchModes;

    public void SetCurrentDeck(int deck)
    {
        LoadDeck(deck);
        ManagerUtility.User.SetCurrentDeck(deck, true);
    }

    /// <summary>
    /// Closing first also ends a running search before the cards page opens.
    /// </summary>
    public void GoToDeckEdit()
    {
        CloseWindow();
        MainWindow.Instance?.OpenWindowWithLeftButton(LeftMenuButtonType.Cards);
    }

    protected override void CompleteLaunch(LoadingInfo info, AiBotAssetItem bot, List<int> mapsPool)
    {
        // An empty pool has no element at whatever index, so the result is then 0.
        info.battleMapSid = mapsPool.ElementAtOrDefault(Rng.Range(0, mapsPool.Count));
        info.enemyName = bot.Name;
        // The bot takes the player's own level, but its own name and rating.
        info.enemyLevel = ManagerUtility.User.UserInfoData.level;
        info.enemyRating = bot.Rating;
    }

    /// <summary>
    /// Listens for a missing server only while a search is shown; HideSearch removes the handler
    /// again.
    /// </summary>
    protected override void ShowSearch()
    {
        waitForEnemyHolder.SetActive(true);
        ServerListener.Instance.OnNoServerAvialable += NoServerAvialable;
    }

    protected override void HideSearch()
    {
        // Makes repeated calls harmless: CloseWindow can call this after a cancel without stopping
        // the search or raising the event twice.
        if (waitForEnemyHolder.ActiveSelf)
        {
            ServerListener.Instance.StopMatchMaking();
            ServerListener.Instance.OnNoServerAvialable -= NoServerAvialable;
            StopAwaitingTimeOut();
            ManagerUtility.EventManager.Event(TypeOfEvent.CancelMatchmaking);
            waitForEnemyHolder.SetActive(false);
        }
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Covers a page destroyed in mid-search. Removing a handler that is not subscribed does
        // nothing.
        ServerListener.Instance.OnNoServerAvialable -= NoServerAvialable;
    }

    private void NoServerAvialable()
    {
        HideSearch();
        SystemMessage.Instance.NoServerAvialableWarning();
    }

    /// <summary>
    /// Steps do not wrap round: from index 0, a step of -1 asks for element -1, gets null and
    /// changes nothing.
    /// </summary>
    private void StepMode(int by)
    {
        if (canSwitchBattleModes && ActiveGameModes.ElementAtOrDefault(currentGameMode!.index + by) is { } next)
        {
            Select(next);
        }
    }

    private void Select(GameModeData mode)
    {
        // Availability is checked afresh on each selection, and the modes are renumbered before
        // the arrows below rely on mode.index.
        ActiveGameModes = GameModes.FindAll(known => known.IsAvialable());
        foreach (var (index, available) in ActiveGameModes.Index())
        {
            available.index = index;
        }

        GameModes.ForEach(known => known.ToggleActiveObjects(known == mode));
        currentGameMode = mode;
        OnGameModeChanged?.Invoke(mode.modeType);
        battleTypeText.Text = TextTranslate.GetModeTypeText(mode.modeType);
        // An arrow shows only if there is a mode on its side. With three modes and index 0, only
        // the right one shows; with a single mode, neither does.
        leftBtn.SetActive(mode.index > 0 && ActiveGameModes.Count > 1);
        rightBtn.SetActive(mode.index < ActiveGameModes.Count - 1);
    }

    private void LoadDeck(int deck)
    {
        foreach (var (index, highlight) in deckSelectionButtonsHighlight.Index())
        {
            highlight.SetActive(index == deck);
        }

        // A deck number without an entry is treated as an empty deck.
        var sids = ManagerUtility.User.CardForDeck.GetValueOrDefault(deck) ?? [];
        // Builds only the cards that are lacking: going from 6 widgets to a deck of 8 adds two.
        // The first one ever built gets the hero width.
        while (deckCards.Count < sids.Count)
        {
            deckCards.Add(CardItem.Build(deckCards.Count == 0 ? HeroCardWidth : CardWidth, roomForBar: false).Spawn(deckHolder));
        }

        foreach (var (card, sid) in deckCards.Zip(sids))
        {
            card.Initialize(sid, showMaxLevelShine: true);
            // Removing the handler before adding it leaves one subscription on a reused card, so a
            // click opens the card info once.
            card.OnClick -= card.OpenCardInfo;
            card.OnClick += card.OpenCardInfo;
        }

        // DefaultIfEmpty makes the average 0 when there are no cards, where Average would throw.
        // Energies of 3, 4, 4 and 3 show as "3.5" and a whole 4 as "4", with a point in every
        // language.
        averageEnergyText.Text = deckCards.Select(card => (float)card.NeedEnergy).DefaultIfEmpty().Average().ToString("0.#", CultureInfo.InvariantCulture);
    }
}
