namespace GaleFront.Game.Battle.View.Viewers;

/// <summary>The colours of a unit's path line: by its order, and by whether it is still selected.</summary>
public enum ColourScheme
{
    Move = 0,
    Attack = 1,
    MoveDeselect = 2,
    AttackDeselect = 3,
}
