namespace GaleFront.Game.UI.Social.Rating;

/// <summary>What sets the first three places apart.</summary>
internal static class Podium
{
    public const int Places = 3;

    /// <summary>Null for any other place.</summary>
    public static (Color Colour, Sprite Emblem, string NameKey)? Of(int place)
    {
        var sprites = ManagerUtility.Sprite;
        return place switch
        {
            1 => (sprites.firstPlaceInRating, sprites.firstRatingPlaceEagle, RatingTexts.FirstPlace),
            2 => (sprites.secondPlaceInRating, sprites.secondRatingPlaceEagle, RatingTexts.SecondPlace),
            3 => (sprites.thirdPlaceInRating, sprites.thirdRatingPlaceEagle, RatingTexts.ThirdPlace),
            _ => null,
        };
    }

    /// <summary>Gives a row the colour and the emblem of its place, or takes them off.</summary>
    public static void Dress(int place, Image back, Image emblem)
    {
        var look = Of(place);
        back.SetActive(look is not null);
        back.Color = look?.Colour ?? Color.White;
        emblem.Sprite = look?.Emblem ?? ManagerUtility.Sprite.transparentSprite;
    }
}
