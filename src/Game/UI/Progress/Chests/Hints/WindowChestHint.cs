/*
 * Shows a chest's name and contents in a bubble, looking the chest up by sid in the player's
 * current league. ChestHint calls Show with the sid and the point, and without a point nothing is
 * filled.
 */
namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>What a chest holds in the player's league.</summary>
public sealed class WindowChestHint : ChestHint
{
    private Label chestNameText = null!;
    private ChestContents contents = null!;

    public static WindowChestHint Build() => Kit.Widget<WindowChestHint>(hint =>
    [
        hint.hintHolder = Bubble.Build(720, Kit.Heading().Set(name => name.Gradient = Theme.Brass).Into(out hint.chestNameText), hint.contents = ChestContents.Build()),
    ]);

    protected override void Show(int sid, Vector2? point)
    {
        if (point == null)
        {
            return;
        }

        chestNameText.Text = TextTranslate.GetTitleForSid(sid);
        if (DataUtility.Rating.GetCurrentLeague()?.GetChestBySid(sid) is { } chest)
        {
            contents.Show(chest);
        }
        else
        {
            Log.Info($"Chest with sid {sid}is not in league data chest pool");
            // Hides the contents of the chest shown before; the bubble still appears with the
            // name.
            contents.Clear();
        }

        hintHolder.PointAt(point.Value, verticalOffset);
    }
}
