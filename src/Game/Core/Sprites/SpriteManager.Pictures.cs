namespace GaleFront.Game.Core.Sprites;

public sealed partial class SpriteManager
{
    public Sprite whiteSprite { get; } = new("white", Vector2.One);
    public Sprite transparentSprite { get; } = new("transparent", Vector2.One, new Texture(1, 1, [0, 0, 0, 0]));
    public Sprite emptyCardSprite => Pictures.Get("ui_well");
    public Sprite ErrorSprite => Pictures.Get("icon_question");

    public Sprite GetCardByRarity(CardRarity type) => type switch
    {
        CardRarity.Normal => Pictures.Get("icon_card_normal"),
        CardRarity.Rare => Pictures.Get("icon_card_rare"),
        CardRarity.Epic => Pictures.Get("icon_card_epic"),
        CardRarity.Legendary => Pictures.Get("icon_card_legendary"),
        _ => emptyCardSprite,
    };

    public Sprite GetCurrencySprite(int sid) => sid switch
    {
        2 => Pictures.Get("icon_gold"),
        544 => Pictures.Get("icon_orens"),
        704 => Pictures.Get("icon_star"),
        749 => Pictures.Get("icon_star_pass"),
        851 => Pictures.Get("icon_star_daily"),
        _ => ErrorSprite,
    };

    private void InitAtlases()
    {
        SetHeroImagesAndUnitsImages(new(CardArt.Heroes), new(CardArt.ColoredHeroes), new(CardArt.Units));
        InitSpritesDictionary(new(CardArt.Goods), shopItemsSprites, rewardsSprites);
        SetOfferAtlas(new(CardArt.Units));
        InitSpritesDictionary(SpriteAtlas.Folder("icons"), rewardsSprites);
        SetChestsPreviewsAtlas(SpriteAtlas.Folder("chests"));
        SetHeroAvatarsAtlas(new(CardArt.HeroAvatars));
        SetHeroLinksAtlas(new(CardArt.HeroLinks));
        SetleaguesAtlas(SpriteAtlas.Folder("leagues"));
        SetleaguesDivisionsAtlas(SpriteAtlas.Folder("divisions"));
        SetCardsAtlas(new(CardArt.Cards));
        SetUnitsAbilityAtlas(new(CardArt.Cards));
        SetLoadingBackgroundsAtlas(SpriteAtlas.Folder("backgrounds"));
    }
}
