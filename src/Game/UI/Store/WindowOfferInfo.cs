using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Store;

/// <summary>What a special offer holds. Coming soon.</summary>
public sealed class WindowOfferInfo : Window;
