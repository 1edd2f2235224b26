using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress;

/// <summary>The missions tab. Coming soon.</summary>
public sealed class WindowQuests : Window;
