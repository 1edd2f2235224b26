/*
 * Checks that pictures, models, weapons and bullets named in code and content exist, and that unit
 * models have the parts a battle needs. Names come from Sources as mentions and are looked up in
 * the registries by MustExist, while other faults are gathered as text for MustBeNone, so one
 * failure lists them together. The picture test for game data runs a whole game, because it asks
 * the live sprite manager; the others run isolated.
 */
using GaleFront.Game.Tests.Data;

namespace GaleFront.Game.Tests.Lint;

public sealed class ArtLint
{
    /// <summary>
    /// Holds for the squad as a whole: five soldiers of 900 triangles make 4500 and pass, five of
    /// 901 make 4505 and fail.
    /// </summary>
    private const int MostTrianglesInASquad = 4500;
    /// <summary>
    /// Counts the different meshes of one soldier's model; renderers that share a mesh count once.
    /// </summary>
    private const int MostMeshesInAUnit = 5;

    /// <summary>
    /// The first pattern wants a letter or digit before the closing quote, so a prefix such as
    /// "icon_" that code completes at run time is not taken for a picture's name.
    /// </summary>
    [Fact]
    public Task Every_picture_in_code_and_content_is_drawn() => Isolated.Run(() =>
        Sources.InCode("\"((?:icon|ui|stat|class|menu|fx)_[a-z0-9_]*[a-z0-9])\"")
            .Concat(Sources.InCode(@"Pictures\.Get\(""(\w+)""\)"))
            .Concat(Sources.In("content/data", "*.json", "\"(?:icon|crater|backdrop)\": \"(\\w+)\""))
            .Concat(Sources.In("content/models", "*", @"\bpicture (\w+)"))
            .MustExist("picture", name => Pictures.Find(name) is not null));

    [Fact]
    public Task The_registry_has_a_picture_for_all_that_the_game_data_shows() => TestGame.Run(game =>
    {
        var (sprites, storage, store) = (ManagerUtility.Sprite, DataUtility.Storage, DataUtility.Store);
        // Collects each picture with the place that shows it, and is judged only at the end.
        List<(string Place, Sprite Picture)> shown = [];
        foreach (var card in storage._allCards)
        {
            Show($"card {card.sid}", sprites.GetCardSprite(card.sid));
            Show($"card {card.sid}", card._cardType == CardType.Hero
                ? [sprites.GetHeroSprite(card.preview), sprites.GetHeroAvatarSprite(card.preview), sprites.GetHeroLinkSprite(card.preview),
                    sprites.GetColoredHeroSprite(card.preview, FractionType.Red), sprites.GetColoredHeroSprite(card.preview, FractionType.Blue)]
                : [sprites.GetUnitUpgradePreview(card.preview)]);
        }

        foreach (var league in DataUtility.Rating.Leagues)
        {
            Show($"league {league.ID}", [sprites.GetLeagueSprite(league.IconName), .. league.ChestsPoolData.Keys.Select(sprites.GetChestSprite)]);
            // The index counts from 0 but the division sprites from 1.
            Show($"league {league.ID}", [.. league.leagueDivisions.Select((_, index) => sprites.GetLeagueDivisionSprite(league.IconName, index + 1))]);
        }

        foreach (var sid in storage.Materials.Keys.Concat(storage.VirtualGoods.Keys))
        {
            Show($"item {sid}", sprites.GetRewardSprite(sid));
        }

        foreach (var pack in store.goldOffers.Concat(store.orenOffers))
        {
            Show($"{pack.market} pack {pack.id}", sprites.GetShopItemSprite(pack.firstReward!.Preview));
        }

        store.chestOffers.ForEach(chest => Show($"chest offer {chest.id}", sprites.GetShopItemSprite(chest.preview)));
        store.specialOffers.ForEach(offer => Show($"special offer {offer._id}", sprites.GetOfferBackSprite(offer.back), sprites.GetOfferBackSprite(offer.frontBack)));
        // Rewards that are cards are left out, since the first loop looks up card pictures.
        store.specialOffers.SelectMany(offer => offer.Reward.Concat(offer.Bonus)).Where(reward => storage.GetObjectBySid(reward.sid) is not DataCard).ToList()
            .ForEach(reward => Show($"offered item {reward.sid}", sprites.GetShopItemSprite(reward.Preview)));

        Sprite[] fallbacks = [sprites.ErrorSprite, sprites.emptyCardSprite, sprites.transparentSprite];
        shown.Where(entry => fallbacks.Contains(entry.Picture)).Select(entry => $"game.json, {entry.Place}: a picture is missing").MustBeNone();

        void Show(string place, params Sprite[] pictures) => shown.AddRange(pictures.Select(picture => (place, picture)));
    });

    [Fact]
    public Task Every_model_reads_and_every_one_that_is_named_exists() => Isolated.Run(() =>
    {
        // Building a model parses it, so a broken one throws here, and Assert.All reports the
        // failing names together.
        Assert.All(Models.Names, name => Models.Build(name));
        // The path finds arrays called "models" at any depth and takes their elements.
        var sitters = JObject.Parse(Content.ReadText("data/portraits.json")).SelectTokens("$..models[*]")
            .Select(model => new Mention($"{model}", $"portraits.json {model.Path}"));

        Sources.InCode(@"Models\.(?:Build|Get)\(""(\w+)""\)")
            .Concat(Sources.In("content/data/templates", "*.json", "\"(?:model|muzzle|cast)\": \"(\\w+)\""))
            .Concat(sitters)
            .MustExist("model", Models.Exists);
        // Follows the chain from squad to weapon to bullet; each name has to be a key of the next
        // table.
        Sources.In("content/data/templates", "squads.json", "\"weapon\": \"(\\w+)\"").MustExist("weapon", UnitTemplates.Weapons.ContainsKey);
        Sources.In("content/data/templates", "weapons.json", "\"bullet\": \"(\\w+)\"").MustExist("bullet", UnitTemplates.Bullets.ContainsKey);
    });

    [Fact]
    public Task Every_unit_has_what_the_battle_needs_of_its_model_within_the_budget() => Isolated.Run(() =>
    {
        Fixture.LoadShipped();
        DataUtility.Storage._allCards.OfType<DataSquad>().Where(squad => squad._cardType == CardType.Squad).SelectMany(Faults).MustBeNone();

        static IEnumerable<string> Faults(DataSquad squad)
        {
            // Only the first kind of soldier in a squad is examined, with its number of men.
            var (soldier, count) = squad._soldiers[0];
            var template = UnitTemplates.Soldiers[soldier];
            var (model, whole) = (Models.Build(template.Model), Models.Get(template.Model).Merged);
            // Some needs below depend on the unit: a Muzzle is asked for only if the template has
            // a weapon, and a Turret with its own animator only if FireOnMove is not 0 at level 1.
            var meshes = model.GetAllInChildren<MeshRenderer>().Select(renderer => renderer.Mesh).Distinct().Count();
            (bool Holds, string Fault)[] needs =
            [
                (model.Get<Animator>() is not null && model.Find("Body") is not null, "no animator or no Body"),
                (template.Weapon is null || model.Find("Muzzle") is not null, "no Muzzle"),
                (squad.GetStatValue(StatType.FireOnMove, 1) == 0 || model.Find("Turret")?.Get<Animator>() is not null, "no Turret to fire on the move"),
                (whole.Vertices.ToArray().Any(vertex => vertex.Tint > 0), "nothing in the side's colour"),
                (whole.TriangleCount * count <= MostTrianglesInASquad, $"{count} x {whole.TriangleCount} triangles"),
                (meshes <= MostMeshesInAUnit, $"{meshes} meshes"),
            ];
            return needs.Where(need => !need.Holds).Select(need => $"{template.Model}.model: {need.Fault}");
        }
    });
}
