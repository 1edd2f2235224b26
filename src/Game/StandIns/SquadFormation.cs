/*
 * Gives an array of count zero vectors; a negative count throws.
 */
namespace GaleFront.Game.StandIns;

public static class SquadFormation
{
    public static Vector3[] GetFormation(int count) => new Vector3[count];
}
