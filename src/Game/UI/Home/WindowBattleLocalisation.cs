namespace GaleFront.Game.UI.Home;

/// <summary>Words the battle buttons.</summary>
public sealed class WindowBattleLocalisation : Component
{
    public required Label campaignNameText { get; init; }

    public Label? tournamentButtonText { get; init; }

    protected override void FirstFrame()
    {
        campaignNameText.Saying("flash:1538560264444");
        tournamentButtonText?.Saying("flash:1538560379267");
    }
}
