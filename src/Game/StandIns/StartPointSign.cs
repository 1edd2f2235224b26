/*
 * Creates the start sign's node and shows or hides it through Toggle; SetColor changes nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class StartPointSign : Component
{
    public Node rootTransform => Node;
    public static StartPointSign Build() => new Node("StartPointSign").Add<StartPointSign>();
    public void Toggle(bool isOn) => SetActive(isOn);
    public void SetColor(Color colour) { }
}
