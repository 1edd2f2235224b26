namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>Shares a column's height between the elite track above and the free one below, with the strip of the levels between them.</summary>
public sealed class BattlePassLayout : UiComponent
{
    private const float bottomElementPercentHeight = 0.44f;
    private const float constantMiddleElementHeight = 88;

    public static BattlePassLayout Build(Component top, Component bottom)
    {
        top.Fill(new Insets(0, 0, 0, constantMiddleElementHeight / 2)).RectNode.AnchorMin = new Vector2(0, bottomElementPercentHeight);
        bottom.Fill(new Insets(0, constantMiddleElementHeight / 2, 0, 0)).RectNode.AnchorMax = new Vector2(1, bottomElementPercentHeight);
        return Kit.Widget(new BattlePassLayout(), top, bottom);
    }

    /// <summary>Moves a widget's anchors to the height of the strip, in any parent that is as tall as the tracks.</summary>
    public static T OnStrip<T>(T widget) where T : Component
    {
        var rect = widget.RectNode;
        rect.AnchorMin = rect.AnchorMin with { Y = bottomElementPercentHeight };
        rect.AnchorMax = rect.AnchorMax with { Y = bottomElementPercentHeight };
        return widget;
    }
}
