/*
 * Builds a pager for the rules on top of the stepped scrolling of ScrollStepDefault. Build adds
 * two handlers to OnPositionChanged: one switches the arrows off at the ends, the other colours
 * the dot of the current page.
 */
using GaleFront.Game.UI.Framework.Scrolling;

namespace GaleFront.Game.UI.Progress.Pass.Help;

/// <summary>Turns the pages of the rules.</summary>
public sealed class BattlePassInfoScrollController : ScrollStepDefault
{
    private int maxPositionsAmount;

    /// <summary>
    /// Positions count from 0, so three pages give 2.
    /// </summary>
    protected override int maxScrollPosition => maxPositionsAmount - 1;

    /// <summary>
    /// The sideways part of a swipe must beat both the upright part and the threshold. With a
    /// threshold of 20, a move of (-40, 30) passes, while (40, 50) and (15, 5) do not.
    /// </summary>
    protected override bool isHorisontalSwipe => MathF.Abs(deltaXPosition) > MathF.Max(MathF.Abs(deltaYPosition), scrollingThreshold);

    /// <summary>The pages between two arrows, over a dot for each.</summary>
    public static LinearLayout Build(Vector2 pageSize, params Component[] pages)
    {
        var scroller = new BattlePassInfoScrollController { maxPositionsAmount = pages.Length, scrollSpeed = 1.5f };
        Image[] dots = [.. pages.Select(_ => Kit.Icon("ui_disc", 20))];
        scroller.OnPositionChanged += scroller.ShowArrows;
        scroller.OnPositionChanged += position => Array.ForEach(dots, dot => dot.Color = dot == dots[position] ? Theme.Gold : Theme.Edge);
        return Kit.Column(
            Kit.Row(
                scroller.LeftButton = Kit.IconButton("icon_arrow_left", ButtonStyle.Secondary).Named("PreviousButton"),
                Kit.Scroll(Axis.Horizontal, Kit.Row([.. pages.Select(page => page.Size(pageSize.X, pageSize.Y))]).Gap(0))
                    .Size(pageSize.X, pageSize.Y).Into(out scroller.scrollRect).With(scroller),
                scroller.RightButton = Kit.IconButton("icon_arrow_right", ButtonStyle.Secondary).Named("NextButton")),
            Kit.Row(dots));
    }

    private void ShowArrows(int position)
    {
        LeftButton!.Interactable = position > minScrollPosition;
        RightButton!.Interactable = position < maxScrollPosition;
    }
}
