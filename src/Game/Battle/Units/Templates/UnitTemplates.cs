/*
 * Loads the JSON templates on first use and keeps them, then offers a builder for each unit,
 * support and bullet under its pool sid. Available only lists the builders, and a node is made
 * when one of them is called. Squads, structures and the big gun all pass through Assemble, which
 * gives them the same basic parts, while supports and bullets have build methods of their own.
 * Available checks again on each call which soldier models exist, so its result can grow while the
 * templates stay as first read.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units.AddOns;
using GaleFront.Game.Battle.Units.BigGun;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.Units.Supports;
using GaleFront.Game.Battle.View.Bullets;
using GaleFront.Game.Battle.View.Structures;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Data.Cards;
using Newtonsoft.Json;

namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>Reads content/data/templates and builds from it everything that a battle takes from its unit pools.</summary>
public static class UnitTemplates
{
    /// <summary>
    /// A key that matches no member throws, so a misspelt optional setting is reported instead of
    /// quietly leaving its default in force.
    /// </summary>
    private static readonly JsonSerializerSettings Settings = new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        Converters = [new ColorConverter()],
    };

    /// <summary>
    /// Read on first access and then kept. Two soldiers with the same sid make ToDictionary throw,
    /// and as nothing is stored then, the next access reads the file again.
    /// </summary>
    public static IReadOnlyDictionary<int, SoldierTemplate> Soldiers => field ??= Read<SoldierTemplate[]>("squads").ToDictionary(soldier => soldier.Sid);

    public static IReadOnlyList<SupportTemplate> Supports => field ??= Read<SupportTemplate[]>("supports");

    public static IReadOnlyDictionary<string, WeaponTemplate> Weapons => field ??= Read<Dictionary<string, WeaponTemplate>>("weapons");

    public static IReadOnlyDictionary<string, BulletTemplate> Bullets => field ??= Read<Dictionary<string, BulletTemplate>>("bullets");

    public static IReadOnlyList<CrateTemplate> Crates => field ??= Read<CrateTemplate[]>("crates");

    /// <summary>The templates that can be built now. A league's squads join them once the bundle with their models is mounted.</summary>
    public static UnitsAsset Available() => new()
    {
        Units =
        [
            new("base", UnitsController.BASESID, BuildBase),
            new("base part", UnitsController.BASEPARTSID, BuildBasePart),
            new("big gun", UnitsController.BIGGUNSID, BuildBigGun),
            .. Soldiers.Values.Where(soldier => soldier.Sid != UnitsController.BIGGUNSID && Models.Exists(soldier.Model))
                .Select(soldier => new UnitAssetItem(soldier.Model, soldier.Sid, () => BuildSquad(soldier))),
            .. Supports.Select(support => new UnitAssetItem($"{support.Kind}", support.Sid, () => SupportObject.Build(support).Node)),
            .. Bullets.Select(bullet => new UnitAssetItem(bullet.Key, bullet.Value.Sid, () => BuildBullet(bullet.Value))),
        ],
    };

    /// <summary>A unit that only holds its cell.</summary>
    public static Node BuildEmpty(int sid) => Assemble(
        "empty unit", sid, new UnitEmpty(),
        new ComponentHealthEmpty(), new ComponentMoveEmpty(), new ComponentTargetEmpty(), new ComponentAttackEmpty(), new ComponentViewerEmpty());

    /// <summary>
    /// The squad gets a factory instead of soldiers, so each call of it builds a new soldier from
    /// the same template. Without a weapon both the target and the attack part are the empty ones;
    /// change them together, or a squad could aim without firing.
    /// </summary>
    private static Node BuildSquad(SoldierTemplate soldier)
    {
        var node = Assemble(
            soldier.Model, soldier.Sid, new UnitSquad { SoldierPrefab = () => SoldierCommponent.Build(soldier) },
            new ComponentHealthDefault(), new ComponentMoveDefault(), new ComponentCellEffect(), new ComponentViewerDefault(),
            soldier.Weapon is null ? new ComponentTargetEmpty() : new ComponentTargetDefault(),
            soldier.Weapon is null ? new ComponentAttackEmpty() : new ComponentAttackDefault());
        // Any kind other than None and Ambulance ends up as a GasTank, so a new kind needs its own
        // branch here.
        if (soldier.AddOn != AddOnKind.None)
        {
            node.Add<UnitAddOn>(soldier.AddOn == AddOnKind.Ambulance ? new Ambulance() : new GasTank());
        }

        return node;
    }

    private static Node BuildBase()
    {
        var tower = new UnitTower();
        var node = BuildStructure("base", UnitsController.BASESID, tower, new ComponentHealthDefault(), new ComponentViewerTower());
        node.Add(new EventSounds(new(nameof(SfxEventType.PlayDamage), SoundNames.Explosion), new(nameof(SfxEventType.UnitDie), SoundNames.ExplosionBig)));
        // Add returns the component, and its Node leads back to the root that was built above. The
        // effects need the tower itself, which is why it is kept in a variable.
        return node.Add(new BaseExplosionEffects { unit = tower }).Node;
    }

    private static Node BuildBasePart() =>
        BuildStructure("base part", UnitsController.BASEPARTSID, new UnitTowerPart(), new ComponentHealthBase(), new ComponentViewerEmpty());

    /// <summary>
    /// Structures neither move, aim nor fire, so only health and viewer differ between them.
    /// </summary>
    private static Node BuildStructure(string name, int sid, UnitStructure structure, UnitComponent health, UnitComponent viewer)
    {
        var node = Assemble(name, sid, structure, health, viewer, new ComponentMoveEmpty(), new ComponentTargetEmpty(), new ComponentAttackEmpty());
        // A structure has one soldier as its body, made at once and not through a factory. It is
        // both referenced by the structure and hung under the root, whose scale then applies to
        // it.
        structure.soldier = SoldierCommponent.BuildBuilding(sid);
        node.AddChild(structure.soldier.Node);
        return node;
    }

    /// <summary>
    /// Available leaves this sid out of the squads, so an entry for it in squads.json does not add
    /// a second builder.
    /// </summary>
    private static Node BuildBigGun() => Assemble(
        "big gun", UnitsController.BIGGUNSID, new UnitBigGun(),
        new ComponentHealthEmpty(), new ComponentMoveEmpty(), new ComponentTargetBigGun(), new ComponentAttackBigGun(), new ComponentViewerBigGun());

    private static Node BuildBullet(BulletTemplate bullet) => BulletObject.Build(bullet.Sid, bullet.Model, bullet.Impact, bullet.Sound, bullet.Vibrate).Node;

    /// <summary>
    /// Callers pass a health, move, target, attack and viewer part each, with an empty variant for
    /// what the unit cannot do. Don't leave one out: soldiers subscribe to their unit's target and
    /// attack without a null check.
    /// </summary>
    private static Node Assemble(string name, int sid, UnitBase unit, params ReadOnlySpan<UnitComponent> components)
    {
        // The scale undoes the factor that soldiers apply to their slots. With 100 local units to
        // a world unit the root would be scaled by 0.01, and a slot 2 world units out, stored as
        // 200, would show at 2.
        var node = new Node(name) { LocalScale = new Vector3(1 / UnitBase.LocalUnitsPerWorldUnit) };
        node.Add(unit);
        node.Add(new ComponentInfoDefault(sid, DataSquad.GetSquadSidForSoldierSid(sid)));
        node.Add<ComponentStatsDefault>();
        node.Add<ComponentBuffDefault>();
        foreach (var component in components)
        {
            node.Add(component);
        }

        return node;
    }

    /// <summary>
    /// The result is null for a blank file or a bare null, and that throws here. An empty array
    /// passes and gives an empty list.
    /// </summary>
    private static T Read<T>(string name) =>
        JsonConvert.DeserializeObject<T>(Content.ReadText($"data/templates/{name}.json"), Settings) ?? throw new InvalidDataException($"{name}.json is empty.");

    private sealed class ColorConverter : JsonConverter<Color>
    {
        /// <summary>
        /// The path in the message names the entry at fault, such as [2].Mark for the third
        /// support.
        /// </summary>
        public override Color ReadJson(JsonReader reader, Type objectType, Color existingValue, bool hasExistingValue, JsonSerializer serializer) =>
            Color.TryParse($"{reader.Value}", out var color) ? color : throw new JsonSerializationException($"{reader.Path} is not a colour.");

        public override void WriteJson(JsonWriter writer, Color value, JsonSerializer serializer) => writer.WriteValue(value.ToString());
    }
}
