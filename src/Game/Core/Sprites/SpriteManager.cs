/*
 * Maps picture names to sprites for the UI and picks the colours of the battle sides. The atlas
 * setters fill dictionaries through InitSpritesDictionary, and the getters build a key from a
 * preview name or a sid and read them. Remote pictures take another way: the first request stores
 * a placeholder and starts a download, whose handler replaces the entry and raises OnSpriteLoaded.
 * Side colours come from the current battle, so CacheFactionColors has to run once
 * BattleCore.Current is set and before units ask for their colours.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Net.Profiles;

namespace GaleFront.Game.Core.Sprites;

/// <summary>The registry of shared pictures and colours. Every lookup has a fallback, so no widget is ever left without a sprite.</summary>
public sealed partial class SpriteManager : Component
{
    private const string redSuffix = "_full_red";
    private const string blueSuffix = "_full_blue";
    private const string BasicChestName = "wooden_chest_preview";

    /// <summary>
    /// Atlas keys are stored in lower case, but lookups compare names exactly as given, so a
    /// preview name with a capital letter misses and yields the fallback.
    /// </summary>
    private readonly Dictionary<string, Sprite> heroColoredSprites = [];
    private readonly Dictionary<string, Sprite> heroSprites = [];
    private readonly Dictionary<string, Sprite> unitsUpgradePreviews = [];
    private readonly Dictionary<string, Sprite> chestsSprites = [];
    private readonly Dictionary<string, Sprite> heroAvatarsSprites = [];
    private readonly Dictionary<string, Sprite> leagueSprites = [];
    private readonly Dictionary<string, Sprite> leagueDivisionsSprites = [];
    private readonly Dictionary<string, Sprite> heroLinksSprites = [];
    private readonly Dictionary<string, Sprite> cardsSprites = [];
    private readonly Dictionary<string, Sprite> unitsAbilitySprites = [];
    private readonly Dictionary<string, Sprite> loadingBackgrounds = [];
    private readonly Dictionary<string, Sprite> offerBackgrounds = [];
    private readonly Dictionary<string, Sprite> shopItemsSprites = [];
    private readonly Dictionary<string, Sprite> rewardsSprites = [];
    /// <summary>
    /// Keyed by preview name without any change of case. An entry that still holds ErrorSprite
    /// marks a picture that was asked for and has not arrived.
    /// </summary>
    private readonly Dictionary<string, Sprite> downloadedSprites = [];
    private readonly Dictionary<FractionType, Color> fractionColorsCache = [];
    private readonly Dictionary<FractionType, Color> spotFractionColorsCache = [];

    /// <summary>A remote picture has arrived.</summary>
    public static event Action<Sprite>? OnSpriteLoaded;

    public DownloadTextureList DownloadedTextures { get; private set; } = null!;

    /// <summary>The menu's background textures; null where the object that was given is none.</summary>
    public IReadOnlyList<Texture?> WindowBackgroundTextures { get; private set; } = [];

    /// <summary>
    /// Null until an atlas with this picture has been loaded into the chest dictionary; unlike the
    /// getters, it hands the miss to the caller.
    /// </summary>
    public Sprite? BasicChestSprite => chestsSprites.GetValueOrDefault(BasicChestName);

    /// <summary>
    /// Unknown sids are logged and give an empty name instead of null, so the lookups by sid simply
    /// miss and return their own fallback.
    /// </summary>
    public static string GetPreviewBySid(int sid)
    {
        var item = DataUtility.Storage.GetObjectBySid(sid);
        if (item == null)
        {
            Log.Info($"<color=red>ERROR.</color> Storage not contain object with sid: {sid}");
        }

        return item?.viewOrPreview ?? "";
    }

    /// <summary>
    /// A null preview is allowed: the key is then the bare suffix, and a miss is logged and gives
    /// transparentSprite. "knight" looks up "knight_full".
    /// </summary>
    public Sprite GetHeroSprite(string? spritePreview) =>
        Find(heroSprites, spritePreview + "_full", "ERROR. heroSprites not contain a sprite named: {0}");

    public Sprite GetHeroLinkSprite(string? spritePreview) =>
        Find(heroLinksSprites, spritePreview + "_cut", "<color=red>ERROR!</color> HeroLinkSprites doesn`t contain a sprite named: {0}");

    public Sprite GetHeroAvatarSprite(string? spritePreview, FractionType side = FractionType.Blue) =>
        Find(heroAvatarsSprites, spritePreview + (side == FractionType.Red ? "_small_red" : "_small"), "ERROR. heroAvatarsSprites not contain a sprite named: {0}");

    public Sprite GetOfferBackSprite(string spritePreview) =>
        Find(offerBackgrounds, spritePreview, "ERROR. offerBackgrounds not contain a sprite named: {0}");

    public Sprite GetLeagueSprite(string spritePreview) =>
        Find(leagueSprites, spritePreview, "ERROR. leagueSprites doesnt contain a sprite named: {0}");

    public Sprite GetLeagueSprite() => GetLeagueSprite(ManagerUtility.User.UserInfoData);

    public Sprite GetLeagueSprite(UserInfoData userInfo) => GetLeagueSprite(userInfo.statistic.global.battle.rating);

    /// <summary>The emblem of the current season's league for a rating.</summary>
    public Sprite GetLeagueSprite(int rating) => GetLeagueSprite(DataUtility.Rating.CurrentSeason?.GetDataLeagueByRating(rating)?.IconName ?? "");

    /// <summary>
    /// The key joins league and division, so "gold" with index 2 looks up "gold_d_2".
    /// </summary>
    public Sprite GetLeagueDivisionSprite(string leaguePreview, int divisionIndex) =>
        Find(leagueDivisionsSprites, $"{leaguePreview}_d_{divisionIndex}", "ERROR. leagueDivisionsSprites doesnt contain a sprite named: {0}");

    /// <summary>
    /// The switch binds tighter than the plus, so the suffix is chosen first and then appended:
    /// "knight" with Red gives "knight_full_red". A side that is neither red nor blue looks up the
    /// bare name. A miss is not logged.
    /// </summary>
    public Sprite GetColoredHeroSprite(string? preview, FractionType color) => heroColoredSprites.GetValueOrDefault(
        preview + color switch { FractionType.Red => redSuffix, FractionType.Blue => blueSuffix, _ => "" }, transparentSprite);

    public Sprite GetUnitUpgradePreview(string? preview) => unitsUpgradePreviews.GetValueOrDefault(preview ?? "", transparentSprite);

    public Sprite GetLoadingBackround(string preview) => loadingBackgrounds.GetValueOrDefault(preview, whiteSprite);

    /// <summary>
    /// ElementAtOrDefault covers the time before backgrounds are loaded: an index past the end
    /// gives null, and whiteSprite is shown.
    /// </summary>
    public Sprite GetRandomLoadingBackround() =>
        loadingBackgrounds.Values.ElementAtOrDefault(Rng.Cosmetic.Next(loadingBackgrounds.Count)) ?? whiteSprite;

    public Sprite GetUnitAbilitySprite(string? preview) => unitsAbilitySprites.GetValueOrDefault(preview ?? "") ?? emptyCardSprite;

    public Sprite GetShopItemSprite(string? preview) => shopItemsSprites.GetValueOrDefault(preview ?? "") ?? ErrorSprite;

    public Sprite GetCardSprite(int sid) => cardsSprites.GetValueOrDefault(GetPreviewBySid(sid)) ?? emptyCardSprite;

    public Sprite GetRewardSprite(int sid) => rewardsSprites.GetValueOrDefault(GetPreviewBySid(sid)) ?? ErrorSprite;

    public Sprite GetChestSprite(int sid) => chestsSprites.GetValueOrDefault(GetPreviewBySid(sid)) ?? ErrorSprite;

    /// <summary>
    /// Relies on the numeric value of a MaterialType being the id that GetCurrencySprite takes, so
    /// renumbering the enum changes the pictures.
    /// </summary>
    public Sprite GetMaterialSprite(MaterialType type) => GetCurrencySprite((int)type);

    /// <summary>
    /// Stops a missing preview here, since it would otherwise be stored as a key and sent as a
    /// download request.
    /// </summary>
    public Sprite GetDownloadedSprite(int sid) => GetPreviewBySid(sid) is { Length: > 0 } preview ? GetDownloadedSprite(preview) : ErrorSprite;

    public Sprite GetDownloadedSprite(string preview) => GetDownloadedSprite(ImageLink.GetImage(preview, "Material"));

    /// <summary>A placeholder until the picture has arrived; each picture is asked for once.</summary>
    public Sprite GetDownloadedSprite(ImageLink imagelink)
    {
        // The placeholder goes in before the request and the entry is read again after it, so a
        // picture that arrives during GetTexture is returned at once. Only the preview is the key:
        // links that differ in type or folder share one entry.
        if (downloadedSprites.TryAdd(imagelink.preview, ErrorSprite))
        {
            DownloadedTextures.GetTexture(imagelink);
        }

        return downloadedSprites[imagelink.preview];
    }

    /// <summary>
    /// Overwrites the placeholder, which works only if the sprite's Name equals the preview that
    /// was asked for.
    /// </summary>
    public void SetDownloadedSprite(Sprite sprite) => downloadedSprites[sprite.Name] = sprite;

    public Color GetFractionColor(FractionType fraction) => fractionColorsCache.GetValueOrDefault(fraction, Color.White);

    public Color GetSpotFractionColor(FractionType fraction) => spotFractionColorsCache.GetValueOrDefault(fraction, Color.White);

    public Color GetGhostHealthBarColor(FractionType fraction) => BySide(fraction, ghostHealthBarPlayerColor, ghostHealthBarEnemyColor);

    public Material GetNewFractionUnitsMaterial(FractionType fraction, Material mat)
    {
        // Tints a copy, because setting the colour on mat itself would recolour whatever else
        // shares it.
        var copy = mat.Copy();
        copy.SetColor(ShaderValues.TintColor, GetFractionColor(fraction));
        return copy;
    }

    /// <summary>Gives the player's colours to the player's side of this battle, whichever side that is.</summary>
    public void CacheFactionColors(IEnumerable<FractionType> fractions)
    {
        // Cleared first, so that no side of an earlier battle keeps its colour when the new list
        // leaves it out.
        fractionColorsCache.Clear();
        spotFractionColorsCache.Clear();
        foreach (var fraction in fractions)
        {
            fractionColorsCache[fraction] = BySide(fraction, playerColor, enemyColor);
            spotFractionColorsCache[fraction] = BySide(fraction, spotPlayerColor, spotEnemyColor);
        }
    }

    public void SetHeroImagesAndUnitsImages(SpriteAtlas? heroImagesAtlas, SpriteAtlas? heroImagesColoredAtlas, SpriteAtlas? unitsImagesAtlas)
    {
        InitSpritesDictionary(heroImagesAtlas, heroSprites);
        InitSpritesDictionary(heroImagesColoredAtlas, heroColoredSprites);
        InitSpritesDictionary(unitsImagesAtlas, unitsUpgradePreviews);
    }

    public void SetWindowBackgroundTextures(IEnumerable<object?> objects) => WindowBackgroundTextures = [.. objects.Select(item => item as Texture)];

    public void SetOfferAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, offerBackgrounds);

    /// <summary>
    /// One atlas serves chests, shop items and rewards. Rewards are also filled by the cards atlas,
    /// so for a name found in both, the atlas set first wins.
    /// </summary>
    public void SetChestsPreviewsAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, chestsSprites, shopItemsSprites, rewardsSprites);

    public void SetHeroAvatarsAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, heroAvatarsSprites);

    public void SetleaguesAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, leagueSprites);

    public void SetleaguesDivisionsAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, leagueDivisionsSprites);

    public void SetHeroLinksAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, heroLinksSprites);

    public void SetCardsAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, cardsSprites, rewardsSprites);

    public void SetUnitsAbilityAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, unitsAbilitySprites);

    public void SetLoadingBackgroundsAtlas(SpriteAtlas? atlas) => InitSpritesDictionary(atlas, loadingBackgrounds);

    protected override void WhenCreated()
    {
        DownloadedTextures = Node.Add<DownloadTextureList>();
        DownloadTextureList.OnSpriteLoad += SpriteLoadedInDownloadTextures;
        InitAtlases();
    }

    /// <summary>The first picture of a name stays, so a bundle only adds what was missing.</summary>
    private static void InitSpritesDictionary(SpriteAtlas? atlas, params Dictionary<string, Sprite>[] dictionaries)
    {
        // A null atlas adds nothing, so a setter can be called for an atlas that could not be
        // loaded.
        foreach (var sprite in atlas?.Sprites ?? [])
        {
            // Drops the mark of an instantiated copy, so that "Knight(Clone)" is stored as
            // "knight".
            var key = sprite.Name.Replace("(Clone)", "").ToLowerInvariant();
            Array.ForEach(dictionaries, dictionary => dictionary.TryAdd(key, sprite));
        }
    }

    /// <summary>
    /// Asks the battle which side is the player's. Without a current battle both comparisons fail,
    /// so the result is white, as it is for a side that takes no part.
    /// </summary>
    private static Color BySide(FractionType fraction, Color player, Color enemy) =>
        fraction == BattleCore.Current?.PlayerFraction ? player
        : fraction == BattleCore.Current?.EnemyFraction ? enemy
        : Color.White;

    private Sprite Find(Dictionary<string, Sprite> sprites, string key, string missMessage)
    {
        if (sprites.TryGetValue(key, out var sprite))
        {
            return sprite;
        }

        // Logged on each miss, with the key put into {0}. The miss is not remembered, so the
        // sprite is found once its atlas has been added.
        TWDebug.LogFormat(missMessage, key);
        return transparentSprite;
    }

    private void SpriteLoadedInDownloadTextures(Sprite sprite)
    {
        // Stored before the event is raised, so a listener that calls GetDownloadedSprite again
        // gets the real picture, not the placeholder.
        SetDownloadedSprite(sprite);
        OnSpriteLoaded?.Invoke(sprite);
    }

    /// <summary>The parts of a remote picture's address.</summary>
    public sealed record ImageLink(string preview, string icontype, string resourcesfolder, string fileextansion)
    {
        public static ImageLink GetImage(string preview, string icontype) => new(preview, icontype, "icons", "jpg");

        public static ImageLink GetBankImage(string preview) => new(preview, "Bank", "images", "jpg");
    }
}
