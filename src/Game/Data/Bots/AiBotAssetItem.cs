/*
 * Holds one opponent profile, which AIBotsAsset filters by League and picks by Rating, and derives
 * the squad, picture and clan text anew on each read.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Data.Bots;

/// <summary>The profile under which the bot appears as an opponent.</summary>
public sealed class AiBotAssetItem
{
    public string Name = "";
    public AIClanName clan = AIClanName.No_Clan;
    public string PlayerID = "";
    public League League;
    public int Rating;
    public HeroSquadCard heroSquad;

    public int HeroSquadSid => (int)heroSquad;
    public DataSquad? HeroSquadData => DataUtility.Storage.GetObjectBySid<DataSquad>(HeroSquadSid);
    /// <summary>
    /// The picture belongs to the squad's general, not to the squad; null when the sid finds no
    /// squad.
    /// </summary>
    public string? HeroPreview => HeroSquadData is { } squad ? DataUtility.Storage.GetObjectPreview(squad.general) : null;
    public string ClanName => clan.ToString().Replace('_', ' ');
}
