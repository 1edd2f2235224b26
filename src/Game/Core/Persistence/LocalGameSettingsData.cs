/*
 * Holds the settings and the "already shown" marks as plain members that are saved as JSON, and
 * applies them to sound, frame rate and language. Reading the record changes nothing in the game
 * until Init is called. After that, changes of language and game mode flow back into the record
 * through events, so the next save picks them up.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Home;
using GaleFront.Platform;

namespace GaleFront.Game.Core.Persistence;

/// <summary>The player's settings, and small marks of what the menus have already shown.</summary>
public sealed class LocalGameSettingsData : LocalDataBase
{
    public const int LowestFrameRate = 30;
    public const int HighestFrameRate = 60;

    public bool IsSfxOn;
    public bool IsMusicOn;
    public bool IsShowLevelOn;
    public bool IsVibrationOn;
    public bool AllNotificationsEnabled = true;
    public bool DailyBonusNotificationsEnabled = true;
    public bool OffersNotificationsEnabled = true;
    public bool ChestsNotificationsEnabled = true;
    public bool QuestsNotificationsEnabled = true;
    public bool BattlePassNotificationsEnabled = true;
    public GameModeType LastGameMode = GameModeType.PvP;
    public List<VisitedWindows> VisitedWindows = [];
    public string selectedLanguage = SystemLanguage;
    public int newCardsInDeckAmount;
    public int previousBPProgress;
    public int previousBPLevel;
    public int previousBPSeason;
    public List<int> previousSpecialOffers = [];
    public List<string> chestsFallShown = [];

    /// <summary>
    /// The setter also runs when the saved text is read, so a stored 1.4 becomes 1 and a stored
    /// -0.2 becomes 0.
    /// </summary>
    public float SfxVolume { get; set => field = Math.Clamp(value, 0, 1); }

    public float MusicVolume { get; set => field = Math.Clamp(value, 0, 1); }

    /// <summary>
    /// Held between the two limits: 144 becomes 60 and 10 becomes 30.
    /// </summary>
    public int FPS { get; set => field = Math.Clamp(value, LowestFrameRate, HighestFrameRate); } = HighestFrameRate;

    /// <summary>
    /// A device in any language but Russian starts in English.
    /// </summary>
    private static string SystemLanguage => Device.Language == Lang.Russian ? Lang.Russian : Lang.English;

    /// <summary>
    /// These values are set here and not as initial values, so they apply only where no readable
    /// record exists. A saved text that lacks one of them gets false or 0 instead.
    /// </summary>
    public static LocalGameSettingsData ForNewPlayer() =>
        new() { IsSfxOn = true, IsMusicOn = true, IsShowLevelOn = true, SfxVolume = 0.75f, MusicVolume = 0.5f };

    /// <summary>Applies the settings; the texts must be loaded by then.</summary>
    public void Init()
    {
        ApplySound();
        App.TargetFrameRate = FPS;
        // The mode is stored as a number, and one that matches no member of the enum falls back to
        // PvP.
        LastGameMode = Enum.IsDefined(LastGameMode) ? LastGameMode : GameModeType.PvP;
        // Removed before it is added, so that a second Init doesn't hook the handler twice.
        WindowBattlePreparation.OnGameModeChanged -= SetLastGameMode;
        WindowBattlePreparation.OnGameModeChanged += SetLastGameMode;

        // In a language that the game doesn't have, every text would be blank.
        selectedLanguage = Lang.languagesList.Contains(selectedLanguage) ? selectedLanguage : SystemLanguage;
        // The language is changed before the handler below is added, so this first change isn't
        // written back.
        Lang.ChangeLanguage(selectedLanguage);
        Lang.OnLanguageChanged += () => selectedLanguage = Lang.currentLanguage!;
    }

    /// <summary>
    /// Muting and volume are set separately, so a sound that is switched off keeps its volume for
    /// when it is switched on again.
    /// </summary>
    public void ApplySound()
    {
        (IsMusicOn ? (Action)SoundUtils.UnmuteAllPlaylists : SoundUtils.MuteAllPlaylists)();
        (IsSfxOn ? (Action)SoundUtils.UnmuteAllSfx : SoundUtils.MuteAllSfx)();
        SoundUtils.SetMasterSfxVolume(SfxVolume);
        SoundUtils.SetMasterPlaylistVolume(MusicVolume);
    }

    public int GetSpecialOfferListCount() => previousSpecialOffers.Count;

    /// <summary>
    /// Counts the offers whose ids the last refresh didn't hold: with 1 and 2 remembered, offers 2,
    /// 3 and 4 give 2.
    /// </summary>
    public int CheckAnyNewOffer(IEnumerable<StoreSpecialOfferData> offers) => offers.Count(offer => !previousSpecialOffers.Contains(offer._id));

    /// <summary>
    /// Replaces the whole list instead of adding to it, so an offer that went away and comes back
    /// counts as new again.
    /// </summary>
    public void RefreshSpecialOffersList(IEnumerable<StoreSpecialOfferData> offers)
    {
        previousSpecialOffers = [.. offers.Select(offer => offer._id)];
        ManagerUtility.EventManager.Event(TypeOfEvent.UserSpecialOffersUpdated);
    }

    public void ChangePostTutorialLastGameMode() => LastGameMode = GameModeType.PvP;

    public bool isChestFallShown(string chestId) => chestsFallShown.Contains(chestId);

    public void ChestFallShown(string chestId) => AddOnce(chestsFallShown, chestId);

    /// <summary>
    /// Drops the mark with the chest, so that the list doesn't grow with chests that are gone. An
    /// unknown id changes nothing.
    /// </summary>
    public void ChestRemoved(string chestId) => chestsFallShown.Remove(chestId);

    /// <summary>What the bar of the battle pass last finished showing. In a new season it starts from nothing.</summary>
    public (int Progress, int Level) GetShownBattlePass(int seasonId) => seasonId == previousBPSeason ? (previousBPProgress, previousBPLevel) : default;

    /// <summary>
    /// The three values belong together: GetShownBattlePass trusts the progress and level only for
    /// the season stored with them. With season 4 stored, asking for season 5 gives 0 and 0.
    /// </summary>
    public void SetShownBattlePass(int seasonId, int progress, int level)
    {
        previousBPSeason = seasonId;
        previousBPProgress = progress;
        previousBPLevel = level;
    }

    public bool CheckWindowVisited(VisitedWindows window) => VisitedWindows.Contains(window);

    public void AddWindowVisited(VisitedWindows window) => AddOnce(VisitedWindows, window);

    /// <summary>
    /// Keeps a list free of duplicates, so that the single Remove in ChestRemoved clears a mark
    /// completely.
    /// </summary>
    private static void AddOnce<T>(List<T> list, T item)
    {
        if (!list.Contains(item))
        {
            list.Add(item);
        }
    }

    private void SetLastGameMode(GameModeType mode) => LastGameMode = mode;
}
