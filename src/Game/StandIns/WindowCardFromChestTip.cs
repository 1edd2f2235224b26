/*
 * A distinct window type that inherits all its behaviour from Window.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowCardFromChestTip : Window;
