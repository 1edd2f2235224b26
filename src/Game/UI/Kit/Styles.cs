namespace GaleFront.Game.UI;

public enum ButtonStyle
{
    /// <summary>Amber: the one main action of a screen.</summary>
    Primary,
    Secondary,
    Good,
    Bad,
    Blue,

    /// <summary>Looks shut, and can still be tapped to hear why.</summary>
    Locked,
}

public enum PanelStyle
{
    Plain,
    Raised,

    /// <summary>With an amber edge: the chosen or featured one.</summary>
    Accent,

    /// <summary>Sunken, for lists and slots.</summary>
    Well,
}

/// <summary>A dialog's width in canvas units. Its height follows what it holds.</summary>
public enum DialogSize
{
    Small = 800,
    Medium = 1120,
    Large = 1600,
}
