namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Lets an animation event make a support strike.</summary>
public sealed class SupportCast(Node supportObject) : Component
{
    public void FinishCast() => supportObject.Require<ISupport>().Spell();
}
