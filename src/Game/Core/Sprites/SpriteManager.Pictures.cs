using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Core.Sprites;

public sealed partial class SpriteManager
{
    /// <summary>
    /// Keyed by the sid given to GetCurrencySprite. InitAtlases also registers every value for the
    /// shop and rewards, so an entry added here shows up in all three places.
    /// </summary>
    private static readonly Dictionary<int, string> currencySprites = new()
    {
        [2] = "icon_gold",
        [544] = "icon_orens",
        [704] = "icon_star",
        [749] = "icon_star_pass",
        [851] = "icon_star_daily",
    };

    /// <summary>
    /// Keyed by the numeric value of MaterialType. Several materials share the chest picture, so
    /// the picture doesn't tell them apart.
    /// </summary>
    private static readonly Dictionary<int, string> materialsSpritesForCards = new()
    {
        [2] = "icon_gold",
        [544] = "icon_orens",
        [576] = "icon_chest",
        [574] = "icon_chest",
        [603] = "icon_chest",
        [573] = "icon_chest",
    };

    /// <summary>By <see cref="CardRarity"/>.</summary>
    private static readonly string[] Rarities = ["normal", "rare", "epic", "legendary"];

    /// <summary>By <see cref="FilterType"/>.</summary>
    private static readonly string[] notificationFilterIcons = ["icon_mail", "menu_clans", "icon_upgrade"];

    /// <summary>By <see cref="ReplicaType"/>, after the default.</summary>
    private static readonly StatType[] ReplicaIcon =
        [StatType.Health, StatType.Damage, StatType.ReloadTime, StatType.Acuracy, StatType.Evansion, StatType.Defence, StatType.Speed];

    public Sprite whiteSprite => Pictures.Get("ui_white");
    public Sprite transparentSprite => Pictures.Get("ui_clear");
    public Sprite ErrorSprite => Pictures.Get("icon_question");
    public Sprite loadingBackground => Pictures.Get("title_front");

    public Sprite upgradeButton => Pictures.Get("ui_button_good");
    public Sprite lockedUpgradeButton => Pictures.Get("ui_button_locked");
    public Sprite enableButton => Pictures.Get("ui_button_primary");
    public Sprite lockButton => Pictures.Get("ui_button_locked");
    public Sprite activeSquareButton => Pictures.Get("ui_button_secondary");
    public Sprite inactiveSquareButton => Pictures.Get("ui_button_locked");
    public Sprite activeFBButton => Pictures.Get("ui_button_blue");

    public Sprite emptyCardSprite => Pictures.Get("ui_well");
    public Sprite cardIconSprite => Pictures.Get("icon_cards");
    /// <summary>
    /// The property says common where the enum says Normal; the other three use the same word in
    /// both.
    /// </summary>
    public Sprite commonCardSprite => GetCardByRarity(CardRarity.Normal);
    public Sprite rareCardSprite => GetCardByRarity(CardRarity.Rare);
    public Sprite epicCardSprite => GetCardByRarity(CardRarity.Epic);
    public Sprite legendaryCardSprite => GetCardByRarity(CardRarity.Legendary);
    public Sprite commonRandomCardSprite => GetRandomCardByRarity(CardRarity.Normal);
    public Sprite rareRandomCardSprite => GetRandomCardByRarity(CardRarity.Rare);
    public Sprite epicRandomCardSprite => GetRandomCardByRarity(CardRarity.Epic);
    public Sprite legendaryRandomCardSprite => GetRandomCardByRarity(CardRarity.Legendary);

    public Sprite activeBattlePassIcon => Pictures.Get("icon_crown");
    public Sprite inactiveBattlePassIcon => Pictures.Get("menu_pass");
    public Sprite bpRewardLevelReached => Pictures.Get("pass_level_reached");
    public Sprite bpRewardLevelUnreached => Pictures.Get("pass_level_ahead");

    public Sprite lockedSprite => Pictures.Get("icon_lock");
    public Sprite unlockedSprite => Pictures.Get("icon_unlock");
    public Sprite noInternetSprite => Pictures.Get("icon_no_connection");
    public Sprite copiedToClipboardSprite => Pictures.Get("icon_copy");
    public Sprite facebookSprite => Pictures.Get("icon_key");
    public Sprite googleSprite => Pictures.Get("icon_computer");
    public Sprite iosSprite => Pictures.Get("icon_play");
    public Sprite noAvatarSprite => Pictures.Get("icon_avatar");
    public Sprite noClanSprite => Pictures.Get("icon_no_clan");
    public Sprite forgottenLegionClanImage => Pictures.Get("icon_forgotten_legion");

    public Sprite ratingSprite => Pictures.Get("icon_trophy");
    public Sprite seasonRatingSprite => Pictures.Get("icon_season");
    public Sprite firstRatingPlaceEagle => Pictures.Get("rating_place_1");
    public Sprite secondRatingPlaceEagle => Pictures.Get("rating_place_2");
    public Sprite thirdRatingPlaceEagle => Pictures.Get("rating_place_3");

    public Sprite playerHealthSprite => Pictures.Get("bar_health_player");
    public Sprite enemyHealthSprite => Pictures.Get("bar_health_enemy");
    public Sprite playerTopHealth => Pictures.Get("hud_health_player");
    public Sprite enemyTopHealth => Pictures.Get("hud_health_enemy");

    public Sprite GetSquareButton(bool active) => active ? activeSquareButton : inactiveSquareButton;

    /// <summary>
    /// An unknown sid yields a null name and so the question mark: 2 gives icon_gold, 3 gives
    /// icon_question.
    /// </summary>
    public Sprite GetCurrencySprite(int sid) => PictureOr(currencySprites.GetValueOrDefault(sid), ErrorSprite);

    public Sprite GetMaterialSpriteForCard(MaterialType type) => PictureOr(materialsSpritesForCards.GetValueOrDefault((int)type), ErrorSprite);

    /// <summary>
    /// The picture name is the prefix plus the rarity's word, such as icon_card_epic, so each
    /// rarity needs a picture under both prefixes.
    /// </summary>
    public Sprite GetCardByRarity(CardRarity type) => OfRarity("icon_card_", type);

    public Sprite GetRandomCardByRarity(CardRarity type) => OfRarity("icon_card_random_", type);

    /// <summary>
    /// ElementAtOrDefault gives null for a negative or too large index instead of throwing, so an
    /// unexpected message kind shows the question mark.
    /// </summary>
    public Sprite GetNotificationFilterIcon(FilterType type) => PictureOr(notificationFilterIcons.ElementAtOrDefault((int)type), ErrorSprite);

    /// <summary>
    /// Infantry is the default, so a new class shows as infantry until it gets a case here.
    /// </summary>
    public Sprite GetUnitClassSprite(UnitClassType type) => Pictures.Get(type switch
    {
        UnitClassType.Airforces => "class_air",
        UnitClassType.Building => "class_building",
        UnitClassType.Vechicles => "class_vehicle",
        _ => "class_infantry",
    });

    /// <summary>Every rarity has the same white frame, to be tinted with <see cref="GetRarityColor"/>.</summary>
    public Sprite GetMaskForCardRarity(int cardRarity)
    {
        // The rarity only has to be in range, 0 to 3; the cast to uint makes negative numbers fail
        // the same test.
        if ((uint)cardRarity < Rarities.Length)
        {
            return Pictures.Get("ui_frame");
        }

        TWDebug.LogFormat("<color=red>ERROR!</color> No mask for '{0}' rarity", cardRarity);
        // A clear picture hides the frame, where the question mark would be tinted and drawn over
        // the card.
        return transparentSprite;
    }

    public Sprite GetStatSprite(StatType stat)
    {
        // Find is used because its null can be handled here, so a stat without art is logged and
        // still gets a picture. ReloadTime looks for stat_reloadtime; lower-casing is invariant so
        // that the name doesn't depend on the device's language.
        var sprite = Pictures.Find($"stat_{stat.ToString().ToLowerInvariant()}");
        if (sprite == null)
        {
            Log.Info($"No sprite in sprite manager for stat {stat}");
        }

        return sprite ?? ErrorSprite;
    }

    public Sprite? GetReplicaIcon(ReplicaType t)
    {
        // The table leaves out Default, so indexes are shifted by one: Live is 1 and reads entry
        // 0, Speed is 7 and reads entry 6. Default becomes -1, which as a uint is far past the end
        // and fails the test.
        if ((uint)(t - 1) < ReplicaIcon.Length)
        {
            return GetStatSprite(ReplicaIcon[(int)t - 1]);
        }

        // Default is meant to have no icon, so it returns null quietly; only a value missing from
        // the table is logged.
        if (t != ReplicaType.Default)
        {
            Log.Info($"[Error] no ReplicaIcon for {t}");
        }

        return null;
    }

    /// <summary>
    /// The fallback covers a null name only; a name without a picture is left to Pictures.Get.
    /// </summary>
    private static Sprite PictureOr(string? name, Sprite fallback) => name == null ? fallback : Pictures.Get(name);

    /// <summary>
    /// Out-of-range rarities give the empty card slot here, not the question mark that the other
    /// lookups use.
    /// </summary>
    private Sprite OfRarity(string prefix, CardRarity rarity) => Rarities.ElementAtOrDefault((int)rarity) is { } name ? Pictures.Get(prefix + name) : emptyCardSprite;

    private void InitAtlases()
    {
        SetHeroImagesAndUnitsImages(new(CardArt.Heroes), new(CardArt.ColoredHeroes), new(CardArt.Units));
        SetHeroAvatarsAtlas(new(CardArt.HeroAvatars));
        SetHeroLinksAtlas(new(CardArt.HeroLinks));
        SetCardsAtlas(new(CardArt.Cards));
        // Abilities share the card faces, which cover units, supports and heroes alike.
        SetUnitsAbilityAtlas(new(CardArt.Cards));
        SetChestsPreviewsAtlas(SpriteAtlas.Folder("chests"));
        SetleaguesAtlas(SpriteAtlas.Folder("leagues"));
        SetleaguesDivisionsAtlas(SpriteAtlas.Folder("divisions"));
        SetLoadingBackgroundsAtlas(SpriteAtlas.Folder("backgrounds"));
        // Offers can show either units or store goods, so both sets are joined into one atlas.
        SetOfferAtlas(new([.. CardArt.Units, .. CardArt.Goods]));
        InitSpritesDictionary(new(CardArt.Goods), shopItemsSprites, rewardsSprites);
        // These go to the rewards alone, whereas the goods above and the currencies below are
        // registered for the shop as well.
        InitSpritesDictionary(new([ratingSprite, seasonRatingSprite, activeBattlePassIcon, Pictures.Get("icon_experience"), Pictures.Get("icon_fuel")]), rewardsSprites);
        InitSpritesDictionary(new(currencySprites.Values.Select(Pictures.Get)), shopItemsSprites, rewardsSprites);
    }
}
