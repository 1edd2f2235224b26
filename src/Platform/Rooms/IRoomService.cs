namespace GaleFront.Platform.Rooms;

/// <summary>The way into a realtime room service. A refusal or a broken line fails the task.</summary>
public interface IRoomService
{
    Task<IRoomClient> Authenticate(string gameId, string connectionId, IReadOnlyDictionary<string, string> arguments);
}
