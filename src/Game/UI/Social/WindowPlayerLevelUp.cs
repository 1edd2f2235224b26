/*
 * Plays the level-up celebration as a chain in which each step starts the next. OpenWindow resets
 * the parts and starts the ribbon; its end drops the emblem, the end of the fall starts TurnLevel,
 * and the end of the number's pulse starts ShowRows, which brings in two stat rows and then the
 * close button. WhenCreated links the steps, so it has to run before the window opens. The button
 * begins to appear after about 0.35 + 0.3 + 0.7 + 0.9 + 0.1 + 0.4 + 0.5 + 0.3 = 3.55 seconds.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social;

/// <summary>Celebrates the player's new level, and shows what it adds to the base and the big gun.</summary>
public sealed partial class WindowPlayerLevelUp : Window
{
    private const string NewLevelKey = "newlevel";
    private const float ChargeDelay = 0.7f;
    private const float ChargeTime = 0.9f;
    private const float BurstLead = 0.1f;
    private const float timeBetweenItems = 0.5f;
    private const float CloseDelay = 0.3f;

    private int currentPlayerLevel;

    public static void Open() =>
        ManagerUtility.WindowManager.AddWindowToQueue<WindowPlayerLevelUp>(new() { [NewLevelKey] = 1 }, WindowPriority.OverOtherWindows);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        SoundUtils.PlaySfx(SoundNames.PlayerLevelUp);
        // Only the presence of the key counts. The 1 that Open stores is not read, and the level
        // comes from the user's data.
        if (!contentParams.Has(NewLevelKey))
        {
            CloseWindow();
            return;
        }

        // Kept for the whole celebration, so that the number and the stat rows agree. The user's
        // data already holds the new level: at 7, the emblem falls with 6 and turns to 7.
        currentPlayerLevel = ManagerUtility.User.UserInfoData.level;
        levelText.Text = $"{currentPlayerLevel - 1}";
        // The ribbon's tween is not in this list, because Restart below sets it back.
        foreach (var tween in (Tween[])[eagleAlphaTween, eagleScaleTween, levelScaleTween, closeButtonAlphaTween])
        {
            tween.StopAtBeginning();
        }

        foreach (var part in (Component[])[baseHealthStatItem, bigGunDamageStatItem, closeButtonAlphaTween])
        {
            part.SetActive(false);
        }

        mainBackTween.Restart();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        // Runs on the early close for a missing key too, as OpenWindow also leaves through this
        // method.
        ManagerUtility.User.GetUserState();
    }

    protected override void WhenCreated()
    {
        mainBackTween.SetOnFinished(DropEmblem);
        eagleScaleTween.SetOnFinished(() => StartRoutine(TurnLevel()));
        levelScaleTween.SetOnFinished(() => StartRoutine(ShowRows()));
    }

    private void DropEmblem()
    {
        eagleAlphaTween.PlayForward();
        eagleScaleTween.PlayForward();
        eagleFallParticles.Play();
    }

    private IEnumerator<Wait> TurnLevel()
    {
        yield return Wait.Seconds(ChargeDelay);
        chargeLevelParticles.Play();
        yield return Wait.Seconds(ChargeTime);
        levelUpParticles.GetAllInChildren<UiParticles>().ForEach(particles => particles.Play());
        yield return Wait.Seconds(BurstLead);
        levelText.Text = $"{currentPlayerLevel}";
        levelScaleTween.PlayForward();
    }

    private IEnumerator<Wait> ShowRows()
    {
        ShowRow(baseHealthStatItem, Constants.PLAYER_BASE_SID, StatType.Health);
        yield return Wait.Seconds(timeBetweenItems);
        ShowRow(bigGunDamageStatItem, Constants.BIG_GUN_SID, StatType.Damage);
        yield return Wait.Seconds(CloseDelay);
        closeButtonAlphaTween.SetActive(true);
        closeButtonAlphaTween.PlayForward();
    }

    /// <summary>
    /// Compares the stat at the old and the new level, each rounded down first: 104.9 and 110.2 are
    /// shown as 104 and 110. The squad has to exist in storage under this sid.
    /// </summary>
    private void ShowRow(PlayerStatUpgradeItem row, int sid, StatType stat)
    {
        var squad = DataUtility.Storage.GetObjectBySid<DataSquad>(sid)!;
        row.SetActive(true);
        row.Init(MathF.Floor(squad.GetStatValue(stat, currentPlayerLevel - 1)), MathF.Floor(squad.GetStatValue(stat, currentPlayerLevel)));
    }
}
