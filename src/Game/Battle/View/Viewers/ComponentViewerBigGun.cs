/*
 * Colours the big gun's model and the shared indicator for the side that holds it. Init paints
 * both and subscribes; a change of side runs Deactivate and then Init, so the handlers are never
 * attached twice.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.View.Structures;

namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>Shows who holds the big gun.</summary>
public sealed class ComponentViewerBigGun : ComponentViewerBase
{
    public override void Init()
    {
        FractionIndicatorUpdate(unit.Info.Fraction);
        // Needs at least one soldier, since the gun's renderers come from the first.
        SideTint.Apply(unit.Info.Fraction, unit.Soldiers[0].renderersToChangeMaterial);
        unit.OnDeactivate += Deactivate;
        unit.Info.OnFractionChanged += OnFractionChanged;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        unit.OnDeactivate -= Deactivate;
        unit.Info.OnFractionChanged -= OnFractionChanged;
    }

    private static void FractionIndicatorUpdate(FractionType side)
    {
        // With no indicator view present, just the model is tinted.
        if (BigGunViewInstance.Instance is not { } view)
        {
            return;
        }

        view.FractionIndicator.Color = ManagerUtility.Sprite.GetFractionColor(side);
        view.FractionIndicatorTween.Restart();
    }

    private void OnFractionChanged(FractionType side)
    {
        Deactivate();
        Init();
    }
}
