using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.UI.Framework.Helpers;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>The badge over a unit: its class and level and, while it is hurt, a health strip whose ghost trails the damage.</summary>
public sealed partial class HealthBarForUnit : TrackItem
{
    private const int ghostHealthTicksAmount = 24;

    // Bars grow a little as the camera comes down, though less than the units do.
    private const float NearScale = 1.2f, FarScale = 0.85f, NearHeight = 21, FarHeight = 34;

    private readonly List<Node> separateLines = [];
    private IUnit? unit;
    private FractionType unitFraction;
    private float ghostStep;
    private Action? OnFinished;

    public required Node separateLinesHolder { get; init; }

    public required TweenScale healthScaleTween { get; init; }

    /// <summary>Fades the class icon and the level together.</summary>
    public required TweenAlpha badgeAlphaTween { get; init; }

    /// <summary>Slides the class icon and the level out of the strip's way.</summary>
    public required TweenPosition badgePositionTween { get; init; }

    public required Label levelText { get; init; }

    public required Image unitClassIcon { get; init; }

    public required Image unitClassBack { get; init; }

    public required Image levelBack { get; init; }

    public required Image healthImage { get; init; }

    public required Image ghostHealthImage { get; init; }

    /// <summary>The icon and the level are shown.</summary>
    public bool Showed { get; set; }

    /// <summary>The strip is open.</summary>
    public bool healthBarShowed { get; private set; }

    public void Init(IUnit unit)
    {
        healthScaleTween.ClearOnFinished();
        healthScaleTween.StopAtBeginning();
        badgePositionTween.StopAtBeginning();
        Follow(unit);

        (healthImage.FillAmount, ghostHealthImage.FillAmount, ghostStep) = (1, 1, 0);
        (Showed, healthBarShowed, OnFinished) = (true, false, null);
        badgeAlphaTween.SetOnFinished(ClassIconShowed);
        badgeAlphaTween.Restart();
    }

    public void SetValue(float ratio)
    {
        if (ratio < 1)
        {
            ShowHealthBar();
        }
        else
        {
            HideHealthBar();
        }

        healthImage.FillAmount = ratio;
        ghostStep = ratio > 0 ? (ghostHealthImage.FillAmount - ratio) / ghostHealthTicksAmount : 0;
        if (ratio > 0)
        {
            LowerGhost();
        }
    }

    public void ShowHealthBar()
    {
        if (!Showed || healthBarShowed)
        {
            return;
        }

        healthBarShowed = true;
        healthScaleTween.ClearOnFinished();
        healthScaleTween.Restart();
        badgePositionTween.Restart();
    }

    public void HideHealthBar(Action? onFinished = null)
    {
        if (!Showed || !healthBarShowed)
        {
            return;
        }

        healthBarShowed = false;
        healthScaleTween.SetOnFinished(badgePositionTween.PlayReverse + onFinished);
        healthScaleTween.PlayReverse();
    }

    public void Show(Action? onFinished = null)
    {
        if (Showed)
        {
            return;
        }

        (Showed, OnFinished) = (true, onFinished);

        // A hide may still be waiting for the strip to close, and would fade the badge out again.
        healthScaleTween.ClearOnFinished();
        badgePositionTween.StopAtBeginning();
        badgeAlphaTween.Restart();
    }

    public void Hide(Action? onFinished = null)
    {
        if (!Showed)
        {
            return;
        }

        if (healthBarShowed)
        {
            HideHealthBar(FadeOut);
        }
        else
        {
            FadeOut();
        }

        Showed = false;

        void FadeOut()
        {
            OnFinished = onFinished;
            badgeAlphaTween.ResetToEnd();
            badgeAlphaTween.PlayReverse();
        }
    }

    public void SetMode(HealthBarMode mode)
    {
        var colours = ManagerUtility.Sprite;
        unitClassIcon.Color = mode == HealthBarMode.NotEffective ? Color.Red : Color.White;
        unitClassBack.Color = mode switch
        {
            HealthBarMode.Effective => colours.effectiveModeColor,
            HealthBarMode.Average => colours.averageModeColor,
            HealthBarMode.NotEffective => colours.notEffectiveModeColor,
            _ => colours.GetFractionColor(unitFraction),
        };
    }

    public void PlaceSeparateLines()
    {
        if (unit is null)
        {
            return;
        }

        var count = 0;
        foreach (var share in BarParts.SeparateLines(unit.Health.MaxValue))
        {
            if (count == separateLines.Count)
            {
                separateLines.Add(AddSeparateLine(separateLinesHolder));
            }

            separateLines[count++].LocalPosition = Vector3.UnitX * ((share - 0.5f) * BarParts.StripSize.X);
        }

        for (var i = 0; i < separateLines.Count; i++)
        {
            separateLines[i].SetActive(i < count);
        }
    }

    protected override void LateUpdate()
    {
        if (App.IsDrawing && Camera.Main is { } camera)
        {
            Node.LocalScale = new Vector3(Maths.Lerp(NearScale, FarScale, Maths.InverseLerp(NearHeight, FarHeight, camera.Node.Position.Y)));
        }

        if (ghostStep > 0)
        {
            LowerGhost();
        }
    }

    private void Follow(IUnit followed)
    {
        var sprites = ManagerUtility.Sprite;
        (unit, unitFraction) = (followed, followed.Info.Fraction);
        levelText.Text = unit.Info.Level.ToString();
        levelBack.RectNode.Width = levelText.Text.Length > 1 ? TwoDigitPlate : OneDigitPlate;
        unitClassIcon.Sprite = sprites.GetUnitClassSprite(unit.Info.UnitClass);
        healthImage.Sprite = unitFraction == BattleCore.Instance.PlayerFraction ? sprites.playerHealthSprite : sprites.enemyHealthSprite;
        levelBack.Color = sprites.GetFractionColor(unitFraction);
        ghostHealthImage.Color = sprites.GetGhostHealthBarColor(unitFraction);
        SetMode(HealthBarMode.None);

        PlaceSeparateLines();
        unit.Health.OnMaxHealthChange -= PlaceSeparateLines;
        unit.Health.OnMaxHealthChange += PlaceSeparateLines;
        StartTracking(unit.Viewer.PointForHealthBar);
    }

    private void LowerGhost()
    {
        ghostHealthImage.FillAmount = MathF.Max(ghostHealthImage.FillAmount - MathF.Max(ghostStep, 0), healthImage.FillAmount);
        if (ghostHealthImage.FillAmount == healthImage.FillAmount)
        {
            ghostStep = 0;
        }
    }

    private void ClassIconShowed()
    {
        if (healthImage.FillAmount < 1)
        {
            ShowHealthBar();
        }

        OnFinished?.Invoke();
    }
}
