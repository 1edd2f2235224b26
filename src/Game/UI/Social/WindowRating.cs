using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social;

/// <summary>The rating tab. Coming soon.</summary>
public sealed class WindowRating : Window;
