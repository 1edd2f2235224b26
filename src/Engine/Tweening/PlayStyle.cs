/*
 * Tween.ReachEnd picks its case by this once the factor reaches 0 or 1.
 */
namespace GaleFront.Engine.Tweening;

public enum PlayStyle
{
    Once,
    Loop,
    PingPong,
}
