/*
 * Checks the range, a scene where cards are placed for either side and their stats edited. The
 * tests place cards, type into the editor and compare the squads on the field with the card data
 * behind them. Edits go into card data that outlives the scene, so several tests leave it and then
 * look for the old values, the normal clock and an unchanged account.
 */
using System.Globalization;
using GaleFront.Game.DevTools;
using GaleFront.Game.DevTools.Range;

namespace GaleFront.Game.Tests.DevTools;

public sealed class RangeTests
{
    /// <summary>
    /// Cells of the map. Closed is one that takes no squad.
    /// </summary>
    private const int West = 140, Middle = 142, East = 146, Closed = 230;

    private static readonly TestGameOptions OnRange = new() { Scene = DevScene.Range };

    private static BattleCore Core => BattleCore.Instance;

    private static List<IUnit> Squads => Core.Units.GetUnits(withBase: false);

    [Fact]
    public Task An_edit_reaches_the_next_placement_and_stays_on_the_range() => TestGame.Run(OnRange, game =>
    {
        var account = JObject.FromObject(game.StoredPlayer());
        game.PlaceRangeCard(Sid.Riflemen, West);
        var (first, health) = (Squads.Single(), Squads.Single().Health.MaxValue);

        game.EditRangeCard(Sid.Riflemen);
        game.TypeStat("Health", "1000");
        game.TypeStat("Speed", "3.5");
        game.TypeStat("EnergyItem", "9");
        game.Tap("ApplyButton");
        game.Tap("ChangeCardHolder/CloseButton");
        // A squad's health is five times its card's stat, so the typed 1000 becomes 5000 below.
        // The squad already standing keeps its old value after Apply.
        Assert.Equal(health / 5, first.Stats.GetStatValue(StatType.Health));

        // The pool hands its units out in turn, so one of these is the first again.
        game.TapRangeAction("ResetButton");
        game.Tap("ConfirmButton");
        // Removed squads need this long before they can be handed out again.
        game.Pass(UnitsController.WAIT_TO_REMOVEUNIT + 1);
        game.PlaceRangeCard(Sid.Riflemen, West, Middle, East);
        Assert.Contains(first, Squads);
        Assert.All(Squads, unit => Assert.Equal((5000, 3.5f), (unit.Health.MaxValue, unit.Move.Speed)));

        game.Tap("PauseButton");
        game.Tap("ExitButton");
        game.WaitForMenu();
        // The scene was left while paused and with edits applied; the card must have its health
        // and its cost of 2 back, and the clock must run.
        var card = (DataSquad)BattleCards.Find(Sid.Riflemen)!;
        Assert.Equal((health / 5f, 2, 1f), (card.GetStatValue(StatType.Health, 1), card.scores, Clock.TimeScale));
        Assert.Equal(DataCard.GetCardsList().Distinct(), DataCard.GetCardsList());
        Assert.Equal(0, LocalPlayerDataManager.Instance.LocalSessionData.WinsRatingInRow);
        Assert.All(["Stock", "CardLevels", "Lifetime", "Chests"], part => Assert.Equal($"{account[part]}", $"{JObject.FromObject(game.StoredPlayer())[part]}"));
    });

    [Fact]
    public Task The_editor_refuses_what_is_no_number_or_no_level_and_a_support_acts_at_its_test_level() => TestGame.Run(OnRange, game =>
    {
        // With a comma for decimals and a dot for groups, parsing by the current culture would
        // read 360.04 as 36004. The editor has to take the dot as the decimal point whatever the
        // culture.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };
        game.PlaceRangeCard(Sid.Tank, Middle);
        game.TapRangeAction("SideButton");
        game.EditRangeCard(Sid.Barrage);
        // The entries build on each other. NaN and 1e99 leave 360 alone, -2.5 is accepted and
        // shown as a change, "many" leaves that change standing, and 360.04 is close enough to 360
        // to count as no change.
        foreach (var (typed, shown) in new[] { ("NaN", "360"), ("1e99", "360"), ("-2.5", "360 -> -2.5"), ("many", "360 -> -2.5"), ("360.04", "360") })
        {
            game.TypeStat("Damage", typed);
            Assert.Equal(shown, game.Find("Damage/InputField").Require<TextInput>().Text);
        }

        foreach (var (typed, level) in new[] { ("99", 1), ("0", 1), ("x", 1), ("7", 7) })
        {
            game.TypeTestLevel(typed);
            Assert.Equal(level, PolygonControl.Instance.Data.GetCardLevel(Sid.Barrage));
        }

        game.TypeStat("Damage", "100");
        game.Tap("ApplyButton");
        game.Tap("ChangeCardHolder/CloseButton");
        game.PlaceRangeCard(Sid.Barrage, Middle);

        var tank = Squads.Single();
        game.WaitUntil("the strike", () => tank.Health.CurrentHealthRatio < 1);
        // The typed 100 has to arrive undiminished at test level 7, times only the factor for this
        // target.
        Assert.Equal(100 * DataSupport.GetDamageFactor(Sid.Barrage, tank.Sid), tank.Health.MaxValue - tank.Health.CurrentHealth, tolerance: 1);
    });

    [Fact]
    public Task A_newcomer_places_any_card_where_there_is_room_and_then_finds_the_tutorial_waiting() => TestGame.Run(OnRange with { Tutorial = true }, game =>
    {
        var last = DataUtility.Rating.Leagues.SelectMany(league => league.CardsPoolData).Last(card => card._cardType == CardType.Squad && card.UseUnitsLimit);
        // Of these three taps only the first places a squad: the second finds West taken and the
        // third is on the closed cell. A Bulwark still gets in at West, after which riflemen do
        // not.
        game.PlaceRangeCard(last.sid, West, West, Closed);
        game.PlaceRangeCard(Sid.Bulwark, West);
        Assert.Equal([last.sid, Sid.Bulwark], Squads.Select(unit => unit.Info.SquadSid));

        game.TapRangeAction("SideButton");
        game.PlaceRangeCard(Sid.Riflemen, West, East + 2);
        Assert.Equal([FractionType.Red, FractionType.Red, FractionType.Blue], Squads.Select(unit => unit.Info.Fraction));

        // Neither the back key nor the settings take the range's own window away.
        game.TapAndSettle("SettingsButton");
        game.PressBack();
        game.Pass(1);
        game.PressBack();
        game.TapRangeAction("RemoveButton");
        game.TapCell(East + 2);
        Assert.Equal(2, Squads.Count);

        // A card that is chosen during the pause waits for the game to run.
        game.Tap("PauseButton");
        game.PlaceRangeCard(Sid.Riflemen, East);
        game.TapRangeAction("ResetButton");
        // Two squads still: the card chosen in the pause has not been placed, and the reset does
        // nothing until it is confirmed.
        Assert.Equal(2, Squads.Count);
        game.Tap("ConfirmButton");
        Assert.Empty(Squads);
        Assert.False(Core.isBattleEnd);

        game.Tap("ExitButton");
        game.WaitUntil("the first training battle", () => SceneNames.IsTrainingMap(Scenes.Active.Name));
    });

    [Fact]
    public Task A_scene_that_goes_without_an_end_takes_its_edits_and_its_pause_along() => TestGame.Run(OnRange, game =>
    {
        // Edits the card directly and leaves without the exit button, so the clean-up must hang on
        // the scene's going and not on that button.
        BattleCards.Find(Sid.Riflemen)!.scores = 9;
        game.Tap("PauseButton");

        ManagerUtility.LevelLoader.GoToNoInternetScene();
        game.WaitForScene(LoadedSceneType.NoInternet);

        Assert.Equal((2, 1f), (BattleCards.Find(Sid.Riflemen)!.scores, Clock.TimeScale));
    });
}
