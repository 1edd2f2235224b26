/*
 * Fills in what MissionLine leaves open for a challenge: the analytics event and id key, the
 * medal's tint, and a plain "in progress" label in the action slot.
 */
using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.UI.Progress.Missions.Rows;

/// <summary>A challenge of the week. It cannot be changed.</summary>
public sealed class ChallengeItemUI : MissionLine
{
    protected override AnalyticsEventType AnalyticsType => AnalyticsEventType.ChallengeComplete;

    protected override string AnalyticsIDString => "challengeId";

    public static ChallengeItemUI Build() => Build(new ChallengeItemUI(), Theme.Epic, Kit.Label(MissionTexts.InProgress, Theme.CaptionSize).Tinted(Theme.QuietText));
}
