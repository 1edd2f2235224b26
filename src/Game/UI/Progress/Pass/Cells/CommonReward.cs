/*
 * Supplies the free track's side of a reward cell: its flag, its rewards and its look. IsOpen
 * stays as the base has it, so a tap asks for no ticket.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.UI.Progress.Pass.Cells;

/// <summary>A level's free reward.</summary>
public sealed class CommonReward : BPRewardBase
{
    public override BattlePassRewardType BattlePassRewardType => BattlePassRewardType.Common;

    public override bool IsTaken => reward.commonTaken;

    protected override AnalyticsEventType AnalyticsEventType => AnalyticsEventType.CommonBattlePassRewardTaken;

    protected override Dictionary<int, int>? rewards => reward.commonRewards;

    public static CommonReward Build() => Build(new CommonReward(), "pass_cell_free", iconsRise: 19);
}
