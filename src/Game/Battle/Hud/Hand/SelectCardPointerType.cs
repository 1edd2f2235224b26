namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>Where the pointer is while a card is dragged.</summary>
public enum SelectCardPointerType
{
    None = 0,
    Hand = 1,
    Destroy = 2,
}
