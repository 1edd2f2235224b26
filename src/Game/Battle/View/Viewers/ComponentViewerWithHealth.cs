/*
 * Manages a unit's health bar and floats texts over it. Subclasses call InitHealthBar and
 * DeactivateHealthBar in pairs, and between them each change of health ratio reaches the bar.
 * DamageView picks the colour and leaves the number to DamageShown.
 */
using GaleFront.Game.Battle.View.Bars;
using GaleFront.Game.Core.Sprites;

namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>A viewer whose unit has a health bar and can show floating texts.</summary>
public abstract class ComponentViewerWithHealth : ComponentViewerBase
{
    private const string BattleCanvasTag = "BattleCanvas";

    private HealthBarForUnit? healthBar;
    private Canvas? battleCanvas;

    public bool showHealth { get; init; } = true;

    public bool showHealthFromStart { get; init; } = true;

    /// <summary>Where floating texts appear.</summary>
    public Node? SpeakAnchor { get; set; }

    /// <summary>
    /// Reading this asks the canvas for a bar if there is none yet; HealthBarTransform just reports
    /// the one already taken, or null.
    /// </summary>
    public HealthBarForUnit HealthBar => healthBar ??= UnitsHealthCanvas.Instance.GetHealthBarForUnit(unit);

    public override Node? HealthBarTransform => healthBar?.Node;

    public bool HealthBarEnable
    {
        // The flag is tested first, so a unit without a bar does not request one.
        get => showHealth && HealthBar.Showed;
        set
        {
            if (!showHealth)
            {
                return;
            }

            if (value)
            {
                HealthBar.Show();
            }
            else
            {
                HealthBar.Hide();
            }
        }
    }

    public void Speak(string text) => Speak(text, Color.White, ReplicaType.Default);

    public void Speak(string text, Color colour, ReplicaType kind)
    {
        // Without an anchor the text is dropped silently.
        if (SpeakAnchor is null)
        {
            return;
        }

        // Looked up once and kept; the health canvas serves when no canvas has the tag.
        battleCanvas ??= Scenes.FindAll<Canvas>().Find(canvas => canvas.Node.Tag == BattleCanvasTag) ?? UnitsHealthCanvas.Instance.Require<Canvas>();
        ReplicaObject.Take().Init(battleCanvas, SpeakAnchor, text, colour, kind);
    }

    /// <summary>Floats the damage over the unit; a negative one is healing.</summary>
    public void DamageView(int value, bool isSplash)
    {
        if (value != 0)
        {
            // The colour follows the sign of the raw value, because DamageShown may drop it.
            Speak(DamageShown(value, isSplash).ToString(), value < 0 ? Color.Green : Color.Red, ReplicaType.Default);
        }
    }

    protected abstract int DamageShown(int value, bool isSplash);

    protected void InitHealthBar()
    {
        if (!showHealth)
        {
            return;
        }

        HealthBar.Init(unit);
        unit.Health.OnHealthRatioUpdate += HealthbarUpdate;
        if (showHealthFromStart)
        {
            HealthBar.Show();
        }
    }

    /// <summary>
    /// Does nothing when showHealth is off, as nothing was attached and the setter returns early.
    /// </summary>
    protected void DeactivateHealthBar()
    {
        unit.Health.OnHealthRatioUpdate -= HealthbarUpdate;
        HealthBarEnable = false;
    }

    private void HealthbarUpdate(float ratio) => HealthBar.SetValue(ratio);
}
