namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>The hand of a tutorial battle, whose script may narrow the cells on which a card is played.</summary>
public sealed class TutorialPlayerHand : PlayerHand
{
    private List<int> avialableDeployPositions = [];
    private bool restrictDeployPositions;

    /// <summary>A tap outside these cells plays nothing; a card dropped outside them goes to the first.</summary>
    public void RestrictDeployPositions(List<int> newAvialableDeployPositions) =>
        (restrictDeployPositions, avialableDeployPositions) = (true, newAvialableDeployPositions);

    public void ClearRestrictDeployPositions() => restrictDeployPositions = false;

    protected override int DropCell(int cell) => MayTap(cell) ? cell : avialableDeployPositions.FirstOrDefault(-1);

    protected override bool MayTap(int cell) => !restrictDeployPositions || avialableDeployPositions.Contains(cell);
}
