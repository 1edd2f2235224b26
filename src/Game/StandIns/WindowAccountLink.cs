/*
 * Adds a window type of its own with Window's behaviour unchanged.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowAccountLink : Window;
