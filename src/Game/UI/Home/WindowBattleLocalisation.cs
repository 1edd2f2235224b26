/*
 * Sets the battle captions once, in the component's first frame, and skips the tournament caption
 * if no such label was given.
 */
namespace GaleFront.Game.UI.Home;

/// <summary>Words the battle buttons.</summary>
public sealed class WindowBattleLocalisation : Component
{
    public required Label campaignNameText { get; init; }

    public Label? tournamentButtonText { get; init; }

    protected override void FirstFrame()
    {
        campaignNameText.Saying(HomeTexts.Fight);
        tournamentButtonText?.Saying(HomeTexts.Tournament);
    }
}
