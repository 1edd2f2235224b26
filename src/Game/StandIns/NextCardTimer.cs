/*
 * A CustomTimer with nothing added, so it ticks every 0.1 seconds.
 */
namespace GaleFront.Game.StandIns;

public sealed class NextCardTimer : CustomTimer;
