namespace GaleFront.Server.Rooms;

/// <summary>A lobby. Its players leave it as they are paired, and it goes with the last of them.</summary>
/// <param name="Data">The JSON text that its creator gave. Players with the same wishes give the same.</param>
internal sealed record Room(string Id, string Type, string Data)
{
    private const int Capacity = 45;

    /// <summary>In order of arrival.</summary>
    public List<Guest> Guests { get; } = [];

    public bool HasSpace => Guests.Count < Capacity;
}
