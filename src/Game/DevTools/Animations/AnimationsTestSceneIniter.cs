/*
 * Downloads the game data over HTTP as soon as the component is created and hands the text to
 * DataUtility, asking again after a pause until a reply succeeds with some text in it. WhenCreated
 * sets the handler before it starts the routine, since Take invokes the handler once and then
 * drops it. Code that needs the data waits on isDataLoaded, which turns true only after the
 * handler has returned.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Startup;
using GaleFront.Platform;
using GaleFront.Platform.Web;

namespace GaleFront.Game.DevTools.Animations;

/// <summary>Fetches the game data for a scene that starts without the loader, the sign-in and the player.</summary>
public sealed class AnimationsTestSceneIniter : Component
{
    /// <summary>In real seconds.</summary>
    private const float RetryPause = 2;

    private readonly string serverUrl = Settings.ServerUrl + ApplicationLoader.GameDataPath;

    public static event Action<string>? OnJsonLoaded;

    public bool isDataLoaded { get; private set; }

    protected override void WhenCreated()
    {
        OnJsonLoaded = DataUtility.Instance.Init;
        StartRoutine(JSonLoad());
    }

    private IEnumerator<Wait> JSonLoad()
    {
        while (!isDataLoaded)
        {
            Log.Info("Wait untill data will be loaded ...");
            using (var request = Http.Get(serverUrl.URLAntiCacheRandomizer()))
            {
                yield return Wait.For(request);
                Take(request);
            }

            if (!isDataLoaded)
            {
                yield return Wait.RealSeconds(RetryPause);
            }
        }
    }

    private void Take(HttpOperation reply)
    {
        // A reply that succeeds with empty text logs nothing and leaves the flag false, so the
        // loop pauses and asks again.
        if (!reply.Succeeded)
        {
            Log.Warning("<color=red>ERROR.</color> Data is not loaded!!!");
        }
        else if (reply.Text != "")
        {
            Log.Info("Data loaded!!!");
            OnJsonLoaded?.Invoke(reply.Text);
            OnJsonLoaded = null;
            isDataLoaded = true;
        }
    }
}
