using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>The bar of whole energy points. It lights the part that the selected card would take, and lets it fade once it is spent.</summary>
public sealed class ProgressBarEnergy : Component, IProgressBar
{
    private const float FadedOut = 0.03f;

    private int energyCost;
    private Routine? fade;

    public required Image progressBarImage { get; init; }

    /// <summary>The cost preview: as wide as the full bar, with its pivot at its left edge.</summary>
    public required Image spendEnergyEffectImage { get; init; }

    public required float maxXEffectPosition { get; init; }

    /// <summary>The fill that the fading preview loses in a second.</summary>
    public float spendEnergySpeed { get; init; } = 2.5f;

    public float startAt { get; private set; }

    /// <summary>The preview shows energy that has been paid.</summary>
    public bool IsSpending => energyCost == 0;

    public float Value
    {
        get;
        set
        {
            if (value is >= 0f and <= 1f)
            {
                progressBarImage.FillAmount = field = value;
            }
            else
            {
                Log.Info("Value is out of range [0,1]");
            }
        }
    }

    public bool Enable
    {
        get => Node.ActiveSelf;
        set => SetActive(value);
    }

    public void Init(float start, float endAt)
    {
        if (start is >= 0f and <= 1f)
        {
            startAt = start;
        }
        else
        {
            Log.Error("Start valueis out of range [0,1]");
        }
    }

    /// <param name="cost">Below 1, the cost last shown.</param>
    public void ShowEnergyCost(int maxEnergy, int currentEnergy, int cost)
    {
        StopRoutine(fade);
        energyCost = cost < 1 ? energyCost : cost;
        var preview = spendEnergyEffectImage.RectNode;
        preview.AnchoredPosition = preview.AnchoredPosition with { X = maxXEffectPosition * (currentEnergy - energyCost) / maxEnergy };
        preview.LocalScale = preview.LocalScale with { X = (float)energyCost / maxEnergy };
        spendEnergyEffectImage.FillAmount = 1f;
    }

    public void SpendEnergy()
    {
        StopRoutine(fade);
        energyCost = 0;
        fade = StartRoutine(Fade());
    }

    public void CancelSpendEnergyEffect() => (energyCost, spendEnergyEffectImage.FillAmount) = (0, 0f);

    protected override void FirstFrame() => spendEnergyEffectImage.FillAmount = 0f;

    private IEnumerator<Wait> Fade()
    {
        while (spendEnergyEffectImage.FillAmount > FadedOut)
        {
            yield return Wait.EndOfFrame;
            spendEnergyEffectImage.FillAmount -= spendEnergySpeed * Clock.DeltaTime;
        }

        spendEnergyEffectImage.FillAmount = 0f;
    }
}
