using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social;

/// <summary>The welcome to a new league. Coming soon.</summary>
public sealed class WindowLeagueReached : Window;
