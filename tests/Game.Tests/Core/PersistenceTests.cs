/*
 * Checks which player records outlast a launch and how damaged ones are repaired. `TestGame.Run`
 * plays the bodies it is given as successive launches over the same stored data, so one body
 * writes and the next one reads. Within a body, `Saved` and `Session` reach the current records,
 * and `game` moves time, quits or waits for the menu.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Platform.Storage;
using Timer = GaleFront.Game.Core.Timing.Timer;

namespace GaleFront.Game.Tests.Core;

public sealed class PersistenceTests
{
    /// <summary>
    /// Looked up anew on each use, because `ClearAllData` puts other record objects in place of the
    /// ones held before.
    /// </summary>
    private static LocalGameSettingsData Saved => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    private static LocalSessionData Session => LocalPlayerDataManager.Instance.LocalSessionData;

    [Fact]
    public Task Records_survive_a_restart_and_launches_are_counted_within_two_days() => TestGame.Run(
        new TestGameOptions { Language = "ru" },
        game =>
        {
            Assert.Equal(("ru", true, 0.75f, 1), (Lang.currentLanguage, Saved.IsMusicOn, Saved.SfxVolume, Session.CurrentSessionNumder));
            Lang.ChangeLanguage("en");
            (Saved.FPS, Saved.MusicVolume, Session.mapsRolls[801]) = (10, 1.5f, 3);
            Saved.ChestFallShown("7");
            SocialManager.Instance.FBManager.OnLogIn!(SignType.ViaSocialID, new SignIDData(null, null, null, null, "secret-token"));
        },
        game =>
        {
            Assert.Equal(("en", 30, 1f, 3), (Lang.currentLanguage, App.TargetFrameRate, Saved.MusicVolume, Session.mapsRolls[801]));
            Assert.Equal(["7"], Saved.chestsFallShown);
            // The second launch within two days raises both counters to 2. After the 49 hours
            // skipped below, the third launch finds them at 0 and 1.
            Assert.Equal((2, 2), (Session.NumberOfEntriesInGame, Session.CurrentSessionNumder));
            Assert.Equal("secret-token", LocalPlayerDataManager.Instance.LocalFBData.TokenString);
            // The token has to come back through the record, yet stand in no file of the data
            // folder as plain text.
            Assert.All(Directory.GetFiles(game.DataFolder), file => Assert.DoesNotContain("secret-token", File.ReadAllText(file)));
            game.Quit();
            game.SkipTime(TimeSpan.FromHours(49));
        },
        game => Assert.Equal((0, 1), (Session.NumberOfEntriesInGame, Session.CurrentSessionNumder)));

    [Fact]
    public Task Leaving_the_window_saves_and_clearing_starts_afresh() => TestGame.Run(game =>
    {
        Saved.IsMusicOn = false;
        // Losing the focus is what writes the settings here; the game is neither quit nor
        // restarted before the stored text is read.
        App.SetFocus(false);
        Assert.Contains("\"IsMusicOn\":false", Preferences.Get("GameSettings"));

        // Keeps the record object from before the clearing. It must stop counting at `played`,
        // while the new one counts the two seconds that pass afterwards.
        var old = Session;
        var played = old.SecondsInGame;
        LocalPlayerDataManager.Instance.ClearAllData();
        game.Pass(2);
        Assert.Equal((false, true), (LocalPlayerDataManager.Instance.hasSavedPlayerData, Saved.IsMusicOn));
        Assert.Equal((played, 2), (old.SecondsInGame, Session.SecondsInGame));
    });

    [Fact]
    public Task A_server_override_holds_for_the_next_launch_only() => TestGame.Run(
        game => LocalPlayerDataManager.Instance.LocalCheatsData.OverrideServerOnLaunch(PHPServerType.Test),
        game => Assert.Contains("Server override to Test", game.LogLines),
        game => Assert.DoesNotContain("Server override to Test", game.LogLines));

    [Fact]
    public Task A_secret_whose_key_is_lost_is_not_overwritten() => TestGame.Run(
        game =>
        {
            // The stored value is noted after quitting and before its key is deleted. The next
            // launch must keep that same text under `DeviceId.broken`.
            game.Quit();
            game.Notes["secret"] = new KeyValueFile(DataFolder.PathOf("secrets.json")).Get("DeviceId")!;
            Directory.Delete(DataFolder.PathOf("keys"), recursive: true);
        },
        game => Assert.Equal(game.Notes["secret"], new KeyValueFile(DataFolder.PathOf("secrets.json")).Get("DeviceId.broken")));

    [Fact]
    public Task Old_and_broken_records_get_sound_defaults() => TestGame.Run(new TestGameOptions { Language = "ru", WaitForMenu = false }, game =>
    {
        // The records are spoiled before the launch gets to read them, which is why the options
        // turn off the wait for the menu.
        Preferences.Set(LocalPlayerDataManager.localPlayerDataName, "");
        Preferences.Set("GameSettings", """{"SfxVolume":7,"selectedLanguage":null,"chestsFallShown":null}""");
        Preferences.Set("Session", "{broken");
        Preferences.Set("FB", """{"TokenString":"plain"}""");
        game.WaitForMenu();

        // A volume of 7 is cut to 1, and a null language falls back to the device's. Fields
        // missing from the record differ: `IsMusicOn` reads false, although a fresh start has it
        // true, while `ChestsNotificationsEnabled` reads true.
        Assert.Equal(("ru", 60, 1f, false, true), (Lang.currentLanguage, Saved.FPS, Saved.SfxVolume, Saved.IsMusicOn, Saved.ChestsNotificationsEnabled));
        Assert.Empty(Saved.chestsFallShown);
        Assert.Contains("ERROR. Session is NOT Deserialized!", game.LogLines);
        Assert.Equal("plain", LocalPlayerDataManager.Instance.LocalFBData.TokenString);
        // A token stored as plain text is still read once, and its plain record is then removed.
        Assert.False(Preferences.HasKey("FB"));
    });

    [Fact]
    public Task Battles_are_counted_by_map_and_by_streak_and_leave_no_listeners_behind() => TestGame.Run(game =>
    {
        var battle = game.StartBattle(MapLayout.Read("Map_Steppe_Crossing"), new LoadingInfo { battleMapSid = 801 });
        Assert.Equal(1, Session.mapsRolls[801]);
        battle.EndBattle(battle.PlayerFraction, isPlayerCapitulated: false);
        game.WaitUntil("the win to be counted", () => Session.WinsRatingInRow == 1);
        // A result without a winning side counts as a loss: the streak of wins drops from 1 to 0
        // and the losses rise to 1.
        ManagerUtility.EventManager.Event(new BattleEndResultEventData(FractionType.Undefined));
        Assert.Equal((0, 1), (Session.WinsRatingInRow, Session.LosesRatingInRow));

        var heard = 0;
        Timer.OnTick += () => heard++;
        ManagerUtility.EventManager.Battle.OnCapitulate += () => heard++;
        ManagerUtility.LevelLoader.GoToMenu();
        game.WaitForMenu();
        game.Pass(2);
        // Ticks heard while the battle was being left do not matter, so counting restarts once the
        // menu has settled.
        heard = 0;
        var (time, played) = (ManagerUtility.unixTime.GetServerTime(), Session.SecondsInGame);
        game.Pass(3);
        ManagerUtility.EventManager.Battle.Event(TypeOfEvent.Capitulate);

        Assert.Null(BattleCore.battleInfo);
        // The battle's listeners must be silent, yet server time and play time must each advance
        // by exactly 3, so neither has lost its tick or gained a second one.
        Assert.Equal((0, time + 3, played + 3), (heard, ManagerUtility.unixTime.GetServerTime(), Session.SecondsInGame));
    });
}
