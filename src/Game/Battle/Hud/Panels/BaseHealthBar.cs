using GaleFront.Game.Battle.Core;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>The health of a base in its player's badge, labelled with its level. It flashes while the health is low.</summary>
public sealed class BaseHealthBar : Component, IProgressBar
{
    private const string LevelKey = "velmar:247";
    private const float Rim = 4f;
    private const float BarHeight = 36f;

    private Image healthImage = null!;
    private Label levelText = null!;
    private Tween flashTween = null!;
    private float endingLength;
    private int baseLevel;

    public float lowHealthThreshold { get; init; } = 0.25f;

    public float Value
    {
        get;
        set
        {
            if (value >= lowHealthThreshold)
            {
                flashTween.StopAtBeginning();
            }
            else if (!flashTween.Enabled)
            {
                flashTween.PlayForward();
            }

            field = value;
            healthImage.RectNode.Width = Maths.Lerp(0f, endingLength, value);
        }
    }

    public bool Enable
    {
        get => Node.ActiveSelf;
        set => SetActive(value);
    }

    /// <param name="side">The end towards which the bar shrinks.</param>
    public static BaseHealthBar Build(float width, Anchor side) => Kit.Widget<BaseHealthBar>(bar =>
    [
        // Round the bar, not over it: a flash on the empty part would pass for health.
        Kit.Image("ui_halo").Tinted(Theme.Bad).Fill()
            .Tweened(new TweenAlpha { From = 0f, Duration = 0.4f, Style = PlayStyle.PingPong }, out bar.flashTween),
        Kit.Image("ui_track").Fill(),
        Kit.Image("ui_fill").Size(bar.endingLength = width - 2f * Rim, BarHeight - 2f * Rim).At(side, Rim).Into(out bar.healthImage),
        Kit.Heading("", Theme.SmallestSize).At(side, 16).Into(out bar.levelText),
    ]).Size(width, BarHeight);

    public void Init(FractionType fraction, int level)
    {
        baseLevel = level;
        ShowLevel();
        healthImage.Sprite = fraction == BattleCore.Instance.PlayerFraction ? ManagerUtility.Sprite.playerTopHealth : ManagerUtility.Sprite.enemyTopHealth;
    }

    protected override void WhenEnabled() => Lang.OnLanguageChanged += ShowLevel;

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= ShowLevel;

    private void ShowLevel() => levelText.Text = TextTranslate.GetTextByPath(LevelKey) + baseLevel.Digits();
}
