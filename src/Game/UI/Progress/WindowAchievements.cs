using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress;

/// <summary>The list of achievements. Coming soon.</summary>
public sealed class WindowAchievements : Window;
