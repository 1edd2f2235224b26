/*
 * Declares an empty, inheritable class with no state or behaviour.
 */
namespace GaleFront.Game.StandIns;

public class CellEffectBase;
