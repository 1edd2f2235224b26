/*
 * Shows a unit count against a limit and colours it by how full the map is. Init stores the limit
 * without drawing, so the label stays as it is until SetCurrentLimit is called.
 */
namespace GaleFront.Game.Battle.Hud.Panels;

/// <summary>Shows how many of the player's units stand on the map, against the limit.</summary>
public sealed class UnitsLimitPanel : Component
{
    private Image unitsIcon = null!;
    private Label limitText = null!;
    private Node limitTitle = null!;
    private int maxLimit;
    private int halfLimit;
    private int? shown;

    public Color goodLimitColor { get; init; } = Theme.QuietText;

    public Color mediumLimitColor { get; init; } = Theme.Text;

    public Color criticalLimitColor { get; init; } = Theme.Gold;

    /// <summary>What the tutorial points at.</summary>
    public Node limitTextObject => limitTitle;

    public static UnitsLimitPanel Build() => Kit.Widget<UnitsLimitPanel>(panel =>
    [
        Kit.Row(Kit.Icon("hud_squads", 44).Into(out panel.unitsIcon), Kit.Heading("", Theme.HeadingSize).Into(out panel.limitText)).Gap(8).Into(out panel.limitTitle),
    ]);

    /// <summary>
    /// Clearing shown makes the next SetCurrentLimit redraw even if the count is the same, which a
    /// changed limit needs.
    /// </summary>
    public void Init(int limit) => (maxLimit, halfLimit, shown) = (limit, Maths.RoundToInt(limit * 0.5f), null);

    public void SetCurrentLimit(int currentLimit)
    {
        if (currentLimit == shown)
        {
            return;
        }

        shown = currentLimit;
        limitText.Text = $"{currentLimit.Digits()}/{maxLimit.Digits()}";
        // The first match wins. With a limit of 10, half is 5: 0 is white, 1 to 4 good, 5 to 9
        // medium, 10 and above critical.
        unitsIcon.Color = limitText.Color =
            currentLimit == 0 ? Color.White
            : currentLimit < halfLimit ? goodLimitColor
            : currentLimit >= maxLimit ? criticalLimitColor
            : mediumLimitColor;
    }
}
