namespace GaleFront.Game.UI.Social.Rating;

/// <summary>The plainest row of a top: a place, a name and a rating.</summary>
public sealed class TopPlayerItem(Label playerName, Label playerRating, Label number) : Component
{
    public void Init(string name, int rating, int position)
    {
        playerName.Verbatim().Text = name;
        playerRating.Text = $"{rating}";
        number.Text = $"{position}";
    }
}
