namespace GaleFront.Game.Net.Connectivity;

/// <summary>Abandons a battle against the bot when the connection stays away for three seconds.</summary>
public sealed class LocalInGameInternetCheck : Component
{
    private const float Patience = 3;

    private Routine? noInternetConfirmCoroutine;

    public void Init()
    {
        InternetReachability.OnInternetDisconnected += StartWaiting;
        InternetReachability.OnInternetConnected += StopWaiting;

        // It may have gone during the versus screen, when nobody was listening.
        if (!InternetReachability.IsInternetConnected)
        {
            StartWaiting();
        }
    }

    protected override void WhenDestroyed()
    {
        InternetReachability.OnInternetDisconnected -= StartWaiting;
        InternetReachability.OnInternetConnected -= StopWaiting;
    }

    private static void LeaveBattle()
    {
        if (!InternetReachability.IsInternetConnected)
        {
            Clock.TimeScale = 1;
            ManagerUtility.LevelLoader.GoToNoInternetScene();
        }
    }

    private void StartWaiting()
    {
        StopWaiting();
        noInternetConfirmCoroutine = After(Wait.RealSeconds(Patience), LeaveBattle);
    }

    private void StopWaiting() => StopRoutine(noInternetConfirmCoroutine);
}
