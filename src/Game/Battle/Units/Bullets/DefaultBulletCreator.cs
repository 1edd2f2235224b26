/*
 * Plays a soldier's shot in two halves: a routine that fires visible bullets from the muzzles, and
 * offline one DamageBullet that carries the hurt. The two share no state, so what is seen does not
 * decide whether or when the damage lands. Build sets the weapon up from its template, ShotBullet
 * starts both halves, and Stop ends only the visible one.
 */
using GaleFront.Game.Battle.Units.Templates;
using GaleFront.Game.Battle.View.Bullets;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Core.Sound;

namespace GaleFront.Game.Battle.Units.Bullets;

/// <summary>Shows a soldier's shots as volleys of flying bullets and, offline, sends their damage on its way.</summary>
public sealed class DefaultBulletCreator : Component, IBulletCreator
{
    private DamageBullet? bullet;

    public float BulletSpeed { get; set; }

    public float SleepToNextGun { get; set; }

    public float SleepToNextBullet { get; set; }

    public int CountBulletInShot
    {
        // A nonzero volley count of the weapon wins: with 3 volleys this answers 3 whatever was
        // set, with 0 it answers the set value.
        get => shotsAmount != 0 ? shotsAmount : field;
        set;
    }

    public int CountGun => WeaponAnchor.Count;

    /// <summary>The pool sid of the bullet that is seen.</summary>
    private int sid { get; init; }

    private IReadOnlyList<Node> WeaponAnchor { get; init; } = [];

    private IReadOnlyList<ShootEffect> shootEffects { get; init; } = [];

    private int shotsAmount { get; init; }

    private float ballisticAmplitute { get; init; }

    private bool isBalistic => ballisticAmplitute > 0;

    /// <summary>Builds a weapon of weapons.json and hangs its flash on each muzzle.</summary>
    public static DefaultBulletCreator Build(string weaponName, IReadOnlyList<Node> muzzles)
    {
        // A weapon without a sound of its own plays one named after the weapon.
        var weapon = UnitTemplates.Weapons[weaponName];
        var node = new Node("Weapon");
        node.Add(new EventSounds(new EventSounds.Entry(nameof(SfxEventType.PlayCast), $"Shot_{weapon.Sound ?? weaponName}")));
        return node.Add(new DefaultBulletCreator
        {
            sid = UnitTemplates.Bullets[weapon.Bullet].Sid,
            WeaponAnchor = muzzles,
            shootEffects = weapon.Muzzle is { } flash ? [.. muzzles.Select(muzzle => Flash(muzzle, flash))] : [],
            shotsAmount = weapon.Volleys,
            ballisticAmplitute = weapon.Arc,
            BulletSpeed = weapon.Speed,
            SleepToNextGun = weapon.GunDelay,
            SleepToNextBullet = weapon.VolleyDelay,
        });

        static ShootEffect Flash(Node muzzle, string model) => new(muzzle.AddChild(Models.Build(model)).GetAllInChildren<ParticleEmitter>());
    }

    public void ShotBullet(Vector3 targetPosition, IUnit owner, int damage, float timeDelay)
    {
        if (!owner.IsOnline)
        {
            // The first shot finds no bullet, so the constructor launches it; later shots reuse
            // the same one through Init. In the other order the first shot would be initialised
            // twice.
            bullet?.Init(owner, damage, timeDelay);
            bullet ??= new DamageBullet(owner, damage, timeDelay);
        }

        StartRoutine(ShootFromAllGun(targetPosition));
    }

    public void Stop()
    {
        foreach (var gun in shootEffects)
        {
            gun.effects.ForEach(effect => effect.Stop());
        }

        StopAllRoutines();
    }

    private IEnumerator<Wait> ShootFromAllGun(Vector3 targetPosition)
    {
        // The gun delay also follows the last gun, so two volleys are parted by both delays: with
        // 0.1 and 0.5 the pause is 0.6 seconds.
        for (var volley = 0; volley < shotsAmount; volley++)
        {
            SoundUtils.SfxEventSend(SfxEventType.PlayCast, Node);
            for (var gun = 0; gun < CountGun; gun++)
            {
                Fire(gun, targetPosition);
                yield return Wait.Seconds(SleepToNextGun);
            }

            yield return Wait.Seconds(SleepToNextBullet);
        }
    }

    private void Fire(int gun, Vector3 targetPosition)
    {
        // There is one flash for each muzzle, or none when the weapon names no muzzle model.
        if (gun < shootEffects.Count)
        {
            shootEffects[gun].effects.ForEach(static effect => effect.Play());
        }

        if (PoolController.Instance.Pop<BulletObject>(sid) is { } shown)
        {
            shown.speed = BulletSpeed;
            shown.InitBullet(WeaponAnchor[gun].Position, targetPosition, isBalistic, ballisticAmplitute);
        }
    }
}
