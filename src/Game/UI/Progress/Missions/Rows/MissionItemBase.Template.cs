/*
 * Creates the widgets that MissionItemBase fills and remembers each in a field as it is made. A
 * row's template must call every one of these methods once while building, since Show uses all the
 * fields without a null check. Calling one twice would leave the first widget on screen but never
 * updated.
 */
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.UI.Progress.Missions.Rows;

// The widgets that every kind of row has, for its template to place.
public abstract partial class MissionItemBase
{
    private const float RewardSize = 108;

    private Node rewardsHolder = null!;
    private Button takeRewardBtn = null!;
    private Label questDescriptionText = null!;
    private Image goalIcon = null!;
    private ProgressBarWithText progressBar = null!;
    private Node highlights = null!;

    /// <summary>
    /// Starts without a picture; Show sets it from the mission.
    /// </summary>
    protected Image GoalIcon(float size) => Kit.Icon((Sprite?)null, size).Into(out goalIcon);

    protected Label Description(Label label) => label.Into(out questDescriptionText);

    protected ProgressBarWithText Bar() => ProgressBarWithText.Build().GrowWidth().Into(out progressBar);

    protected LinearLayout RewardTiles() => Kit.Row().Gap(8).Into(out rewardsHolder);

    protected KitButton TakeButton() => Kit.Button(MissionTexts.Collect, ButtonStyle.Good, TakeQuestReward).Named("TakeButton").Into(out takeRewardBtn);

    /// <summary>Lights the whole row while its reward waits.</summary>
    protected Box Highlights() =>
        Kit.Box(Kit.Image("pass_cell_glow").Fill().Tinted(Color.White.WithAlpha(0.6f)), Kit.Image("ui_frame").Fill().Tinted(Theme.Gold)).Fill().Into(out highlights);
}
