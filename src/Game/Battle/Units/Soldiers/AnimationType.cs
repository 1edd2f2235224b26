namespace GaleFront.Game.Battle.Units.Soldiers;

/// <summary>The animations that a soldier can be asked to play.</summary>
public enum AnimationType
{
    NotDefined = -1,
    Idle = 0,
    Move = 1,
    PrepareRun = 2,
    PrepareStop = 3,
    Attack = 4,
    Death = 5,
    Stun = 6,
    AlternativeStay = 7,
    MoveAndAttack = 8,
}
