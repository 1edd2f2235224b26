/*
 * Takes requests to change to the menu or no-internet scene without acting on them.
 */
namespace GaleFront.Game.StandIns;

public sealed class LevelLoader
{
    public void GoToMenu() { }
    public void GoToNoInternetScene() { }
}
