using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Helpers;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>The badge of a unit: its class and level and, while it is hurt, a health strip whose ghost trails the damage.</summary>
public sealed partial class HealthBarForUnit : TrackItem
{
    private const int ghostHealthTicksAmount = 24;

    // Bars grow a little as the camera comes down, though less than the units do.
    private const float NearScale = 1.35f, FarScale = 1, NearHeight = 21, FarHeight = 34;

    // The canvas units that a bar takes up at a scale of 1, and how many it moves in a second to get out of another's way.
    private const float ShutWidth = 40, OpenWidth = 62, Height = 23, DodgeSpeed = 140;

    /// <summary>A squad on the ground wears its bar at its feet: over its heads, the bar would hide the row behind.</summary>
    private static readonly Vector3 Feet = new(0, 0, -0.52f);

    private readonly List<Node> separateLines = [];
    private IUnit? unit;
    private FractionType unitFraction;
    private float ghostStep;
    private float dodge;
    private Action? OnFinished;

    public required Node separateLinesHolder { get; init; }

    public required TweenScale healthScaleTween { get; init; }

    /// <summary>Fades the class icon and the level together.</summary>
    public required TweenAlpha badgeAlphaTween { get; init; }

    /// <summary>Slides the class icon out of the strip's way, as <see cref="levelBackPositionTween"/> does the level.</summary>
    public required TweenPosition classIconPositionTween { get; init; }

    public required TweenPosition levelBackPositionTween { get; init; }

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

    /// <summary>Where on the canvas the bar would be if no other were in its way; none while it is not seen.</summary>
    public Rect? Seat { get; private set; }

    public void Init(IUnit unit)
    {
        healthScaleTween.ClearOnFinished();
        healthScaleTween.StopAtBeginning();
        ResetSlides();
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
        classIconPositionTween.Restart();
        levelBackPositionTween.Restart();
    }

    public void HideHealthBar(Action? onFinished = null)
    {
        if (!Showed || !healthBarShowed)
        {
            return;
        }

        healthBarShowed = false;
        healthScaleTween.SetOnFinished(SlideBack + onFinished);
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
        ResetSlides();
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

    /// <summary>Sizes the bar for the camera's height, and finds its <see cref="Seat"/>.</summary>
    public void TakeSeat(Camera camera, Vector2 canvas)
    {
        var scale = Maths.Lerp(NearScale, FarScale, Maths.InverseLerp(NearHeight, FarHeight, camera.Node.Position.Y));
        Node.LocalScale = new Vector3(scale);
        if (!Showed || unit is null)
        {
            Seat = null;
            return;
        }

        var anchor = camera.WorldToViewportPoint(unit.Viewer.PointForHealthBar.Position).XY() * canvas;
        var isOnFoot = unit is UnitSquad && unit.Info.UnitClass != UnitClassType.Airforces;
        var height = isOnFoot ? camera.WorldToViewportPoint(unit.UnitTransform.Position + Feet).Y * canvas.Y : anchor.Y;
        var size = new Vector2(healthBarShowed ? OpenWidth : ShutWidth, Height) * scale;
        Seat = new Rect(anchor with { Y = height } - size / 2, size);
        trackVerticalOffset = height - anchor.Y + dodge;
    }

    /// <summary>Whether the bar is seen at a point of the screen, anywhere from its class icon to its level.</summary>
    public bool IsSeenAt(Vector2 screenPoint)
    {
        var (left, right) = (unitClassBack.RectNode.WorldRect, levelBack.RectNode.WorldRect);
        return Seat is not null && Rect.Between(left.Min, new Vector2(right.XMax, left.YMax)).Contains(screenPoint);
    }

    /// <summary>Eases the bar towards a place so many canvas units above its seat.</summary>
    public void Dodge(float lift) => dodge = Maths.MoveTowards(dodge, lift, DodgeSpeed * Clock.DeltaTime);

    protected override void LateUpdate()
    {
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
        dodge = 0;
        ghostHealthImage.Color = sprites.GetGhostHealthBarColor(unitFraction);
        SetMode(HealthBarMode.None);

        PlaceSeparateLines();
        unit.Health.OnMaxHealthChange -= PlaceSeparateLines;
        unit.Health.OnMaxHealthChange += PlaceSeparateLines;
        StartTracking(unit.Viewer.PointForHealthBar);
    }

    private void ResetSlides()
    {
        classIconPositionTween.StopAtBeginning();
        levelBackPositionTween.StopAtBeginning();
    }

    private void SlideBack()
    {
        classIconPositionTween.PlayReverse();
        levelBackPositionTween.PlayReverse();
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
