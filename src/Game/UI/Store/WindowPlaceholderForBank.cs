using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Store;

/// <summary>A window kept for a bank. Nothing opens it.</summary>
public sealed class WindowPlaceholderForBank : Window;
