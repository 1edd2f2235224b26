/*
 * Builds the sides of a battle from the map data. Init loads the entries, registers the first one
 * for each side and, offline, seats it at once. The lookup by side runs Init by itself if that has
 * not happened yet; the lookup by position reads PlayerArray and finds nothing before loading.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.Core.Sides;

/// <summary>Reads the players from the map file and, offline, gives them their identities and their bases.</summary>
public sealed class PlayerHolder : Component
{
    private readonly Dictionary<FractionType, Player> fractionPlayerSpots = [];
    private bool isInit;

    /// <summary>The entries of the map file; offline the first is the local player and the second the opponent.</summary>
    public Player?[]? PlayerArray { get; private set; }

    /// <summary>The registered players in map order.</summary>
    public IEnumerable<Player> All => fractionPlayerSpots.Values;

    public void Init()
    {
        // Set before the seating, so that a GetPlayer call made while bases are created does not
        // start Init again.
        isInit = true;
        Load();
        if (PlayerArray == null)
        {
            Log.Error("No player spots");
            return;
        }

        // The index counts null entries too, so a broken first entry does not turn the second into
        // the local player.
        foreach (var (index, player) in PlayerArray.Index())
        {
            if (player == null)
            {
                Log.Error("PlayerSpot as Null!");
            }
            else if (!fractionPlayerSpots.TryAdd(player.Fraction, player))
            {
                Log.Error($"Dublicated PlayerSpot{player.Fraction}!");
            }
            else if (!BattleCore.Instance.IsOnline)
            {
                SeatOffline(player, index);
            }
        }
    }

    public bool Load()
    {
        PlayerArray = (DataLoad.Instance.Data?["Players"] as JArray)?.Select(ReadPlayer).ToArray();
        return true;
    }

    public string Save() => "";

    public Player? GetPlayer(FractionType fraction)
    {
        if (!isInit)
        {
            Init();
        }

        return fractionPlayerSpots.GetValueOrDefault(fraction);
    }

    public Player? GetPlayer(int pos) => PlayerArray?.ElementAtOrDefault(pos) is { } player ? GetPlayer(player.Fraction) : null;

    public void CheckUnitsInMapCount(IUnit unit)
    {
        var side = unit.Info.Fraction;
        // Counted anew from the side's units on each call, so the number does not depend on
        // earlier counts.
        GetPlayer(side)?.UnitsInMap = BattleCore.Instance.Units.GetUnits(side).Count(other => other.Info.UseUnitsLimit);
    }

    public void SendPlayerData(FractionType fraction)
    {
        if (GetPlayer(fraction) is { } player)
        {
            RoomMessages.Send(RoomMessages.PlayerData(player));
        }
        else
        {
            Log.Error("Error. Player Data is NULL!");
        }
    }

    private static Player? ReadPlayer(JToken token)
    {
        if (token is not JObject entry)
        {
            return null;
        }

        // The first cell is the base and the rest are its parts: 40, 41, 42 gives base 40 with
        // parts 41 and 42. An empty list gives base 0 and no parts.
        var baseCells = entry["BasePosition"].ToMapCells();
        return new Player(
            (FractionType)entry["Fraction"].ToMapInt(), entry["StartPos"].ToMapInt(), baseCells.FirstOrDefault(), [.. baseCells.Skip(1)]);
    }

    private static void SeatOffline(Player player, int index)
    {
        if (index == 0)
        {
            player.IdentifyAsUser(FormattableString.Invariant($"PVE_{Clock.UtcNow}"));
        }
        else if (index == 1)
        {
            player.IdentifyAsEnemy(BattleCore.Launch);
        }

        // Comes after the identity, because the base takes its level from playerLevel; entries
        // beyond the second keep the default level 1.
        player.InitBase();
    }
}
