/*
 * Shows the profile of the local player, or of another one whose data came in the window's
 * parameters. Open packs that data, OpenWindow decides whose profile it is, then UpdatePlayerInfo
 * fills the card and ShowStats rebuilds the table. While enabled, the window listens for news of
 * the local player and refreshes the card alone, leaving the table as it was at opening. Fetch
 * asks the server for a player by id, and OpenFirst has the right shape to be its callback.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social.Profile;

/// <summary>A player's card: who they are, their league, and their battles of all time and of this season.</summary>
public sealed partial class WindowPlayerInfo : Window
{
    private const string PlayerKey = "player";
    private const float CopiedToastTime = 1;

    private readonly List<PlayerStatSectionUI> statSections = [];
    /// <summary>
    /// Set by UpdatePlayerInfo and read by the edit button, the experience bar and
    /// RefreshOwnProfile. It is false until the card is first filled, so an enabling before that
    /// refreshes nothing.
    /// </summary>
    private bool showsOwnProfile;

    private static UserData User => ManagerUtility.User;

    /// <param name="player">Null for the player's own profile.</param>
    public static WindowPlayerInfo? Open(UserInfoData? player = null) =>
        ManagerUtility.WindowManager.OpenWindow<WindowPlayerInfo>(player is null ? null : new() { [PlayerKey] = player });

    /// <summary>Opens the first profile of a reply, if it has one.</summary>
    public static void OpenFirst(List<UserInfoData> players)
    {
        // The pattern needs at least one element, so an empty list opens no window.
        if (players is [var player, ..])
        {
            Open(player);
        }
    }

    public static void Fetch(string playerId, Action<List<UserInfoData>> onArrived)
    {
        var request = new GetUserInfoRequest(playerId);
        // Subscribed before the request is sent, so that the reply finds its listener.
        request.OnGetUserInfo += onArrived;
        ServerBridge.SendRequest(request);
    }

    /// <summary>The columns of the table, each with its rows, all by their titles.</summary>
    public static Dictionary<string, Dictionary<string, object>> GetStats(UserInfoData userInfoData) => new()
    {
        [TextTranslate.GetTextByPath(ProfileTexts.AllTime)] = Rows(userInfoData.statistic.global.battle),
        [TextTranslate.GetTextByPath(ProfileTexts.ThisSeason)] = Rows(userInfoData.statistic.currentSeason.battle),
    };

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // A record that carries the local player's own id is passed over in favour of
        // User.UserInfoData, the same source that later refreshes use.
        var player = contentParams.Read<UserInfoData>(PlayerKey) is { } other && other.uID != User.UserInfoData.uID ? other : User.UserInfoData;
        UpdatePlayerInfo(player);
        ShowStats(GetStats(player));
    }

    public override void CloseWindow()
    {
        MainWindow.Instance?.ShowPlayerInfo();
        base.CloseWindow();
    }

    public void UpdateUserInfo() => UpdatePlayerInfo(User.UserInfoData);

    public void UpdatePlayerInfo(PlayerInfoData? playerInfoData)
    {
        // Null leaves the card showing what it showed before.
        if (playerInfoData is not { } player)
        {
            return;
        }

        // Has to be set before the edit button and ShowExperience further down, which both depend
        // on it.
        showsOwnProfile = player.uID == User.UserInfoData.uID;
        playerID.Text = player.uID;
        playerName.Show(player.aka);
        playerClan.Text = player.clanName is "" ? TextTranslate.GetTextByPath(ProfileTexts.NoClan) : player.clanName;
        playerLevel.Text = $"{TextTranslate.GetTextByPath(ProfileTexts.Level)} {player.level}";
        var rating = player.statistic.global.battle.rating;
        leagueImage.Sprite = ManagerUtility.Sprite.GetLeagueSprite(rating);
        // The league is found by the all-time rating among the leagues of the current season;
        // without a season or a matching league the name is null.
        leagueName.Text = DataUtility.Rating.CurrentSeason?.GetDataLeagueByRating(rating)?.Name;
        globalRatingField.Text = $"{rating}";
        seasonRatingField.Text = $"{player.statistic.currentSeason.battle.rating}";
        EditNameButton.SetActive(showsOwnProfile);
        ShowExperience(player.level);
    }

    /// <summary>
    /// The list and the holder's children are emptied together, or statSections[0] would point at a
    /// destroyed column. The dividers are children of the holder too and go with it.
    /// </summary>
    public void ClearSections()
    {
        statSectionsHolder.DestroyChildrenNow();
        statSections.Clear();
    }

    public void CopyPlayerId()
    {
        Clipboard.Text = playerID.Text;
        SystemMessage.Instance.LogMessage(ManagerUtility.Sprite.copiedToClipboardSprite, TextTranslate.GetTextByPath(ProfileTexts.Copied), CopiedToastTime, forceShow: true);
    }

    public void OpenRenameWindow() => WindowRename.Open();

    protected override void WhenEnabled()
    {
        User.OnUserInfoUpdate += RefreshOwnProfile;

        // Under the rename window this one is switched off, and misses the news.
        RefreshOwnProfile();
    }

    /// <summary>
    /// Balances WhenEnabled; otherwise each new enabling would add another refresh per update, and
    /// a disabled window would still be called.
    /// </summary>
    protected override void WhenDisabled() => User.OnUserInfoUpdate -= RefreshOwnProfile;

    private static Dictionary<string, object> Rows(UserBattleStatisticData record)
    {
        // At least 1, so that a player without battles does not cause a division by zero.
        var battles = Math.Max(record.total_battles, 1);
        (string Title, object Value)[] rows =
        [
            (ProfileTexts.Battles, record.total_battles),
            (ProfileTexts.Wins, record.wins),
            (ProfileTexts.WinRate, (int)(100L * record.wins / battles)),
            (ProfileTexts.BestStreak, record.highest_win_streak),
            (ProfileTexts.BestRating, record.highest_rating),
            (ProfileTexts.AverageEnergy, record.energy / battles),
            (ProfileTexts.AverageDuration, DateTimeUtils.GetTimespanString(TimeSpan.FromSeconds(record.duration / battles))),
        ];
        // The rows appear on screen in the order of the array, as a dictionary that is only added
        // to enumerates in that order.
        return rows.ToDictionary(row => TextTranslate.GetTextByPath(row.Title), row => row.Value);
    }

    /// <summary>
    /// News of the local player must not overwrite the card of somebody else.
    /// </summary>
    private void RefreshOwnProfile()
    {
        if (showsOwnProfile)
        {
            UpdateUserInfo();
        }
    }

    /// <summary>Another player's bar is full, and so is that of the last level.</summary>
    private void ShowExperience(int level)
    {
        // The required experience is a running total, so the level's start is subtracted from both
        // numbers. If this level starts at 1000 and the next at 1500, a stock of 1200 shows
        // 200/500 and a bar filled to 0.4.
        var start = DataUtility.UserLevels.GetExperienceRequiredForLevel(level);
        var needed = DataUtility.UserLevels.GetExperienceRequiredForLevel(level + 1) - start;
        var gained = ManagerUtility.Instance.Stock.GetItemCount(StockManager.EXP) - start;
        // Besides choosing what to show, needed > 0 protects the division below.
        var counts = showsOwnProfile && needed > 0;
        playerLevelProgressText.SetActive(counts);
        playerLevelProgressText.Text = $"{gained}/{needed}";
        playerLevelProgressImage.FillAmount = counts ? (float)gained / needed : 1;
    }

    private void ShowStats(Dictionary<string, Dictionary<string, object>> table)
    {
        ClearSections();
        statSectionTitlesHolder.DestroyChildrenNow();
        // Columns share the width equally: two of them in 1104 get 552 each, at offsets 0 and 552.
        var width = statSectionsHolder.Width / table.Count;
        foreach (var (index, (title, rows)) in table.Index())
        {
            StatSectionTitle().Size(width, statSectionTitlesHolder.Height).At(Anchor.Left, width * index).Spawn(statSectionTitlesHolder).Text = title;
            if (index > 0)
            {
                // The first column has passed through Init by the time index is 1, so its height
                // is known. Measuring all columns after the loop instead would leave this height
                // at 0.
                SectionDivider().Height(statSections[0].SectionHeight).At(Anchor.Left, width * index).Spawn(statSectionsHolder);
            }

            statSections.Add(PlayerStatSectionUI.Build().Spawn(statSectionsHolder));
            statSections[^1].Init(rows, width);
        }
    }
}
