using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social;

/// <summary>The rewards for the last season. Coming soon.</summary>
public sealed class WindowSeasonRewards : Window;
