using GaleFront.Game.Battle.Core;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>A health bar of world sprites, one unit long, whose line shrinks towards one end.</summary>
/// <param name="fixedEnd">-1 for the left end, 1 for the right.</param>
public abstract class WorldHealthBar(float fixedEnd) : Component, IProgressBar
{
    public required SpriteRenderer line { get; init; }

    public required SpriteRenderer flag { get; init; }

    public required Label levelLabel { get; init; }

    public abstract bool Enable { get; set; }

    public virtual float Value
    {
        get => line.Node.LocalScale.X;
        set
        {
            if (!Enable)
            {
                SetActive(false);
                return;
            }

            line.Node.LocalScale = new Vector3(value, 1, 1);
            line.Node.LocalPosition = line.Node.LocalPosition with { X = (1 - value) * fixedEnd / 2 };
        }
    }

    protected void ShowOwner(FractionType side, int level)
    {
        line.Color = flag.Color = ManagerUtility.Sprite.GetFractionColor(side);
        levelLabel.Text = level.ToString();
    }
}
