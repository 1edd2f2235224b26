/*
 * Shows the outcome of a battle and leads the player out of it. Open passes the result to
 * OpenWindow, which sets isWin and then the picture and sound that depend on it. ShowReward takes
 * the server's reply, builds all the cards hidden and lets Reveal bring them up in turn. The
 * button, an opened chest and a visit to the store all end in FinishBattle, which acts once and
 * only after canClose is set.
 */
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Realtime;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Store;
using GaleFront.Platform;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Home.Results;

/// <summary>Victory or defeat over the finished battle, and then the rewards one by one. Its return button is the only way out.</summary>
public sealed partial class WindowBattleEnd : Window
{
    private const float MarchFadeTime = 0.6f;
    private const string ResultKey = "result";
    private const float ReturnDelay = 2;
    private const float FirstRewardDelay = 1.25f;
    private const float RewardInterval = 0.5f;
    private const string TitleText = "flash:1557389699385";
    private const string LeavingText = "velmar:359";

    private Label resultText = null!;
    private WindowChestInfo windowChestInfo = null!;
    private Node SkullHolder = null!;
    private Node VictoryShine = null!;
    private Image ResultFlagImage = null!;
    private Node ResultWinText = null!;
    private Node ResultLoseText = null!;
    private RectNode rewardsHolder = null!;
    private Button returnButton = null!;
    /// <summary>
    /// Set by the first FinishBattle that gets through, so that later calls do not disconnect
    /// again.
    /// </summary>
    private bool leaving;

    public static WindowBattleEnd? Instance { get => field.OrNull(); private set; }

    public bool isWin { get; private set; }

    /// <summary>Whether the return button acts yet.</summary>
    public bool canClose
    {
        get => returnButton.Interactable;
        private set => returnButton.Interactable = value;
    }

    public static WindowBattleEnd? Open(bool won) => ManagerUtility.WindowManager.OpenWindow<WindowBattleEnd>(new() { [ResultKey] = won ? 1 : 0 });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Read as a nullable so that a defeat, sent as 0, differs from a missing value. When it is
        // missing, isWin keeps its value, false in a new window, and defeat is shown.
        if (contentParams.Read<int?>(ResultKey) is { } result)
        {
            isWin = result == 1;
        }
        else
        {
            Log.Error("There is no result of battle");
        }

        resultText.Saying(TitleText);
        returnButton.SetActive(true);
        ShowResult();
        // Comes before the result's own sound is sent, so that these stops cannot cut it off.
        SoundUtils.StopAllSfxInBus(SfxBusType.SFX);
        SoundUtils.StopAllSfxInBus(SfxBusType.UI);
        SoundUtils.FadePlayList(0, MarchFadeTime);
        SoundUtils.SfxEventSend(isWin ? SfxEventType.BattleWin : SfxEventType.BattleLose, Node);
        // Frees the button even if no rewards have come; the end of Reveal sets the same flag, and
        // the earlier of the two counts.
        After(ReturnDelay, () => canClose = true);
    }

    /// <summary>
    /// Left empty, so a general request to close does nothing and leaving goes through
    /// FinishBattle.
    /// </summary>
    public override void CloseWindow()
    {
    }

    /// <param name="data">The whole reply to the battle end request.</param>
    public void ShowReward(JObject data)
    {
        List<BattleRewardItem> rows = [];
        if (isWin && data.Data("chest").Record<ChestRating>() is { } chest)
        {
            AddRow().InitChest(chest, data.Data("overflowRatingChest").Bool() ?? false);
            // Removes the handlers of an earlier call first, so that each event holds this window
            // once.
            Unsubscribe();
            WindowChestInfo.OnChestOpen += ChestOpened;
            WindowBuySimple.OnRedirectToStore += OnVisitStore;
        }

        foreach (var (sid, amount) in data.Data("sbonus").IntTable().Where(item => item.Key != 0))
        {
            AddRow().InitMaterial(sid, amount, true);
        }

        AddRating("globalRating", MaterialType.GlobalRating);
        AddRating("seasonRating", MaterialType.SeasonRating);
        // Has to wait until every row is added, since the width is computed from all of them.
        FitRewards(rows);
        StartRoutine(Reveal(rows));

        BattleRewardItem AddRow()
        {
            rows.Add(BattleRewardItem.Build().Hidden().Spawn(rewardsHolder));
            return rows[^1];
        }

        void AddRating(string key, MaterialType rating)
        {
            // An absent rating gets no card, while a change of 0 gets one that is not a gain.
            if (data.Data(key).Int() is { } change)
            {
                AddRow().InitMaterial((int)rating, change, change > 0);
            }
        }
    }

    public void FinishBattle()
    {
        if (!canClose || leaving)
        {
            return;
        }

        leaving = true;
        Unsubscribe();
        resultText.Saying(LeavingText);
        ServerListener.Instance.ForceDisconect();
    }

    public void OpenChestInfo(Dictionary<string, object> contentParams, Action? OnClose = null)
    {
        // WhenCreated hid the holder, so it has to be shown again before the window opens in it.
        windowChestInfo.holderObject.SetActive(true);
        windowChestInfo.OpenWindow(contentParams, OnClose);
    }

    public void ChestOpened() => FinishBattle();

    public void OnVisitStore() => FinishBattle();

    public void ShareButton() => SocialManager.Instance.FBManager.Share(Settings.Get("ShareLink") ?? "", "Test title", "Test deswcription");

    protected override void WhenCreated()
    {
        Instance = this;
        windowChestInfo.holderObject.SetActive(false);
    }

    /// <summary>
    /// Both events are static and would otherwise go on calling a destroyed window.
    /// </summary>
    protected override void WhenDestroyed() => Unsubscribe();

    private void ShowResult()
    {
        var emblem = (isWin ? VictorySkull() : DefeatSkull()).Spawn(SkullHolder);
        ResultFlagImage.Sprite = Pictures.Get(isWin ? "result_flag_victory" : "result_flag_defeat");
        VictoryShine.SetActive(isWin);
        ResultWinText.SetActive(isWin);
        ResultLoseText.SetActive(!isWin);
        // The particles are started over when the emblem lands, so that their bursts go with the
        // impact.
        emblem.Require<Tween>().AddOnFinished(() => emblem.GetAllInChildren<UiParticles>().ForEach(Replay));

        static void Replay(UiParticles particles)
        {
            particles.Stop();
            particles.Clear();
            particles.Play();
        }
    }

    private IEnumerator<Wait> Reveal(List<BattleRewardItem> rows)
    {
        // Counted from the start of the routine, three cards come up at 1.25, 1.75 and 2.25, and
        // canClose is set at 2.75. With no cards it is set at 1.25.
        yield return Wait.Seconds(FirstRewardDelay);
        foreach (var row in rows)
        {
            row.Reveal();
            yield return Wait.Seconds(RewardInterval);
        }

        canClose = true;
    }

    private void Unsubscribe()
    {
        WindowChestInfo.OnChestOpen -= ChestOpened;
        WindowBuySimple.OnRedirectToStore -= OnVisitStore;
    }
}
