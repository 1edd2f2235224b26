using System.Reflection;
using System.Runtime.CompilerServices;

namespace GaleFront.Harness;

/// <summary>
/// A second player's whole game, on statics of its own and on the caller's thread. What it is given to do is copied across, so use
/// static lambdas, and let them return only numbers, strings and collections of those.
/// </summary>
public sealed class Rival : IDisposable
{
    private static TestGame? ownGame;

    private readonly Isolated.FreshContext context = new();
    private readonly StrongBox<bool> isFollowing = new();

    internal Rival(TestGameOptions options) => context.Call(Launch, options, isFollowing, new StrongBox<Action>(() => Frames.Step()));

    public void Do(Action<TestGame> deed) => context.Call(Perform, deed, null);

    public void Do<T>(T argument, Action<TestGame, T> deed) where T : notnull => context.Call(Perform, deed, argument);

    public T Ask<T>(Func<TestGame, T> question) => (T)context.Call(Perform, question, null)!;

    public void Dispose() => Do(static game => game.Dispose());

    internal void Follow() => Follow(isFollowing, () => context.Call(Frames.Step, 1));

    /// <summary>Steps the other game, unless this frame was itself stepped to keep up with it.</summary>
    private static void Follow(StrongBox<bool> isFollowing, Action step)
    {
        if (isFollowing.Value)
        {
            return;
        }

        isFollowing.Value = true;
        try
        {
            step();
        }
        finally
        {
            isFollowing.Value = false;
        }
    }

    // These two run in the rival's context. A box crosses over as it is, with whatever it holds.
    private static void Launch(TestGameOptions options, StrongBox<bool> isFollowing, StrongBox<Action> stepInviter)
    {
        ownGame = TestGame.Start(options);
        Frames.Stepped += () => Follow(isFollowing, stepInviter.Value!);
    }

    private static object? Perform(Delegate deed, object? argument) =>
        deed.Method.Invoke(deed.Target, BindingFlags.DoNotWrapExceptions, null, argument is null ? [ownGame] : [ownGame, argument], null);
}
