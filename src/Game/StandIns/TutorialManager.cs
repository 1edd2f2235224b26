/*
 * Takes the user's JSON for the tutorial without reading it.
 */
namespace GaleFront.Game.StandIns;

public sealed class TutorialManager : Component
{
    public void ParseTutorialData(JToken user) { }
}
