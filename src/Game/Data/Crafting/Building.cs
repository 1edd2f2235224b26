/*
 * Tracks one craft from order to collection. Craft and ForceCraft go through Order, which asks the
 * server and takes the start and end times from its reply; then StartCraft follows the timer, or
 * Boost finishes the craft at once and collects it. A finished craft keeps its ritem, so IsCraft
 * stays true until Collect gets its reply. OnUpdate is raised on start and finish, not on each
 * tick, so a view has to poll GetTime and Progress.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.World;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Framework.Dialogs;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Crafting;

/// <summary>A crafting building and the craft that runs in it.</summary>
public sealed class Building
{
    private const int Idle = -1;

    // x is Idle while nothing is crafted; y is the material.
    private (int x, int y) ritem = (Idle, 0);
    private int time;
    private int craftedtime = 300;
    /// <summary>
    /// The share of time still left, the reverse of Progress: with 75 of 300 seconds to go it is
    /// 0.25 and Progress gives 0.75.
    /// </summary>
    private float _progres = 1;

    public Building(JToken record)
    {
        // A record without a numeric id and sid leaves an idle building whose Id and Sid are 0.
        if (!record["id"].IsInt(out var id) || !record["sid"].IsInt(out var sid))
        {
            Log.Error($"Parse Error {record.ToString(Formatting.None)}");
            return;
        }

        (Id, Sid) = (id, sid);
        CraftStart = record["created"].IntOr(0);
        CraftEnd = record["crafted"].IntOr(0);
        if (record.Optional("ritems").OnlyCounts() is { Count: > 0 } running)
        {
            ritem = (running.Keys.First(), running.Values.First());
        }

        if (IsCraft)
        {
            // Replaces the "created" value by the end less the recipe's time: an end of 1000 and a
            // time of 300 give 700. It needs ritem, which names the material, to be set already.
            CraftStart = TimeToStartCraft(CraftEnd);
            StartCraft();
        }
    }

    public event Action? OnUpdate;

    public int Sid { get; }
    public int Id { get; }
    public int CraftStart { get; private set; }
    public int CraftEnd { get; private set; }
    public float Progress => Math.Clamp(1 - _progres, 0, 1);
    public bool IsCraft => ritem.x != Idle;

    public int GetTime() => IsCraft ? time : 0;

    public int GetMaterial() => IsCraft ? ritem.y : Idle;

    public int TimeToStartCraft(int End) => End - DataUtility.Craft.GetTimeCraft(DataUtility.Craft.GetCraftForMaterial(GetMaterial()), GetMaterial());

    public void StartCraft()
    {
        if (ManagerUtility.unixTime.GetServerTime() >= CraftEnd)
        {
            FinishCraft();
            return;
        }

        craftedtime = CraftEnd - CraftStart;
        // Removing the handler first keeps it subscribed once, however often StartCraft runs.
        Timer.OnTick -= NextTick;
        Timer.OnTick += NextTick;
        // Fills time and progress now, so that listeners of the update below don't read old
        // values.
        NextTick();
        CraftUpdate();
    }

    public void FinishCraft()
    {
        time = 0;
        _progres = 0;
        Timer.OnTick -= NextTick;
        CraftUpdate();
    }

    public void CraftUpdate() => OnUpdate?.Invoke();

    public void Craft(int mid) => Order(mid, StartCraft);

    public void ForceCraft(int mid) => Order(mid, Boost);

    public void Boost() => ServerBridge.SendRequest(new BuildBoostResponce(this, _ => Collect()));

    public void Collect()
    {
        // Subscribed before the request goes out, so that a stock update arriving ahead of the
        // reply still shows the product.
        StockManager.OnStockUpdateInfo += ShowProduct;
        ServerBridge.SendRequest(new CollectResponce(this, Collected));

        void Collected(JObject reply)
        {
            // Cleared before FinishCraft raises OnUpdate, so that listeners already see the
            // building idle.
            ritem = (Idle, 0);
            FinishCraft();
            StockManager.OnStockUpdateInfo -= ShowProduct;
        }
    }

    private static void ShowProduct(Dictionary<int, int> items)
    {
        foreach (var (sid, count) in items.Take(1))
        {
            WindowSimple.EndCraft(sid, count, null);
        }
    }

    private void NextTick()
    {
        time = CraftEnd - ManagerUtility.unixTime.GetServerTime();
        _progres = (float)time / craftedtime;
        if (time <= 0)
        {
            FinishCraft();
        }
    }

    private void Order(int mid, Action whenAccepted)
    {
        var fid = DataUtility.Craft.GetCraftForMaterial(mid);
        // No recipe yields from this material, so nothing is sent.
        if (fid < 0)
        {
            return;
        }

        ServerBridge.SendRequest(new TechMaterialResponce(Sid, Id, mid, fid, Accepted));

        void Accepted(JObject reply)
        {
            if (reply.Optional("data") is { } data && data["__time"].IsInt(out var start) && data["crafted"].IsInt(out var end))
            {
                (CraftStart, CraftEnd) = (start, end);
                // Here x only has to differ from Idle; the material in y is what the lookups use.
                ritem = (0, mid);
                whenAccepted();
            }
        }
    }
}
