using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account;

/// <summary>The form for writing to support. Coming soon.</summary>
public sealed class WindowSupport : Window;
