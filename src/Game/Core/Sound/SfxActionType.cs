namespace GaleFront.Game.Core.Sound;

/// <summary>The names of the actions in an object's event sounds.</summary>
public enum SfxActionType
{
    Shot,
    DoDamage,
    UIClick,
    Stop,
    Move,
}
