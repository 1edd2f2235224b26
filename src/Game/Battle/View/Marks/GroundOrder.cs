namespace GaleFront.Game.Battle.View.Marks;

/// <summary>The sorting orders of what lies on the ground, from the bottom up. Smoke and fire, at 0, come over them all.</summary>
public static class GroundOrder
{
    public const int Area = -3;
    public const int Path = -2;
    public const int Mark = -1;
}
