using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account;

/// <summary>The request to rate the game. Coming soon.</summary>
public sealed class WindowRateGame : Window;
