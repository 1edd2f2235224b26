/*
 * Draws a base's health as a fill whose width follows Value, beside a keep that carries the base's
 * level. Build lays out the images and stores the full width of the fill and the flash tween, both
 * of which the Value setter needs. Init then sets the level, the colour and the sprite for one
 * side. While the bar is enabled, a change of language writes the level text again.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>The health of a base, drawn as a wall that runs from its keep and crumbles back to it. It flashes while the health is low.</summary>
public sealed class BaseHealthBar : Component, IProgressBar
{
    private const string LevelKey = "velmar:247";
    private const float Rim = 3f;
    private const float BarHeight = 48f;
    private const float KeepWidth = 76f;

    private static readonly Color Rubble = Color.Hex("#2B3444");

    private Image healthImage = null!;
    private Image keepImage = null!;
    private Label levelText = null!;
    private Tween flashTween = null!;
    /// <summary>
    /// Width of the fill at full health, worked out in Build: a bar 524 wide leaves 524 - 76 - 2 *
    /// 3 = 442 inside the rim.
    /// </summary>
    private float endingLength;
    /// <summary>
    /// Kept so that the text can be rebuilt when the language changes.
    /// </summary>
    private int baseLevel;

    public float lowHealthThreshold { get; init; } = 0.25f;

    public float Value
    {
        get;
        set
        {
            // The threshold itself counts as healthy: at the default, 0.25 stops the flash and
            // 0.24 starts it.
            if (value >= lowHealthThreshold)
            {
                flashTween.StopAtBeginning();
            }
            else if (!flashTween.Enabled)
            {
                // Reached only while the tween is off, so that further damage does not disturb a
                // flash already under way.
                flashTween.PlayForward();
            }

            field = value;
            // The value is a share, not points: 0.5 of a full length of 442 gives 221.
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
        Kit.Image(Theme.Ink).Size(width - KeepWidth, BarHeight).At(side, KeepWidth).Holding(
            Kit.Image(Rubble).Fill(Rim),
            Kit.Image("ui_fill").Size(bar.endingLength = width - KeepWidth - 2f * Rim, BarHeight - 2f * Rim).At(side, Rim).Into(out bar.healthImage),
            Kit.Image("hud_wall").Fill()),
        Kit.Image("hud_keep").Size(KeepWidth + Rim, 56).At(side, 0, 4).Into(out bar.keepImage)
            .Holding(Kit.Heading("", Theme.SmallestSize).Size(KeepWidth, 28).At(Anchor.Bottom, 0, 4).Into(out bar.levelText)),
    ]).Size(width, BarHeight);

    public void Init(FractionType fraction, int level)
    {
        baseLevel = level;
        ShowLevel();
        keepImage.Color = ManagerUtility.Sprite.GetFractionColor(fraction);
        // The keep takes the colour of its fraction, but the wall's sprite depends on whether that
        // fraction is the one of the player at this device.
        healthImage.Sprite = fraction == BattleCore.Instance.PlayerFraction ? ManagerUtility.Sprite.playerTopHealth : ManagerUtility.Sprite.enemyTopHealth;
    }

    protected override void WhenEnabled() => Lang.OnLanguageChanged += ShowLevel;

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= ShowLevel;

    private void ShowLevel() => levelText.Text = TextTranslate.GetTextByPath(LevelKey) + baseLevel.Digits();
}
