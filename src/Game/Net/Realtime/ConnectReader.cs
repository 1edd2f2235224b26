/*
 * Answers the room's connection messages and drives a battle from the found opponent to its end.
 * Read dispatches on the message type, and replies go back through the listener. SceneLoad makes
 * RegisterBattle ask the game server for a battle id; that reply leads to LoadBattle, and a
 * refusal or a failed load leads to GiveUp. Later messages have the deck uploaded, the sides
 * assigned and the battle started. Handlers that use Core need a battle to exist, whereas those
 * that use BattleCore.Current do nothing without one.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Battles;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Home;
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Net.Realtime;

/// <summary>Reads the room's "con" messages: the greeting, the opponent, the set-up of the battle, its start and its end.</summary>
public sealed class ConnectReader(ServerListener listener) : MessageReader
{
    private const float SquadUploadDelay = 1;

    /// <summary>The room has announced the opponent.</summary>
    public event Action? OnSceneLoad;

    /// <summary>The room asks for the bonus drops; the subscriber answers it.</summary>
    public event Action? OnDropBonusSend;

    public event Action? OnConnectConfirmed;

    private static UserData User => ManagerUtility.User;

    private static BattleCore Core => BattleCore.Instance;

    public override void Read(Message message)
    {
        // The arguments read below start at index 1. A type without a case is ignored.
        switch ((MConnect)GetMessageType(message))
        {
            case MConnect.Connected: listener.Send(Profile()); break;
            case MConnect.SceneLoad: RegisterBattle(message); break;
            case MConnect.PatchFinder: Core.Pathfinder.SendPathes(); break;
            case MConnect.Spots: Core.Spots.SendSpotData(); break;
            // Without a subscriber the room still gets an answer, a zero. This guarded case must
            // stay above the plain one, which invokes the event without a null check.
            case MConnect.DropBonus when OnDropBonusSend is null: listener.Send(Message.Create(CONNECT, MConnect.DropBonus).Add(0)); break;
            case MConnect.DropBonus: OnDropBonusSend(); break;
            case MConnect.DeckLoad: SendCardData(); break;
            case MConnect.Player: TakeSides((FractionType)message.GetInt(1), (FractionType)message.GetInt(2)); break;
            case MConnect.BattleStart: StartBattle(); break;
            case MConnect.End: BattleCore.Current?.EndBattle((FractionType)message.GetInt(1), message.GetBool(2)); break;
            case MConnect.ConnectConfirm: OnConnectConfirmed?.Invoke(); break;
            case MConnect.CheckConnection: listener.Send(Message.Create(CONNECT, MConnect.ConnectionIsPresent)); break;
            case MConnect.ConnectionIsPresent: listener.ServerConnectionChecked(); break;
            case MConnect.EnemyDisconnected: EnemyLeft(); break;
            case MConnect.TimeIsOver: BattleCore.Current?.TimeIsOverOnline(); break;
        }
    }

    /// <summary>Uploads the deck: its supports at once, and its squads a second later.</summary>
    public void SendCardData()
    {
        // A selected deck with no entry counts as empty, so both messages are still sent.
        var (squads, supports) = DeckUpload.Of(User.CardForDeck.GetValueOrDefault(User.CurrentSelectedDeck) ?? []);
        listener.Send(supports);
        // Both messages were built from the same deck above; only the sending waits, so a deck
        // changed within that second doesn't alter the squads.
        listener.After(SquadUploadDelay, () => listener.Send(squads));
    }

    /// <summary>
    /// Arguments are read by position and must match the order in which the room sends them. Index
    /// 2 is not read here, because RegisterBattle passes it to the battle request.
    /// </summary>
    private static LoadingInfo Launch(Message opponent, string battleID) => new()
    {
        battleMode = LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode,
        battleType = BattleType.Rating,
        battleID = battleID,
        battleMapSid = opponent.GetInt(1),
        enemyID = opponent.GetString(3),
        enemyName = opponent.GetString(4),
        enemyClanName = opponent.GetString(5),
        enemyLevel = opponent.GetInt(6),
        enemyRating = opponent.GetInt(7),
        enemyHeroPreview = opponent.GetString(8),
    };

    private static void TakeSides(FractionType own, FractionType enemy)
    {
        // The sides are set before the players are looked up by side, and the player's data is
        // sent last, after both have been identified. BattleCore.Launch must already hold this
        // battle's details. A side without a player is skipped.
        Core.SetSides(own, enemy);
        Core.HolderCamera.ChangeCameraTweener(own);
        Core.GetPlayer(own)?.IdentifyAsUser(BattleCore.Launch.battleID);
        Core.GetPlayer(enemy)?.IdentifyAsEnemy(BattleCore.Launch);
        Core.Players.SendPlayerData(own);
    }

    private Message Profile()
    {
        var (profile, league) = (User.UserInfoData, User.League);
        var (maps, plays) = (league?.GetMapsPool() ?? [], LocalPlayerDataManager.Instance.LocalSessionData.mapsRolls);
        // The fields carry no names, so their order is the format. The map count comes last
        // because it tells how many pairs follow: maps 4 and 7 add 2, then 4 with its plays, then
        // 7 with its plays. Without a league the rating borders and the count are all 0 and no
        // pairs follow.
        var message = Message.Create(CONNECT, MConnect.Connected)
            .Add(profile.aka).Add(User.CurrentHeroData?.preview ?? "").Add(profile.clanName ?? "").Add(profile.level).Add(User.GlobalRating)
            .Add(false).Add(listener.RoomID ?? "").Add(league?.RatingBorders.from ?? 0).Add(league?.RatingBorders.to ?? 0).Add(maps.Count);
        maps.ForEach(map => message.Add(map).Add(plays.GetValueOrDefault(map)));
        return message;
    }

    private void RegisterBattle(Message opponent)
    {
        MatchmakingAnalytics.FoundPlayer();
        OnSceneLoad?.Invoke();
        // The opponent's message is kept by the callback until the reply brings the battle id, and
        // only then are the launch details read from it.
        ServerBridge.SendRequest(new BattleStartResponse(opponent.GetString(2), battleID => LoadBattle(Launch(opponent, battleID))) { OnFailed = GiveUp });
    }

    private void LoadBattle(LoadingInfo launch)
    {
        // The opponent may have left before the reply came, and without the room this would be a battle against the bot.
        if (listener.IsOnline && !ManagerUtility.LevelLoader.BattleLevelLoad(launch))
        {
            GiveUp();
        }
    }

    /// <summary>The search can't be cancelled any more, so a battle that won't load must lead back to the menu by itself.</summary>
    private void GiveUp()
    {
        // When the connection is already gone there is nothing left to close, and the player isn't
        // shown a second notice on top of the one that came with the disconnection.
        if (listener.IsOnline)
        {
            listener.ForceDisconect();
            SystemMessage.Instance.ServerConnectionLost();
        }
    }

    private void StartBattle()
    {
        // Ties the room to the level, so that unloading the level also ends the connection.
        ManagerUtility.OnLevelDeload += listener.EndConnect;
        Core.Init();
    }

    private void EnemyLeft()
    {
        SystemMessage.Instance.EnemyDisconnected();
        listener.ForceDisconect();
    }
}
