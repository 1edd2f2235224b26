using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>Splash reaches only one of the squad's soldiers for the rest of its life.</summary>
public sealed class BuffSplashShield(int _ID, IUnit unit) : BuffWithEffects(unit, _ID, WholeBattle, 0)
{
    private const float DomeHeight = 3.5f;

    public override void StartEffect()
    {
        Order(new OnApplySplashShieldArguments());
        if (EffectObject.PlayOn(EffectType.SplashShield, Unit.UnitTransform, new Vector3(0, DomeHeight, 0)) is { } dome)
        {
            EffectPlaced(new() { [0] = [dome] });
        }
    }

    public override void EndEffect() => StopEffects();
}
