namespace GaleFront.Game.Battle.Units.Bullets;

/// <summary>A soldier's weapon.</summary>
public interface IBulletCreator
{
    /// <summary>Fires one shot at a world point; its damage lands after <paramref name="timeDelay"/> seconds.</summary>
    void ShotBullet(Vector3 targetPosition, IUnit owner, int damage, float timeDelay);
}
