namespace GaleFront.Game.Services.Analytics.Senders;

/// <summary>Sees to it that the campaign service on its node never starts in debug mode.</summary>
public sealed class AppsFlyerDebugController : Component
{
    protected override void WhenCreated() => Require<CampaignTracker>().IsDebug = false;
}
