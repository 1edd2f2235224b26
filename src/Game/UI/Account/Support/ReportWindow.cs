using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Platform.Reports;

namespace GaleFront.Game.UI.Account.Support;

/// <summary>A window whose text becomes a report, together with the log, the system's description and a picture of the screen.</summary>
public abstract class ReportWindow : Window
{
    protected const string ApplicationId = "galefront";

    /// <summary>From the tap until the report is saved or has failed.</summary>
    protected bool IsSending { get; private set; }

    /// <summary>Says where the report went, or that it went nowhere, and keeps the form as it is while the player is offline.</summary>
    protected void Submit(string? email, string description)
    {
        if (!InternetReachability.IsInternetConnected)
        {
            SystemMessage.Instance.NoInternetConnectionWarning();
            return;
        }

        IsSending = true;
        ShowSending();

        // The window's own routines end when it is closed, and a report that is under way must not.
        ManagerUtility.CoroutineTools.StartRoutine(DebugConsole.SendReport(email, description, OnBugReportProgress, Finish));
    }

    /// <summary><see cref="IsSending"/> has changed.</summary>
    protected abstract void ShowSending();

    protected abstract void OnBugReportComplete(bool didSucceed, string? errorMessage);

    private static void OnBugReportProgress(float progress) => TWDebug.LogFormat("Report progress: {0}", progress);

    private void Finish(bool didSucceed, string? errorMessage)
    {
        IsSending = false;
        AccountNotices.Show(didSucceed ? AccountTexts.ReportSavedTo : AccountTexts.NotSavedTo, BugReport.Folder);
        if (!IsDestroyed)
        {
            ShowSending();
            OnBugReportComplete(didSucceed, errorMessage);
        }
    }
}
