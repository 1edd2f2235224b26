/*
 * Opens one dialog for many purposes by showing one of its four panels. The static methods store
 * the button actions in static fields and pass the content through Show as a dictionary;
 * OpenWindow then picks the panel by its type and lets it fill itself. The panels' buttons call
 * back into OkButtonClick and CancelButtonClick, which close the dialog and run the stored action.
 * A new kind of panel needs a SimpleCallbackType, a place in Build and a method that calls Show.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>Every generic notice and question. A button's action runs after the dialog has closed; the cross and the back key run none.</summary>
public sealed class WindowSimple : Window
{
    private const string Attention = "velmar:attention";

    /// <summary>In real seconds. A click so soon is the second one on the button that asked, and no answer.</summary>
    private const float ReadingTime = 0.3f;

    /// <summary>
    /// Shared by all calls, and set before Show because they don't travel in the dictionary.
    /// CloseWindow clears them.
    /// </summary>
    private static Action? successAction;
    private static Action? cancelAction;

    private SimpleWindowBase[] windows = [];
    private Node answerBlocker = null!;

    /// <summary>
    /// The blocker comes last so that it lies over the panels. BuySmthWindow needs its namespace
    /// here, because the method of that name hides the class.
    /// </summary>
    public static WindowSimple Build() => Kit.Widget<WindowSimple>(window =>
    [
        .. window.windows = [OkWindow.Build(window), OkWindowWithImage.Build(window), YesNoWindow.Build(window), Dialogs.BuySmthWindow.Build(window)],
        Kit.Box().Fill().Blocking().Into(out window.answerBlocker),
    ]);

    public static void AnyWindow(
        string title, string mainText, SimpleCallbackType type,
        string? approvalButtonText = null, string? cancelButtonText = null, Action? onSuccessAction = null, Action? onCancelAction = null)
    {
        if (type == SimpleCallbackType.OkWithImage)
        {
            Log.Error("this method can't work with OkWithImage type ");
        }

        (successAction, cancelAction) = (onSuccessAction, onCancelAction);
        Show(type, title, (SimpleKeys.MainText, mainText), (SimpleKeys.ApprovalCaption, approvalButtonText), (SimpleKeys.RefusalCaption, cancelButtonText));
    }

    public static void YesNoDialogue(
        Action? OnOkAction, Action? OnCancelAction, string title, string mainText, string? okButtonText = null, string? cancelButtonText = null) =>
        AnyWindow(title, mainText, SimpleCallbackType.YesNo, okButtonText, cancelButtonText, OnOkAction, OnCancelAction);

    public static void NotEnoughGold(Action? OnOkAction)
    {
        successAction = OnOkAction;
        Show(SimpleCallbackType.Ok, Text(CommonTexts.NotEnoughGoldTitle), (SimpleKeys.MainText, Text(CommonTexts.NotEnoughGold)), (SimpleKeys.ApprovalCaption, Text(CommonTexts.ToTheStore)));
    }

    public static void BuySmthWindow(string title, string description, int price, int priceSid, Action? OnAccept, Action? OnDecline = null)
    {
        (successAction, cancelAction) = (OnAccept, OnDecline);
        Show(SimpleCallbackType.BuySmth, title, (SimpleKeys.Description, description), (SimpleKeys.ApprovalCaption, price), (SimpleKeys.PriceSid, priceSid));
    }

    /// <summary>Asks before a step that can't be taken back, with "No" as the main button if the step is risky.</summary>
    public static void VerificationWindow(Action? successspend, string? title, string? text, bool isRisky = true)
    {
        successAction = successspend;
        Show(SimpleCallbackType.YesNo, title, (SimpleKeys.MainText, text), (SimpleKeys.IsRisky, isRisky));
    }

    /// <param name="MatterialSid">Unless it is -1, the button also closes the screen below.</param>
    public static void NeedMoreMaterials(int MatterialSid)
    {
        if (MatterialSid != -1)
        {
            // This dialog is already closed when the action runs, so the current window is by then
            // the one below.
            successAction = ManagerUtility.WindowManager.CloseCurrentWindow;
        }

        Notice(CommonTexts.Oops, CommonTexts.NeedMoreMaterials);
    }

    public static void BonusIsAlreadyTaken() => Notice(Attention, CommonTexts.BonusAlreadyTaken);

    public static void BonusIsNotAvialable() => Notice(Attention, CommonTexts.BonusNotAvailable);

    public static void ChestIsAlreadyOpening() => Notice(Attention, CommonTexts.ChestSlotBusy);

    public static void ChestNotOpenedYet() => Notice(Attention, CommonTexts.ChestStillClosed);

    public static void EndCraft(int sid, int amount, Action? successspend)
    {
        successAction = successspend;
        Show(SimpleCallbackType.OkWithImage, Text(CommonTexts.Crafted), (SimpleKeys.TextBeforeCount, Text(CommonTexts.YouReceived)), (SimpleKeys.Count, $"x{amount}"), (SimpleKeys.Sid, sid));
    }

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Without a type the panels stay as they are, which after Build is hidden.
        if (contentParams.Read<SimpleCallbackType?>(SimpleKeys.Type) is not { } type)
        {
            return;
        }

        foreach (var panel in windows)
        {
            panel.SetActive(panel.type == type);
            if (panel.type == type)
            {
                panel.Init(contentParams!);
            }
        }
    }

    public override void CloseWindow()
    {
        // Clearing both keeps one dialog's actions out of the next. NotEnoughGold,
        // VerificationWindow and EndCraft set only the success action, and the plain notices set
        // none, so they rely on this.
        successAction = cancelAction = null;
        base.CloseWindow();
    }

    public void OkButtonClick() => CloseAndRun(successAction);

    public void CancelButtonClick() => CloseAndRun(cancelAction);

    /// <summary>
    /// The blocker returns each time the dialog is enabled, so each new question is guarded.
    /// </summary>
    protected override void WhenEnabled()
    {
        answerBlocker.SetActive(true);
        After(Wait.RealSeconds(ReadingTime), () => answerBlocker.SetActive(false));
    }

    private static string Text(string key) => TextTranslate.GetTextByPath(key);

    private static void Notice(string titleKey, string textKey) => Show(SimpleCallbackType.Ok, Text(titleKey), (SimpleKeys.MainText, Text(textKey)));

    /// <summary>
    /// Drops null values, so that a panel finds no entry and uses its default: a question without a
    /// refusal caption shows YesNoWindow's "No" text. Type and title are added here; a caller that
    /// also passed either key would make ToDictionary throw on the duplicate.
    /// </summary>
    private static void Show(SimpleCallbackType type, string? title, params (string Key, object? Value)[] parts) =>
        ManagerUtility.WindowManager.OpenWindow<WindowSimple>(parts.Append((SimpleKeys.Type, type)).Append((SimpleKeys.Title, title))
            .Where(part => part.Item2 != null).ToDictionary(part => part.Item1, part => part.Item2!));

    /// <summary>
    /// The action arrives as an argument, read from its field before CloseWindow clears that field.
    /// Closing first also lets the action open another WindowSimple whose own actions are not
    /// wiped.
    /// </summary>
    private void CloseAndRun(Action? action)
    {
        CloseWindow();
        action?.Invoke();
    }
}
