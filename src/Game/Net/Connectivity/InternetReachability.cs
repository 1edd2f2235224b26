using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Net.Connectivity;

/// <summary>The connectivity monitor: looks once a second and turns each change into an event.</summary>
public sealed class InternetReachability : Component
{
    private static bool previousInternetConnectedStatus;

    public static event Action? OnInternetConnected;

    public static event Action? OnInternetDisconnected;

    public static InternetReachability? Instance { get; private set; }

    /// <summary>The live state, for a decision about to be taken.</summary>
    public static bool IsInternetConnected => Reachability.IsConnected;

    /// <summary>In real seconds.</summary>
    public float checkInterval { get; init; } = 1;

    public static void WarnIfOffline()
    {
        if (!IsInternetConnected)
        {
            SystemMessage.Instance.NoInternetConnectionWarning();
        }
    }

    protected override void WhenCreated()
    {
        if (Instance is not null)
        {
            Node.Destroy();
            return;
        }

        Instance = this;
        Node.KeepAcrossScenes();

        // Starting from the live state, a connection that was there all along is not reported as having come back.
        previousInternetConnectedStatus = IsInternetConnected;
        StartRoutine(Watch());
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.RealSeconds(checkInterval);
            var connected = IsInternetConnected;
            if (connected != previousInternetConnectedStatus)
            {
                previousInternetConnectedStatus = connected;
                Log.Info(connected ? "<color=yellow>INTERNET CONNECTED!</color>" : "<color=yellow>INTERNET DISCONNECTED!</color>");
                Log.Guard(connected ? OnInternetConnected : OnInternetDisconnected);
            }
        }
    }
}
