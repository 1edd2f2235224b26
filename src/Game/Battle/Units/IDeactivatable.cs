namespace GaleFront.Game.Battle.Units;

/// <summary>Something that can stop taking part in the battle and drop its subscriptions.</summary>
public interface IDeactivatable
{
    void Deactivate();
}
