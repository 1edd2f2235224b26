using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account;

/// <summary>The choice between two linked accounts. Coming soon.</summary>
public sealed class WindowAccountLink : Window;
