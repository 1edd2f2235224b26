using GaleFront.Game.Services.Billing;

namespace GaleFront.Game.Tests.Data;

/// <summary>The little of the game that definitions lean on.</summary>
internal static class Fixture
{
    public static readonly DateTimeOffset Today = new(2030, 3, 12, 10, 0, 0, TimeSpan.Zero);

    /// <summary>The game data as the server would send it.</summary>
    public static JObject Shipped(DateTimeOffset? now = null) => JObject.Parse(Server.Content.GameDataFile.Build(Content.Root, now ?? Today));

    /// <summary>Makes the managers that a parse subscribes to, with the server clock at the given time.</summary>
    public static void Managers(long serverTime = 1)
    {
        var host = new Node("Managers");
        ManagerUtility.EventManager = host.Add(new EventManager());
        ManagerUtility.IAP_Manager = host.Add(new IAPManager());
        ManagerUtility.unixTime = host.Add(new UnixTime());
        SetTime(serverTime);
    }

    public static void SetTime(long serverTime) => ManagerUtility.unixTime.ServerTimers.__time = (int)serverTime;

    public static void LoadShipped(DateTimeOffset? now = null)
    {
        Managers((now ?? Today).ToUnixTimeSeconds());
        DataUtility.Instance.Init(Shipped(now).ToString());
    }

    public static DataStorage Catalogue(string json)
    {
        DataUtility.Storage.Init(JObject.Parse(json));
        return DataUtility.Storage;
    }
}
