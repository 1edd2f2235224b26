namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>The analytics services' starters and senders, which stay for the whole run.</summary>
public sealed class AnalyticsSenders : Component
{
    /// <summary>Add it to the start scene after the loader, whose first frame creates the manager that the senders register with.</summary>
    public static AnalyticsSenders Build()
    {
        var node = new Node(nameof(AnalyticsSenders));
        node.Add(new AdjustManualStarter { service = node.Add(new AttributionSettings()) });
        node.Add(new CampaignTracker());
        node.Add(new AppsFlyerDebugController());
        node.Add(new AdjustAnalyticsSender());
        node.Add(new AppsFlyerAnalyticsSender());
        node.Add(new DevToDevAnalyticsSender());
        node.Add(new FacebookAnalyticsSender());
        node.Add(new EngineAnalyticsSender());
        return node.Add(new AnalyticsSenders());
    }

    protected override void WhenCreated() => Node.KeepAcrossScenes();
}
