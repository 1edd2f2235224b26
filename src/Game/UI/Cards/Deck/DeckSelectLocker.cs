using GaleFront.Game.UI.Framework.Locks;

namespace GaleFront.Game.UI.Cards.Deck;

/// <summary>Holds a deck's button until the tutorial reaches a step.</summary>
public sealed class DeckSelectLocker(int unlockStep) : TutorialButtonLocker
{
    public override bool IsLocked => base.IsLocked && CurrentStep < unlockStep;
}
