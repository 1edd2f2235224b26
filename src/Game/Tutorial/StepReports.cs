using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Service;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Tutorial;

/// <summary>Tells the server of finished steps, one at a time: it refuses a step that overtakes the one before.</summary>
internal sealed class StepReports
{
    private readonly Queue<Report> unanswered = [];
    private int confirmedStep = int.MinValue;

    public bool AwaitsReply => unanswered.Count > 0;

    /// <summary>Whether a player state with this step was written before the server heard of the latest change.</summary>
    public bool IsOutdated(int serverStep) => AwaitsReply || serverStep < confirmedStep;

    public void Send(int finishedStep, Action<JObject> succeeded, Action failed)
    {
        unanswered.Enqueue(new Report(finishedStep, succeeded, failed));
        if (unanswered.Count == 1)
        {
            SendNext();
        }
    }

    private void SendNext()
    {
        if (!unanswered.TryPeek(out var report))
        {
            return;
        }

        if (InternetReachability.IsInternetConnected)
        {
            ServerBridge.SendRequest(new TutorialStepFinishedResponce(report.Step) { OnStepFinishedResult = Confirm, OnFailed = FailAll });
        }
        else
        {
            FailAll();
        }
    }

    private void Confirm(JObject reply)
    {
        var report = unanswered.Dequeue();
        confirmedStep = report.Step + 1;
        SendNext();
        report.Succeeded(reply);
    }

    private void FailAll()
    {
        var failed = unanswered.ToList();
        unanswered.Clear();
        failed.ForEach(report => report.Failed());

        // The next steps build on one that the server has not counted, so its word is needed now.
        ManagerUtility.User.CatchUp();
    }

    private sealed record Report(int Step, Action<JObject> Succeeded, Action Failed);
}
