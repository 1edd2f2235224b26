using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account;

/// <summary>Sound, language and the other settings. Coming soon.</summary>
public sealed class WindowSettings : Window;
