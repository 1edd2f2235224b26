using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Data;

namespace GaleFront.Harness;

/// <summary>Takes a <see cref="TestGame"/> straight into a real battle scene, past the search for an opponent and the versus screen.</summary>
public static class TestBattles
{
    /// <summary>Gives a new player the maps and units of every league.</summary>
    public static void MountEverything()
    {
        // What an earlier call mounted would not count as withheld, and be lost.
        Content.Unmount(nameof(TestBattles));
        var withheld = Directory.EnumerateFiles(Content.Root, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Content.Root, file).Replace('\\', '/'))
            .Where(path => !Content.Exists(path));
        Content.Mount(nameof(TestBattles), withheld.ToDictionary(path => path, path => File.ReadAllBytes(Path.Combine(Content.Root, path))));
        UnitTemplates.Available().Units.ForEach(unit => ManagerUtility.Bundles.Units.TryAdd(unit.SID, unit.unitPrefab));
    }

    /// <summary>The names of the maps that the leagues are fought on.</summary>
    public static List<string> RankedMaps() =>
        [.. DataUtility.Rating.CurrentSeason!.Leagues.SelectMany(league => league.GetMapsPool()).Distinct().Select(sid => DataUtility.Storage.GetObjectBySid<DataMap>(sid)!.mapname)];

    /// <summary>The player's deck for the next battles, hero first. The server does not hear of it.</summary>
    public static void ChooseDeck(params int[] cards) => ManagerUtility.User.CardForDeck[ManagerUtility.User.CurrentSelectedDeck] = [.. cards];

    /// <summary>Returns after the battle's first frame: the bases stand and the intro runs.</summary>
    /// <param name="opponent">The bot's hand, such as a <see cref="ChosenHand"/>, in place of the one that it would choose.</param>
    public static BattleCore LoadBattle(this TestGame game, MapLayout map, LoadingInfo? launch = null, BotHand? opponent = null)
    {
        Scenes.Register(map.Name, scene =>
        {
            // Only now: a battle that this one replaces clears the record as it goes.
            var record = BattleCore.battleInfo = launch ?? new LoadingInfo();
            record.enemyHeroPreview = record.enemyHeroPreview is "" ? "uoker" : record.enemyHeroPreview;
            BattleScene.Build(scene, map);
            if (opponent is not null)
            {
                scene.Add(opponent);
            }
        });
        var loading = Scenes.Load(map.Name);
        game.WaitUntil($"{map.Name} to load", () => loading.IsDone);
        return BattleCore.Instance;
    }

    /// <summary>Returns when the countdown is over, with the bot switched off.</summary>
    public static BattleCore StartBattle(this TestGame game, MapLayout map, LoadingInfo? launch = null)
    {
        var battle = game.LoadBattle(map, launch);
        game.WaitUntil("the countdown", () => battle.isBattleStart);
        battle.Ai?.SetAIActivity(false);
        return battle;
    }
}
