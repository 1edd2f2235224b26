using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.Data.Bots;

/// <summary>The opponent profiles that ship with the game.</summary>
public sealed class AIBotsAsset
{
    private const string FilePath = "data/bots.json";

    /// <summary>How far from the player's rating the search starts, and how much each step widens it.</summary>
    public int ratingBorder = 10;
    public List<AiBotAssetItem> AIPlayers = [];

    public static AIBotsAsset BuiltIn => field ??= GameJson.Map<AIBotsAsset>(GameJson.Parse(Content.ReadText(FilePath)));

    public int currentratingBorder { get; private set; }
    public int searchStep { get; private set; }

    /// <summary>A random profile among those of the player's league that are nearest in rating.</summary>
    public AiBotAssetItem GetBotByRating()
    {
        var rating = DataRating.PlayerRating;
        return GetBotByRating(rating, DataUtility.Rating.CurrentSeason?.GetDataLeagueByRating(rating)?.ID);
    }

    /// <summary>When the league has no profile, or the search cannot widen, this is the nearest profile there is.</summary>
    public AiBotAssetItem GetBotByRating(int rating, int? leagueId)
    {
        var ofLeague = AIPlayers.FindAll(profile => (int)profile.League == leagueId);
        searchStep = 0;
        do
        {
            currentratingBorder = ratingBorder * ++searchStep;
            if (ofLeague.FindAll(profile => Distance(profile) <= currentratingBorder) is { Count: > 0 } candidates)
            {
                return candidates[Rng.Range(0, candidates.Count)];
            }
        }
        while (ofLeague.Count > 0 && ratingBorder > 0);

        return (ofLeague.Count > 0 ? ofLeague : AIPlayers).MinBy(Distance) ?? throw new InvalidDataException("There are no bot profiles.");

        int Distance(AiBotAssetItem profile) => Math.Abs(profile.Rating - rating);
    }
}
