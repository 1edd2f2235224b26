/*
 * A window type that adds nothing to what Window does.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowCardInfo : Window;
