/*
 * Looks up battle pictures by name through Pictures: health bars, unit classes and the icons of
 * floating texts.
 */
namespace GaleFront.Game.Core.Sprites;

public sealed partial class SpriteManager
{
    public Sprite playerHealthSprite => Pictures.Get("bar_health_player");
    public Sprite enemyHealthSprite => Pictures.Get("bar_health_enemy");
    public Sprite playerTopHealth => Pictures.Get("hud_health_player");
    public Sprite enemyTopHealth => Pictures.Get("hud_health_enemy");
    public Sprite noClanSprite => Pictures.Get("ui_clear");

    public Sprite GetUnitClassSprite(UnitClassType type) => Pictures.Get(type switch
    {
        UnitClassType.Airforces => "class_air",
        UnitClassType.Building => "class_building",
        UnitClassType.Vechicles => "class_vehicle",
        _ => "class_infantry",
    });

    /// <summary>
    /// Live and ReloadSpeed are listed because their pictures are named after health and
    /// reloadtime. The rest use the lower-cased member name, so Damage gives stat_damage; Default
    /// has no icon.
    /// </summary>
    public Sprite? GetReplicaIcon(ReplicaType t) => t switch
    {
        ReplicaType.Default => null,
        ReplicaType.Live => Pictures.Get("stat_health"),
        ReplicaType.ReloadSpeed => Pictures.Get("stat_reloadtime"),
        _ => Pictures.Get($"stat_{t.ToString().ToLowerInvariant()}"),
    };
}
