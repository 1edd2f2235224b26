namespace GaleFront.Game.Battle.Units;

/// <summary>What a unit is doing.</summary>
public enum UnitStateType
{
    Idle = 0,
    Move = 1,
    Attack = 2,
    MoveAndAttack = 3,
    Death = 4,
    Stun = 5,
    Ghost = 6,
}
