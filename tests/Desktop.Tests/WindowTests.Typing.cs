/*
 * Types and pastes into the game's text fields with real key presses under a Russian layout. Press
 * sends key codes to the display, then steps the game until the text has arrived, because the keys
 * come through the display with a delay.
 */
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Desktop.Tests;

public sealed partial class WindowTests
{
    [Fact]
    public Task A_Russian_keyboard_types_a_name_and_pastes_a_transfer_code() => TestGame.Run(game =>
    {
        // The keys that bear Ш, к, в, а and л.
        const string NameKeys = "50+31 27 40 41 45";
        const string BackspaceKey = "22";
        const string PasteKeys = "37+55";

        using var display = new TestDisplay();
        display.UseLayout("ru");
        using var window = GameWindow.Open(Size);
        // The pump hangs on the frame steps, so each game step also takes in the window's events.
        Frames.Stepping += new WindowEvents(window, developerKeys: false).Pump;
        Frames.Stepped += window.FollowRequests;
        display.Do("windowfocus --sync %1");
        game.WaitForHome();

        WindowRename.Open();
        game.TapThrough("WindowRename/InputField");
        var name = game.Visible<TextInput>().Single();
        // One letter gives Backspace something to delete, and its disappearance proves that the
        // field receives keys before the name is typed.
        name.Text = "X";
        Press(BackspaceKey, () => name.Text == "");
        Press(NameKeys, () => name.Text == "Шквал");
        game.TapThrough("WindowRename/RenameButton");
        Assert.Equal("Шквал", game.StoredPlayer().Name);

        var (code, other) = game.AddPlayerWithCode();
        Clipboard.Text = code;
        game.OpenSettings("AccountButton", "CodeButton", "CodeInput");
        Press(PasteKeys, () => game.Visible<TextInput>().Single().Text == code);
        game.TapThrough("TakeButton");
        Assert.Contains(other, game.Texts());

        void Press(string keyCodes, Func<bool> hasArrived)
        {
            display.Do($"key --window 0 {keyCodes}");
            Await($"the keys {keyCodes}", () =>
            {
                game.Step();
                return hasArrived();
            });
        }
    });
}
