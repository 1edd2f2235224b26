/*
 * Connects the sources of bonus drops to what the player sees. Offline, the start of the battle
 * creates one BonusDropPoint for each entry in bonusesData, and their events lead to DropWarning
 * and DropBonusModel. Online no points are created: the manager sends the same data when the room
 * connection asks for it, and the room's events lead to the same two methods. WhenCreated picks
 * the way once, and WhenDisabled undoes the subscriptions of both.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Net.Realtime;
using GaleFront.Platform.Rooms;

namespace GaleFront.Game.Battle.Units.Drops;

/// <summary>Runs a map's drop points and shows their warnings and crates. Online it hands the points to the room and shows what that drops.</summary>
public class MapDropBonusManager : Component
{
    private static readonly Vector3 OnlineOffset = new(0, 0.05f, 0);

    private Vector3 offsetPosition;
    private ServerListener? listener;

    protected IReadOnlyList<BonusDropPointData> bonusesData { get; set; } = [];

    protected List<BonusDropPoint> bonusDropPoints { get; } = [];

    private static IPathfinder pathfinder => BattleCore.Instance.Pathfinder;

    /// <summary>
    /// The points are set in the initializer, before the component joins its node, so they are in
    /// place for whatever runs from then on.
    /// </summary>
    public static MapDropBonusManager Build(IReadOnlyList<BonusDropPointData> points) =>
        new Node("BonusDrops").Add(new MapDropBonusManager { bonusesData = points });

    /// <summary>The drop points, then the stats of every kind of bonus.</summary>
    public Message BonusDropData()
    {
        // The reader must take the values in exactly this order. Each list is preceded by its
        // count, as nothing else marks where it ends: two points make a 2 followed by twelve
        // values.
        var message = Message.Create(MessageType.CONNECT, MessageType.MConnect.DropBonus).Add(bonusesData.Count);
        foreach (var point in bonusesData)
        {
            message.Add(point.activationTime).Add(point.bonusType).Add(point.dropInterval).Add(point.dropIntervalRandomRange)
                .Add(point.dropRadius).Add(point.targetCell);
        }

        message.Add(DataUtility.Storage.BonusDrops.Count);
        foreach (var bonus in DataUtility.Storage.BonusDrops.Values)
        {
            message.Add(bonus.sid).Add(bonus.Skills.Count);
            foreach (var (stat, value) in bonus.Skills)
            {
                message.Add(stat).Add(value);
            }
        }

        return message;
    }

    protected override void WhenCreated()
    {
        // Until the tutorial is finished nothing is subscribed here, so no drops start by
        // themselves.
        if (ManagerUtility.User.IsTutorialFinished)
        {
            Init();
        }
    }

    protected override void WhenDisabled()
    {
        // Only one of the two sets was subscribed. Removing the others does nothing, and the
        // listener is null offline.
        ManagerUtility.EventManager.Battle.OnBattleStart -= BattleStart;
        listener?.ReaderConnect.OnDropBonusSend -= SendBonusDropData;
        listener?.ReaderWorld.OnBonusWarningDrop -= DropWarning;
        listener?.ReaderWorld.OnBonusDrop -= DropBonusModel;
    }

    protected void BattleStart()
    {
        // Unsubscribed at once, so that a second start cannot create the points again.
        ManagerUtility.EventManager.Battle.OnBattleStart -= BattleStart;
        foreach (var data in bonusesData)
        {
            var point = AddDropPoint();
            // Called after AddDropPoint has attached the handlers, so no warning or drop goes
            // unseen.
            point.Init(data);
            bonusDropPoints.Add(point);
        }
    }

    /// <summary>A point whose warnings and crates are shown. It drops nothing until it is initialised.</summary>
    protected BonusDropPoint AddDropPoint()
    {
        var point = Node.Add<BonusDropPoint>();
        point.OnDropWarning += DropWarning;
        point.OnDrop += DropBonusModel;
        return point;
    }

    private static void DropBonusModel(int resultTargetCell, int resultDropType)
    {
        // The drop type is the crate's pool sid. When the pool yields no crate for it, nothing is
        // shown.
        if (PoolController.Instance.Pop<BonusDropView>(resultDropType) is { } crate)
        {
            crate.Node.Position = pathfinder.MapToGlobalPosition(resultTargetCell);
            crate.Appear(pathfinder, resultTargetCell);
        }
    }

    private void Init()
    {
        // Taken both when there is no listener and when there is one that is not online.
        if (ServerListener.Instance is not { IsOnline: true } online)
        {
            ManagerUtility.EventManager.Battle.OnBattleStart += BattleStart;
            return;
        }

        listener = online;
        // Lifts only the warning effect; crates stand at the cell's own position either way.
        offsetPosition = OnlineOffset;
        listener.ReaderConnect.OnDropBonusSend += SendBonusDropData;
        listener.ReaderWorld.OnBonusWarningDrop += DropWarning;
        listener.ReaderWorld.OnBonusDrop += DropBonusModel;
    }

    private void SendBonusDropData() => listener?.Send(BonusDropData());

    private void DropWarning(int resultTargetCell) =>
        EffectObject.PlayAt(EffectType.BonusDropWarning, pathfinder.MapToGlobalPosition(resultTargetCell) + offsetPosition);
}
