/*
 * Starts a battle against a bot and then drives both sides from a timed script.
 * StartScenarioBattle asks for the level and subscribes to OnBattleCoreInit; that handler checks
 * that the battle is a rehearsal, switches off input and waits for the battle to start.
 * BattleStart stops the clock and the AI, hides the panels and runs Scenario, which places units
 * through Send. Both handlers remove themselves when called, so one request leads to one script at
 * most.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Drops;
using GaleFront.Game.Core.Levels;

namespace GaleFront.Game.DevTools.Showcase;

/// <summary>The showcase: a battle that nobody plays, in which a script of 39 seconds places and leads the squads of both sides.</summary>
public sealed class BattleScenario : Component
{
    /// <summary>
    /// The cell numbers in Scenario belong to this map, so another map needs another script.
    /// </summary>
    private const int MapSid = 769;
    private const int buggySid = 543;
    private const int infantrySid = 20;
    private const int supressorSid = 541;
    private const int tankSid = 559;
    private const int guardSid = 34;
    private const int stormtrooperSid = 30;

    private static BattleCore Core => BattleCore.Instance;

    private static EventManager Events => ManagerUtility.EventManager;

    public void StartScenarioBattle()
    {
        StartRandomBattle();
        Events.OnBattleCoreInit += BattleCoreInitialized;
    }

    /// <summary>
    /// Called alone, it gives the same battle without the script, because the subscription is made
    /// in StartScenarioBattle.
    /// </summary>
    public void StartRandomBattle()
    {
        Events.Event(TypeOfEvent.SingleBattleStart);
        var bot = ManagerUtility.Bundles.AIBotsAsset.GetBotByRating();
        ManagerUtility.LevelLoader.BattleLevelLoad(new LoadingInfo
        {
            battleMapSid = MapSid,
            battleType = BattleType.Training,
            battleMode = GameModeType.PvP,
            enemyID = bot.PlayerID,
            enemyName = bot.Name,
            enemyHeroPreview = bot.HeroPreview ?? "",
            enemyLevel = ManagerUtility.User.UserInfoData.level,
            enemyRating = bot.Rating,
            enemyLeague = (int)bot.League,
            enemyHeroSquadSid = bot.HeroSquadSid,
        });
    }

    /// <summary>
    /// The node has to outlive the scene change that loading the battle brings.
    /// </summary>
    protected override void WhenCreated() => Node.KeepAcrossScenes();

    private static IEnumerator<Wait> Scenario()
    {
        var (player, enemy) = (Core.PlayerFraction, Core.EnemyFraction);

        yield return Wait.Seconds(3);
        Send(player, infantrySid, level: 1, from: 118);
        Send(player, infantrySid, level: 1, from: 101);
        Send(player, infantrySid, level: 1, from: 187);

        // The waits add up: these squads come at 3 + 8 = 11 s, the next groups at 12.5, 24.5 and
        // 26 s, and the last orders at 39 s.
        yield return Wait.Seconds(8);
        Send(enemy, buggySid, level: 3, from: 169, to: 119);
        Send(enemy, stormtrooperSid, level: 1, from: 191, to: 165);
        Send(enemy, stormtrooperSid, level: 1, from: 170, to: 123);

        yield return Wait.Seconds(1.5f);
        Send(enemy, infantrySid, level: 1, from: 212, to: 209);
        Send(enemy, infantrySid, level: 1, from: 170, to: 122);

        yield return Wait.Seconds(12);
        // The guard, the tank and the later of the player's two buggies are kept in variables
        // because the last step moves them again.
        var guard = Send(player, guardSid, level: 6, from: 205, to: 163);
        var tank = Send(player, tankSid, level: 1, from: 183, to: 118);
        Send(player, buggySid, level: 1, from: 160, to: 101);

        yield return Wait.Seconds(1.5f);
        Send(player, supressorSid, level: 6, from: 205, to: 187);
        Send(player, infantrySid, level: 6, from: 183, to: 97);
        var buggy = Send(player, buggySid, level: 1, from: 160, to: 145);

        yield return Wait.Seconds(13);
        Core.UnitMoveToPosition(guard, 212);
        Core.UnitMoveToPosition(tank, 168);
        Core.UnitMoveToPosition(buggy, 170);
    }

    /// <summary>
    /// Creates the unit in the first cell and then orders it to the second; without a second cell
    /// it gets no order. The result is null if the core created no unit.
    /// </summary>
    private static IUnit? Send(FractionType side, int sid, int level, int from, int? to = null)
    {
        var unit = Core.CreateUnit(side, sid, from, from, level);
        if (to is { } cell)
        {
            Core.UnitMoveToPosition(unit, cell);
        }

        Core.DeselectUnit();
        return unit;
    }

    private void BattleCoreInitialized()
    {
        // Unsubscribing comes before the check, so a showcase that was called off doesn't leave
        // its handler behind for later battles.
        Events.OnBattleCoreInit -= BattleCoreInitialized;

        // A lost connection may have called the showcase off, and then this is some other battle.
        if (Core.IsRehearsal)
        {
            Core.ToggleProcessInput(false);
            Events.Battle.OnBattleStart += BattleStart;
            Scenes.Find<MapDropBonusManager>()?.Enabled = false;
        }
    }

    private void BattleStart()
    {
        Events.Battle.OnBattleStart -= BattleStart;
        Core.StopClock();
        Core.Ai?.SetAIActivity(false);
        Core.PlayerHand?.SetPanelPosition(false);
        Core.PanelTop.SetPanelVisible(false);
        Core.PanelRight.Hide();
        Core.PanelLeft.Hide();

        // On the core, so that the script ends with the battle's scene.
        Core.StartRoutine(Scenario());
    }
}
