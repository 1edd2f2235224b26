/*
 * Runs one battle on the engine's static state, so a process can hold only one. The constructor
 * loads the map, gives each side a RemoteHand and starts the relay. Each Step then applies the
 * players' inputs, advances the game by a fixed time and returns the messages, errors and units
 * gathered, with the result once there is a winner.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Startup;

namespace GaleFront.Duel;

/// <summary>The game's own offline battle, without a window and with a remote player on each side.</summary>
internal sealed class HostedBattle
{
    private const int FramesPerStep = 2;
    /// <summary>
    /// Game time moves by this fixed length whatever the real clock says, so a step always spans 1
    /// / StepsPerSecond.
    /// </summary>
    private const float FrameLength = 1f / (IDuelHost.StepsPerSecond * FramesPerStep);

    /// <summary>
    /// The index is the seat: 0 is Red and 1 is Blue, matching plan.Sides and hands.
    /// </summary>
    private static readonly FractionType[] Seats = [FractionType.Red, FractionType.Blue];

    private readonly List<string> errors = [];
    private readonly List<Message> messages = [];
    private readonly BattleCore core;
    private readonly RemoteHand[] hands;
    private readonly BattleRelay relay;
    private FractionType? winner;

    public HostedBattle(DuelPlan plan)
    {
        // Subscribed first, so that errors logged during the setup reach the first step's list.
        Log.Written += KeepError;
        Rng.Seed(plan.Seed);
        GameClient.LaunchForHosting(plan.GameData);

        // Offline, the first base takes the local player's level and the second the opponent's.
        ManagerUtility.User.UserInfoData.level = plan.Sides[0].Level;
        BattleCore.battleInfo = new LoadingInfo { battleMapSid = plan.MapSid, enemyLevel = plan.Sides[1].Level };
        ManagerUtility.EventManager.OnBattleEndResult += result => winner = result.winner;

        var map = MapLayout.Read(DataUtility.Storage.GetObjectBySid<DataMap>(plan.MapSid)!.mapname);
        Scenes.Register(map.Name, scene => BattleScene.BuildHosted(scene, map));
        Scenes.Load(map.Name);
        // The scene gets a frame to run before BattleCore.Instance is read and the relay looks for
        // the bases and the gun.
        App.Step(FrameLength);

        core = BattleCore.Instance;
        hands = [.. Seats.Zip(plan.Sides, (side, player) => core.Node.Add(new RemoteHand(player.Deck) { Fraction = side }))];
        Array.ForEach(hands, hand => hand.Init());
        relay = new BattleRelay(core, messages);
    }

    public DuelStep Step(IReadOnlyList<DuelInput> inputs)
    {
        // The test runs anew for each input, and inputs that come before the battle has started
        // are dropped.
        foreach (var (seat, input) in inputs.Where(_ => core.isBattleStart))
        {
            if ((MInput)input.GetInt(0) == MInput.CardUse)
            {
                hands[seat].Ask(input.GetInt(1), input.GetInt(2));
            }
            else
            {
                Order(Seats[seat], input.GetInt(1), input.GetInt(2));
            }
        }

        // The frame that brings a winner is still relayed, but none follows it. Later calls run no
        // frames and return the result again.
        for (var frame = 0; frame < FramesPerStep && winner is null; frame++)
        {
            App.Step(FrameLength);
            relay.EndFrame();
        }

        var units = core.Units.GetUnits(withBase: true).ConvertAll(unit => new DuelUnit(unit.Info.Id, unit.Health.CurrentHealth, unit.Move.CurrentOccupiePosition));
        // The lists are copied into the step, because both are cleared and used again.
        var step = new DuelStep([.. messages], [.. errors], units, winner is { } side ? Result(side) : null);
        messages.Clear();
        errors.Clear();
        return step;
    }

    private void Order(FractionType side, int unitId, int cell)
    {
        // The unit is looked up on the sender's own side, so a seat can't move its opponent's
        // squads. An unknown unit or a cell off the map is ignored without an error.
        if (core.Units.GetUnit(side, unitId) is { Info.CanBeSelected: true } unit && UnitsController.IsSquad(unit) && core.Pathfinder.Map.CellAt(cell) is not null)
        {
            unit.OrderHandler(this, new OnMoveToCellArguments(cell));
        }
    }

    /// <summary>
    /// A winner that holds no seat gives a null seat. The length is in whole seconds, with halves
    /// going to the even number: 90.5 becomes 90.
    /// </summary>
    private DuelResult Result(FractionType side) => new(
        Seats.Contains(side) ? Array.IndexOf(Seats, side) : null,
        (int)MathF.Round(Clock.Time - core.startBattleTime));

    private void KeepError(LogLevel level, string line)
    {
        if (level == LogLevel.Error)
        {
            errors.Add(Log.StripMarkup(line));
        }
    }
}
