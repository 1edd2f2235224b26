using GaleFront.Game.Core.Formatting;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Profiles;

/// <summary>Any player's public profile. The fields are filled from a reply by name.</summary>
public class PlayerInfoData
{
    private const string Ellipsis = "... ";

    public string uID = "";

    /// <summary>The display name.</summary>
    public string aka = "";
    public int level;
    public string clanName = "";
    public long createtime;
    public long lastvisit;
    public OnlineStatusType onlineStatus;

    /// <summary>The address of the avatar picture; empty for none.</summary>
    public string photo = "";

    /// <summary>The share of battles won, in percent.</summary>
    public float winrate;
    public UserStatisticData statistic = new();

    public virtual void Init(JToken data)
    {
        var battles = statistic.global.battle;
        winrate = battles.total_battles < 1 ? 0 : (float)battles.wins / battles.total_battles * 100;
    }

    public DateTime GetRegistrationDate() => DateTimeUtils.GetDateTimeFromUnixTime(createtime);

    public DateTime GetLastVisitDate() => DateTimeUtils.GetDateTimeFromUnixTime(lastvisit);

    /// <summary>The name and the suffix after it, the name cut short where both would not fit the length.</summary>
    public string GetCroppedName(int length, string suffix = "")
    {
        var cut = Math.Max(0, length - suffix.Length - Ellipsis.Length);
        return aka.Length > cut ? aka[..cut] + Ellipsis + suffix : suffix.Length > 0 ? $"{aka} {suffix}" : aka;
    }
}
