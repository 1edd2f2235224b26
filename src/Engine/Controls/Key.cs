namespace GaleFront.Engine.Controls;

/// <summary>The keys that the game reads: the back key, those of text editing, and the developer keys.</summary>
public enum Key
{
    Back,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    Copy,
    Paste,
    Space,
    Q,
    W,
}
