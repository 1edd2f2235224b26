namespace GaleFront.Game.UI.Cards.Deck;

/// <summary>Gives the deck its title.</summary>
public sealed class WindowCardsDeckLocalisation(Label yourArmyText) : Component
{
    protected override void WhenCreated() => yourArmyText.Saying(CardTexts.YourArmy);
}
