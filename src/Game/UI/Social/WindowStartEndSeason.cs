using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social;

/// <summary>The news that a season has ended or begun. Coming soon.</summary>
public sealed class WindowStartEndSeason : Window;
