using GaleFront.Game.Battle.Hud.Cards;

namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>The hand of a tutorial battle, whose script may narrow the cells on which a card is played.</summary>
public sealed class TutorialPlayerHand : PlayerHand
{
    private List<int> avialableDeployPositions = [];
    private bool restrictDeployPositions;

    public static new TutorialPlayerHand Build() => Build<TutorialPlayerHand, TutorialCardEffectivenessPanel, TutorialCardEffectivenessHolder>();

    /// <summary>Greys or frees every card but the hero's, and those that are dealt from now on.</summary>
    public void BlockCards(bool block)
    {
        OnCardAdded -= BlockAddedCard;
        if (block)
        {
            OnCardAdded += BlockAddedCard;
        }

        foreach (var card in Cards)
        {
            if (block)
            {
                card.BlockCard();
            }
            else
            {
                card.UnblockCard();
            }
        }
    }

    /// <summary>A tap outside these cells plays nothing; a card dropped outside them goes to the first.</summary>
    public void RestrictDeployPositions(List<int> newAvialableDeployPositions)
    {
        restrictDeployPositions = true;
        avialableDeployPositions = newAvialableDeployPositions;
    }

    public void ClearRestrictDeployPositions() => restrictDeployPositions = false;

    public override int DropCell(int cell) => MayTap(cell) ? cell : avialableDeployPositions.FirstOrDefault(-1);

    protected override bool MayTap(int cell) => !restrictDeployPositions || avialableDeployPositions.Contains(cell);

    private static void BlockAddedCard(CardItemForBattle card) => card.BlockCard();
}
