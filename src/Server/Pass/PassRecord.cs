namespace GaleFront.Server.Pass;

/// <summary>The levels whose rewards a player has taken this season. The points and the ticket are stock.</summary>
public sealed class PassRecord
{
    public HashSet<int> Common { get; set; } = [];
    public HashSet<int> Elite { get; set; } = [];

    public HashSet<int> TakenOn(PassTrack track) => track == PassTrack.Elite ? Elite : Common;
}
