namespace GaleFront.Game.UI.Framework.Scrolling;

/// <summary>What the scroll views that stop at whole pages have in common.</summary>
internal static class Paging
{
    public static int Clamp(int page, int pages) => Math.Clamp(page, 0, Math.Max(pages - 1, 0));

    public static float PositionOf(int page, int pages) => pages > 1 ? (float)Clamp(page, pages) / (pages - 1) : 0;

    /// <summary>Eases the view sideways to a normalised position, from the next frame on.</summary>
    public static IEnumerator<Wait> Ease(ScrollView view, float target, float speed, float tolerance)
    {
        yield return Wait.Frame;
        while (view.Range.X > 0 && MathF.Abs(view.HorizontalPosition - target) > tolerance)
        {
            view.HorizontalPosition = Maths.Lerp(view.HorizontalPosition, target, Clock.DeltaTime * speed);
            yield return Wait.Frame;
        }

        view.HorizontalPosition = target;
    }
}
