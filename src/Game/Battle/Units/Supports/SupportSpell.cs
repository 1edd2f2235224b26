namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Lets an animation event put a part of a support away.</summary>
public sealed class SupportSpell : Component
{
    public void Deactivate(float time) => After(time, () => SetActive(false));
}
