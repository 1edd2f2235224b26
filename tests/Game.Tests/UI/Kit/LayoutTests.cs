/*
 * Pins down the numbers of the layout and text code with small trees of widgets. Most tests spawn
 * a canvas, step a frame so that the layout runs, and compare rectangles in canvas units through
 * AssertRect. Others measure labels that were never put on a canvas. Rectangles start at the
 * bottom left and y grows upwards, which is why first children have the larger y.
 */
namespace GaleFront.Game.Tests.UI;

public sealed class LayoutTests
{
    /// <summary>
    /// The canvas covers at least 1920 by 1080 units and grows in one direction when the shape
    /// differs. A window of 1024 by 768 has a scale of 1024 / 1920, so its height becomes 768 /
    /// 0.533 = 1440 units.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(2560, 1080, 2560, 1080)]
    [InlineData(1024, 768, 1920, 1440)]
    public Task Pinned_widgets_follow_a_live_resize(int width, int height, float canvasWidth, float canvasHeight) => Isolated.Run(() =>
    {
        var corner = Kit.Box().Size(200, 100).At(Anchor.TopRight, 30, 60);
        var middle = Kit.Box().Grow();
        Kit.Canvas(0, corner, Kit.Row(Kit.Space(300), middle).Gap(0).Height(90).Along(Anchor.Bottom, 15, margin: 30)).Spawn();
        Frames.Step();

        Screen.Resize(width, height);
        Frames.Step();

        var scale = width / canvasWidth;
        // The corner box starts its own width plus the margin from the right, 200 + 30, and its
        // height plus the margin from the top, 100 + 60.
        AssertRect(new(canvasWidth - 230, canvasHeight - 160, 200, 100), corner, scale);
        // The growing box gets what is left: two margins of 30 and the space of 300 take 360
        // units, and its left edge is at 30 + 300.
        AssertRect(new(330, 15, canvasWidth - 360, 90), middle, scale);
    });

    [Fact]
    public Task A_column_hugs_its_shown_children_and_leaves_pinned_ones_alone() => Isolated.Run(() =>
    {
        var (first, second, third) = (Kit.Box().Size(100, 40), Kit.Box().Size(300, 50), Kit.Box().Size(100, 60));
        var pinned = Kit.Box().Size(10, 10).At(Anchor.BottomLeft);
        var column = Kit.Column(first, Kit.Row(second), third, pinned).Pad(20).Gap(10).Aligned(Anchor.Right).At(Anchor.BottomLeft);
        Kit.Canvas(0, column).Spawn();
        Frames.Step();
        // The width is the widest child and two pads, 300 + 40. The height is 40 + 50 + 60 with
        // two gaps of 10 and two pads of 20, which makes 210. The pinned box adds nothing.
        AssertRect(new(0, 0, 340, 210), column);
        // Aligned right inside the padding: 340 - 20 - 100 = 220 across, and 210 - 20 - 40 = 150
        // up.
        AssertRect(new(220, 150, 100, 40), first);
        AssertRect(new(0, 0, 10, 10), pinned);

        second.SetActive(false);
        third.Node.DestroyNow();
        Frames.Step();
        // The row around the hidden box is still shown, so it keeps its place with no height: 40 +
        // 10 + 40 of padding makes 90. The destroyed box takes its gap with it.
        AssertRect(new(0, 0, 140, 90), column);
    });

    [Fact]
    public Task A_grid_takes_as_many_columns_as_fit_and_grows_downwards() => Isolated.Run(() =>
    {
        var cells = Enumerable.Range(0, 5).Select(_ => Kit.Box()).ToArray();
        var grid = Kit.Grid(0, 100, 50, cells).Gap(10).Width(320).At(Anchor.BottomLeft);
        Kit.Canvas(0, grid).Spawn();
        Frames.Step();

        // Three columns fit exactly, as 3 x 100 + 2 x 10 = 320. Five cells need two rows, 2 x 50 +
        // 10 = 110 high, and the fifth is the second cell of the lower row.
        AssertRect(new(0, 0, 320, 110), grid);
        AssertRect(new(110, 0, 100, 50), cells[4]);
    });

    [Theory]
    [InlineData("AV", true)]
    [InlineData("Го", true)]
    [InlineData("HH", false)]
    [InlineData("17", false)]
    public Task Letters_are_kerned_and_digits_keep_their_places(string pair, bool closer) => Isolated.Run(() =>
    {
        // Kerning shows as a pair that is narrower than its two letters measured apart. The margin
        // keeps rounding from counting as kerning.
        Assert.Equal(closer, WidthOf(pair) < WidthOf(pair[..1]) + WidthOf(pair[1..]) - 0.01f);

        static float WidthOf(string text) => new Label { Text = text }.PreferredWidth;
    });

    [Fact]
    public Task A_text_in_pages_takes_as_many_as_its_box_needs() => Isolated.Run(() =>
    {
        var label = new RectNode { Size = new(300, 80) }.Add(new Label { Text = "one<br>two<br>three<br>four<br>five", Overflow = TextOverflow.Pages });
        // Three pages for five lines means that two lines fit in a height of 80. The count follows
        // the new height below without a frame in between.
        Assert.Equal(3, label.PageCount);
        label.RectNode.Height = 200;
        Assert.Equal(1, label.PageCount);
    });

    [Fact]
    public Task A_closing_tag_may_repeat_its_colour() => Isolated.Run(() =>
        Assert.Equal(Kit.Label("1st place").PreferredWidth, Kit.Label("<color=white>1st</color=white> place").PreferredWidth));

    [Fact]
    public Task A_caption_shrinks_before_it_is_cut_and_a_paragraph_makes_room_for_itself() => Isolated.Run(() =>
    {
        var (button, paragraph) = (Kit.Button("Go", ButtonStyle.Primary), Kit.Paragraph("<color=red>One</color> line"));
        var column = Kit.Column(button, paragraph).Gap(0).Width(400);
        Kit.Canvas(0, column).Spawn();
        Frames.Step();
        // Measured while the paragraph has a single line, as the unit for the height expected
        // later.
        var line = paragraph.RectNode.Height;

        (button.Caption.Text, paragraph.Text) = ("Забрать все награды", "Эти слова не уместятся в одной строке\nи это тоже");
        Frames.Step();
        Assert.InRange(button.Caption.FittedFontSize, Theme.SmallestSize, button.Caption.FontSize - 1);
        Assert.Empty(new UiDriver().OverflowingLabels());
        // The first sentence wraps into two lines and the line break adds a third. The column has
        // no gap, so its height is the button and three lines.
        Assert.Equal(Theme.ButtonHeight + 3 * line, column.RectNode.Height, 0.01f);

        button.Caption.Text += " за этот и прошлый сезон";
        // Now even the smallest size is too wide, so the caption is reported as overflowing.
        Assert.Equal([button.Caption], new UiDriver().OverflowingLabels());
    });

    [Fact]
    public Task A_dialogs_widgets_share_a_batch_and_a_steady_frame_of_it_allocates_nothing() => Isolated.Run(() =>
    {
        Kit.Canvas(0, Kit.Dialog<Box>(DialogSize.Small, _ =>
            [Kit.Header("Title", () => { }), Kit.Spinner(), Kit.Paragraph("Words"), Kit.Bar(Theme.Good, 0.5f)])).Spawn();
        Frames.Pass(1);

        // The panel is too tall for the atlas, so its own texture parts the shade below it from everything on it.
        var batches = Assert.Single(Canvas.DrawAll()).Batches;
        Assert.Equal(3, batches.Length);
        Assert.Same(batches[0].Texture, batches[2].Texture);

        // Counted after the dialog has settled and been drawn once, so the cost of building and
        // first drawing stays out. The spinner makes it a frame in which something moves.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames.Step();
        Canvas.DrawAll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    });

    private static void AssertRect(Rect expected, Component widget, float scale = 1)
    {
        var actual = widget.RectNode.WorldRect;
        // Dividing by the scale turns pixels back into canvas units. The errors of position and
        // size are added and share one tolerance.
        Assert.True((actual.Min / scale - expected.Min).Length() + (actual.Size / scale - expected.Size).Length() < 0.05f, $"{actual} is not {expected} x {scale}.");
    }
}
