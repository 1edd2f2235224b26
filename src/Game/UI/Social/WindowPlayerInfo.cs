using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social;

/// <summary>A player's profile.</summary>
public sealed class WindowPlayerInfo : Window;
