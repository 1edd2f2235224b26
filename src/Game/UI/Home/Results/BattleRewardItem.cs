/*
 * Turns one part of a battle's outcome into a card. WindowBattleEnd builds the card hidden, calls
 * InitMaterial or InitChest to choose its face, width and content, and later calls Reveal to bring
 * it up. Both of the first two go through Present, which records whether the reward counts as a
 * gain; Reveal plays particles and sound only for a gain.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Home.Results;

/// <summary>One reward of a battle: an item, a change of rating, or the won chest.</summary>
public sealed partial class BattleRewardItem : Component
{
    private Node materialHolder = null!;
    private Label materialNameText = null!;
    private Label amountText = null!;
    private Image materialIcon = null!;
    private Node chestHolder = null!;
    private Label chestNameText = null!;
    private Image chestIcon = null!;
    private Node notEnoughSpaceHolder = null!;
    private Node chestAddedHolder = null!;
    private ChestRating chest = null!;
    private bool isGain;

    public void InitMaterial(int sid, int amount, bool positiveBonus)
    {
        Present(materialHolder, MaterialWidth, positiveBonus);
        materialNameText.Text = TextTranslate.GetTitleForSid(sid);
        amountText.Text = (positiveBonus ? "+" : "") + IntegerCut.CutInteger(amount);
        // A change of -12 is drawn in the bad colour and 0 in the quiet one; the good colour
        // depends on the caller's flag, not on the amount.
        amountText.Color = positiveBonus ? Theme.Good : amount < 0 ? Theme.Bad : Theme.QuietText;
        materialIcon.Sprite = ManagerUtility.Sprite.GetRewardSprite(sid);
    }

    /// <param name="isOverflow">No slot was free for it.</param>
    public void InitChest(ChestRating chest, bool isOverflow)
    {
        this.chest = chest;
        // A chest without a slot is no gain, so it comes up quietly.
        Present(chestHolder, ChestWidth, !isOverflow);
        chestIcon.Sprite = ManagerUtility.Sprite.GetChestSprite(chest.Sid);
        chestNameText.Text = TextTranslate.GetTitleForSid(chest.Sid);
        chestNameText.SetActive(!isOverflow);
        chestAddedHolder.SetActive(!isOverflow);
        notEnoughSpaceHolder.SetActive(isOverflow);
        if (isOverflow)
        {
            ManagerUtility.AnalyticsManager.SendWithPlayer(AnalyticsEventType.NoRoomForChest, []);
        }
    }

    public void Reveal()
    {
        // The card has been hidden since it was spawned; the restart makes it grow from now, not
        // from the time it was built.
        SetActive(true);
        Require<Tween>().Restart();
        if (isGain)
        {
            GetInChildren<UiParticles>()!.Play();
            SoundUtils.PlaySfx(SoundNames.PlayerLevelUpStat);
        }
    }

    /// <summary>
    /// Needs the chest that InitChest kept. Does nothing when there is no result window.
    /// </summary>
    public void OpenChestOutOfQueue() => WindowBattleEnd.Instance?.OpenChestInfo(WindowChestInfo.AfterBattle(chestIcon.Node, chest));

    private void Present(Node holder, float width, bool gain)
    {
        materialHolder.SetActive(holder == materialHolder);
        chestHolder.SetActive(holder == chestHolder);
        this.Width(width);
        isGain = gain;
    }
}
