/*
 * Adds the player's own daily bonus, free chest, offers and tutorial step to the public profile.
 * Init reads the offers and the step out of the reply, while the two Update methods each replace
 * one record and then raise an event.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Profiles;

/// <summary>The player's own profile.</summary>
public sealed class UserInfoData : PlayerInfoData
{
    public DailyBonus dailybonus = new();
    public UserFreeChestData freeCardsboxInfo = new();
    public int changeAkaCount;
    public bool appRated;
    public bool feedbackApp;

    public DailyOfferData DailyOffers { get; } = new();

    /// <summary>The tutorial step as the server last stored it.</summary>
    public int CurrentTutorialStep { get; private set; }

    public override void Init(JToken data)
    {
        // The win rate is computed from statistic, so that field must be filled before Init runs.
        base.Init(data);
        DailyOffers.Init(data.Member("dailyOffers"));
        // A reply without a readable step keeps the earlier one.
        CurrentTutorialStep = data.Member("tutorial").Member("step").Int() ?? CurrentTutorialStep;
    }

    public void UpdateFreeChest(JToken? data)
    {
        // The field's name is also the reply's key, so renaming it changes what is read. A missing
        // or unreadable record leaves the old one and raises no event.
        if (data.Member(nameof(freeCardsboxInfo)).Record<UserFreeChestData>() is { } info)
        {
            freeCardsboxInfo = info;
            ManagerUtility.EventManager.Event(TypeOfEvent.UserFreeChestUpdate);
        }
    }

    public void UpdateDailyBonus(JToken? data)
    {
        if (data.Member(nameof(dailybonus)).Record<DailyBonus>() is { } bonus)
        {
            dailybonus = bonus;
            ManagerUtility.EventManager.Event(TypeOfEvent.DailyBonusUpdate);
        }
    }
}
