/*
 * Empties the system's event queue and turns what it knows into queued input, a new screen size, a
 * change of focus or a request to quit. FrameLoop calls Pump ahead of each step of the game.
 * Handle chooses by the type of event and takes positions through the window, while KeyOf reduces
 * key presses to the engine's own keys. An event that matches no case is dropped.
 */
using SDL;
using static SDL.SDL3;

namespace GaleFront.Desktop.Windowing;

/// <summary>Hands the system's events to the engine. They come from a queue and are never polled, so that no short click is lost.</summary>
public sealed unsafe class WindowEvents(GameWindow window, bool developerKeys)
{
    public void Pump()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            Handle(next);
        }
    }

    /// <summary>
    /// Needs Ctrl or the GUI key, then the letter itself or its place on the keyboard. The place
    /// counts only if the layout gives a keycode above 127, SDLK_DELETE: Cyrillic "с" is 1089 and
    /// passes, while a Latin layout with "j" there (106) does not copy.
    /// </summary>
    private static bool IsShortcut(in SDL_KeyboardEvent pressed, SDL_Keycode letter, SDL_Scancode place) =>
        (pressed.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0
        && (pressed.key == letter || (pressed.scancode == place && pressed.key > SDL_Keycode.SDLK_DELETE));

    private void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                App.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                // Events are handled in their order, so a mouse event after a resize is flipped
                // against the new Screen.Height in ToScreen.
                window.ReportSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                App.SetFocus(happened.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.QueueMove(window.ToScreen(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                // SDL also reports touches as mouse events under this id, so one case serves both.
                Input.QueuePress(window.ToScreen(happened.button.x, happened.button.y), byFinger: happened.button.which == SDL_TOUCH_MOUSEID);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.QueueRelease(window.ToScreen(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.QueueWheel(happened.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(happened.key) is { } key:
                Input.QueueKey(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.QueueText(happened.text.GetText() ?? "");
                break;
        }
    }

    /// <summary>
    /// The order of the arms matters. The shortcuts stand above the test of WantsText, so copying
    /// works while a text is typed; Space, Q and W stand below it and then arrive only as text.
    /// Null makes Handle drop the press.
    /// </summary>
    private Key? KeyOf(in SDL_KeyboardEvent pressed) => pressed.key switch
    {
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,

        // Only the editing keys repeat: a held Escape must not close window after window.
        _ when pressed.repeat => null,
        SDL_Keycode.SDLK_ESCAPE => Key.Back,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,

        // By the key's place too, as a Cyrillic layout has no C or V.
        _ when IsShortcut(pressed, SDL_Keycode.SDLK_C, SDL_Scancode.SDL_SCANCODE_C) => Key.Copy,
        _ when IsShortcut(pressed, SDL_Keycode.SDLK_V, SDL_Scancode.SDL_SCANCODE_V) => Key.Paste,
        _ when !developerKeys || Input.WantsText => null,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_Q => Key.Q,
        SDL_Keycode.SDLK_W => Key.W,
        _ => null,
    };
}
