/*
 * Reads the spots and the gun's cells from the battle data, and gives the gun an owner from the
 * count of held spots. Init loads the spots and subscribes to them; from then on a spot that
 * changes side schedules CheckBigGun, which reports the counts, orders the gun to its new side and
 * raises OnChangeBigGunFraction, and that event runs SetBigGunTarget. BigGun is set from outside,
 * and while it is null neither of those two methods does anything.
 */
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Core.Sound;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Battle.Core.Sides;

/// <summary>Keeps the capture spots, and gives the big gun to the side that holds more of them than any other.</summary>
public sealed class SpotsHolder : Component
{
    private Routine? pendingCheck;

    public event Action? OnChangeBigGunFraction;

    /// <summary>The spots held by the local player and by the opponent.</summary>
    public event Action<int, int>? OnChangeSpotsHold;

    public int BigGunPosition { get; private set; }

    public int BigGunViewPosition { get; private set; }

    public IReadOnlyList<Spot> spots { get; private set; } = [];

    public IUnit? BigGun { get; set; }

    private static BattleCore Core => BattleCore.Instance;

    public void Init()
    {
        Load();
        foreach (var spot in spots)
        {
            spot.Init();
            spot.OnChangeFraction += DelayedCheckBigGun;
            spot.OnChangeFraction += PlaySxfOnChangeFraction;
        }

        // Must run once only: a second Init would add this handler again and the gun would get its
        // target twice.
        OnChangeBigGunFraction += SetBigGunTarget;
    }

    public bool Load()
    {
        var section = DataLoad.Instance.Data?["SpotHolder"] as JObject ?? [];
        BigGunPosition = section["BigGun"].ToMapInt();
        BigGunViewPosition = section["BigGunView"].ToMapInt();
        // A spot's place in the array becomes its index, and a missing section or array gives an
        // empty list.
        spots = [.. (section["Spots"] as JArray ?? []).Select((entry, index) => new Spot(index, entry["Position"].ToMapCells()))];
        return true;
    }

    public string Save() => "";

    public void SendSpotData() => RoomMessages.Send(RoomMessages.SpotData(this));

    public void SetSpotsDefault()
    {
        foreach (var spot in spots)
        {
            spot.ChangeSpotFraction(FractionType.Default);
        }
    }

    public void CheckBigGun()
    {
        if (BigGun == null)
        {
            return;
        }

        var winner = Leader();
        // Raised on every check that has a gun, even if the gun then stays where it is.
        OnChangeSpotsHold?.Invoke(HeldBy(Core.PlayerFraction), HeldBy(Core.EnemyFraction));

        // While an online battle lasts, the room decides.
        if (BigGun.Info.Fraction != winner && (!Core.IsOnline || Core.isBattleEnd))
        {
            // The order comes before the event, because SetBigGunTarget reads the owner from the
            // gun itself.
            BigGun.OrderHandler(this, new OnChangeFractionArguments(winner));
            OnChangeBigGunFraction?.Invoke();
            ManagerUtility.EventManager.Battle.Event(new BigGunChangeFractionEventData(winner));
        }
    }

    public void SetBigGunTarget()
    {
        if (BigGun == null)
        {
            return;
        }

        var owner = BigGun.Info.Fraction;
        // A neutral gun gets a null target; an owned one aims at the base of the first player of
        // another side.
        var target = owner == FractionType.Default ? null : Core.Players.All.FirstOrDefault(player => player.Fraction != owner)?.Base;
        BigGun.OrderHandler(this, new OnSetTargetArguments(target));
    }

    private int HeldBy(FractionType side) => spots.Count(spot => spot.Fraction == side);

    private FractionType Leader()
    {
        // Neutral spots are left out. Counts of 2 and 1 give the first side; 1 and 1, or no held
        // spot, give Default, so a tie makes the gun neutral.
        var held = spots.Where(spot => spot.Fraction != FractionType.Default).CountBy(spot => spot.Fraction);
        return held.OrderByDescending(side => side.Value).ToList() switch
        {
            [var only] => only.Key,
            [var first, var second, ..] when first.Value > second.Value => first.Key,
            _ => FractionType.Default,
        };
    }

    // A squad stepping from cell to cell frees its spot for an instant; waiting a frame keeps the gun from changing hands for it.
    private void DelayedCheckBigGun(Spot spot)
    {
        // Several changes within one frame thus end in a single check.
        pendingCheck?.Stop();
        pendingCheck = After(Wait.Frame, CheckBigGun);
    }

    private void PlaySxfOnChangeFraction(Spot spot) =>
        SoundUtils.SfxEventSend(spot.Fraction == Core.PlayerFraction ? SfxEventType.SpotCapture : SfxEventType.SpotLost, Node, false);
}
