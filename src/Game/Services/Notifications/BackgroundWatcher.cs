namespace GaleFront.Game.Services.Notifications;

/// <summary>Hears when the player leaves the game and comes back. A desktop never pauses a game, so losing the focus counts as leaving too.</summary>
public abstract class BackgroundWatcher : Component
{
    private bool away;

    protected abstract void WhenLeft();

    protected abstract void WhenReturned();

    protected sealed override void WhenFocusChanged(bool focused) => Follow();

    protected sealed override void WhenPauseChanged(bool paused) => Follow();

    private void Follow()
    {
        if (away == (App.IsPaused || !App.HasFocus))
        {
            return;
        }

        away = !away;
        if (away)
        {
            WhenLeft();
        }
        else
        {
            WhenReturned();
        }
    }
}
