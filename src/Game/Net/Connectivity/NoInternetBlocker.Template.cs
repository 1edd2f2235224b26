namespace GaleFront.Game.Net.Connectivity;

public sealed partial class NoInternetBlocker
{
    public static NoInternetBlocker Build()
    {
        var node = new Node(nameof(NoInternetBlocker));
        return node.Add(new NoInternetBlocker { holder = node.AddChild("Holder") });
    }
}
