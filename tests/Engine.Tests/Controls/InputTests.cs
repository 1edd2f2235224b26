/*
 * Queues raw pointer and wheel events, steps frames and compares the touch phases that Input then
 * shows.
 */
namespace GaleFront.Engine.Tests.Controls;

public sealed class InputTests
{
    [Fact]
    public Task A_click_inside_one_frame_is_delivered_over_two() => Isolated.Run(() =>
    {
        Input.QueuePress(new(5, 5));
        Input.QueueRelease(new(5, 5));

        Assert.Equal(["Began", "Ended", ""], Phases(3));
    });

    [Fact]
    public Task A_wheel_notch_is_a_pinch_unless_the_button_is_held() => Isolated.Run(() =>
    {
        Input.QueueWheel(1);
        Assert.Equal(["Began Began", "Moved Moved"], Phases(2));
        Assert.False(Input.PointerHeld);
        // The two touches move apart by one notch's worth in the second frame.
        Assert.Equal(Input.PinchPerNotch, Input.Touches[1].Delta.X - Input.Touches[0].Delta.X);
        Assert.Equal([""], Phases(1));

        Input.QueuePress(default);
        // With the button down the wheel adds no second touch, so the phases are those of a plain
        // click.
        Input.QueueWheel(1);
        Input.QueueRelease(default);
        Assert.Equal(["Began", "Ended", ""], Phases(3));
    });

    /// <summary>
    /// Steps the app before each reading; an empty string means a frame without touches.
    /// </summary>
    private static List<string> Phases(int frames) =>
    [
        .. Enumerable.Range(0, frames).Select(_ =>
        {
            Frames.Step();
            return string.Join(' ', Input.Touches.ToArray().Select(touch => touch.Phase));
        }),
    ];
}
