using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress;

/// <summary>The battle pass tab. Coming soon.</summary>
public sealed class WindowBattlePass : Window;
