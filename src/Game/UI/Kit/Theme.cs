using GaleFront.Game.Data.Cards;

// The kit's types live one namespace up: in one called Kit, that name would never reach the class.
namespace GaleFront.Game.UI;

/// <summary>The colours, sizes and finishes that every screen shares.</summary>
public static class Theme
{
    public const float Margin = 32;
    public const float Gap = 16;
    public const float ButtonHeight = 96;
    public const float SmallButtonHeight = 72;

    // The type scale: every text has one of these sizes.
    public const float GiantSize = 168;
    public const float BannerSize = 88;
    public const float DisplaySize = 64;
    public const float TitleSize = 56;
    public const float SubtitleSize = 46;
    public const float HeadingSize = 38;
    public const float LeadSize = 34;
    public const float BodySize = 30;
    public const float CaptionSize = 27;
    public const float SmallSize = 24;
    public const float SmallestSize = 22;

    /// <summary>Seconds that a thing takes to come or go.</summary>
    public const float EaseTime = 0.22f;

    public static readonly Color Backdrop = Color.Hex("#10161F");
    public static readonly Color Panel = Color.Hex("#1B2533");
    public static readonly Color Raised = Color.Hex("#283750");
    public static readonly Color Edge = Color.Hex("#46597A");
    public static readonly Color Ink = Color.Hex("#0A0F16");
    public static readonly Color Shade = Ink.WithAlpha(0.7f);

    public static readonly Color Text = Color.Hex("#F3EEE2");
    public static readonly Color QuietText = Color.Hex("#A3B1C6");

    public static readonly Color Gold = Color.Hex("#FFB52E");
    public static readonly Color Orens = Color.Hex("#8FD9C4");
    public static readonly Color Energy = Color.Hex("#B878FF");
    public static readonly Color Good = Color.Hex("#6FD25B");
    public static readonly Color Bad = Color.Hex("#F0524A");

    /// <summary>Lighter, so that small figures can be read on a dark plate.</summary>
    public static readonly Color BadText = Color.Hex("#FF8478");

    public static readonly Color RedSide = Color.Hex("#E8483C");
    public static readonly Color BlueSide = Color.Hex("#3A8DF0");
    public static readonly Color Neutral = Color.Hex("#D9D4C5");

    public static readonly Color Normal = Color.Hex("#9FB0C3");
    public static readonly Color Rare = Color.Hex("#3FA7F5");
    public static readonly Color Epic = Color.Hex("#B45CF2");
    public static readonly Color Legendary = Color.Hex("#FFA62B");

    /// <summary>For text on a panel.</summary>
    public static readonly TextMaterial Shadowed = new() { Shadow = Ink.WithAlpha(0.6f), ShadowDrop = 0.06f };

    /// <summary>For text over art.</summary>
    public static readonly TextMaterial Outlined = new() { Outline = Ink, OutlineWidth = 0.075f, Shadow = Ink, ShadowDrop = 0.07f };

    public static readonly TextGradient Steel = new(Color.White, Color.Hex("#C9D3E4"));
    public static readonly TextGradient Brass = new(Color.Hex("#FFF0A8"), Color.Hex("#FFA51F"));

    public static Color Of(CardRarity rarity) => rarity switch
    {
        CardRarity.Rare => Rare,
        CardRarity.Epic => Epic,
        CardRarity.Legendary => Legendary,
        _ => Normal,
    };
}
