/*
 * Offers static calls for craft, confirmation and general dialogs. They show nothing and don't
 * invoke their actions, so code behind a confirmation does not run.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowSimple
{
    public static void EndCraft(int sid, int amount, Action? action) { }
    public static void VerificationWindow(Action OnConfirm, string title, string text) { }
    public static void AnyWindow(string title, string mainText, SimpleCallbackType type, Action? onSuccessAction) { }
}
