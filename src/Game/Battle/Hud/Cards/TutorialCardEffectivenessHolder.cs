using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>A holder whose icon of one class can blink, for the tutorial to point at.</summary>
public sealed class TutorialCardEffectivenessHolder : CardEffectivenessHolder
{
    private readonly Tween[] blinkTweens = new Tween[Classes.Length];

    /// <summary>A class that has no icon stops all blinking.</summary>
    public void SetBlinking(UnitClassType unitClass)
    {
        foreach (var (slot, tween) in blinkTweens.Index())
        {
            if (Classes[slot] == unitClass)
            {
                tween.PlayForward();
            }
            else
            {
                tween.StopAtBeginning();
            }
        }
    }

    protected override Image Chip(UnitClassType unitClass, int slot) => base.Chip(unitClass, slot)
        .Tweened(new TweenScale(1f, 1.35f) { Duration = 0.35f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong }, out blinkTweens[slot]);
}
