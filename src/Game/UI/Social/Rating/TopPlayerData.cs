namespace GaleFront.Game.UI.Social.Rating;

/// <summary>One row of a season's top. The fields are filled from a reply by name.</summary>
public sealed class TopPlayerData
{
    public int date;
    public string uid = "";
    public string aka = "";
    public string clan = "";
    public int level;
    public int position;

    /// <summary>Of the season.</summary>
    public int rating;

    /// <summary>Decides the league.</summary>
    public int globalRating;
}
