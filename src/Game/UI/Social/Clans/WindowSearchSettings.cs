/*
 * Lets the player set five search conditions and hands them to the friends window. Each arrow
 * changes a property, whose setter stores the value and writes it to its label, so the two stay in
 * step. Opening the window sets all five to fixed values, and confirming passes the window itself
 * to WindowFriends.ApplySearchSettings, which can read the properties from it.
 */
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social.Friends;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>What the clan search is to look for. Every opening starts from the same settings.</summary>
public sealed class WindowSearchSettings : Window
{
    private Label clanTypeText = null!;
    private Label minMembersText = null!;
    private Label maxMembersText = null!;
    private Label minRatingText = null!;
    private Label canAquireText = null!;
    /// <summary>
    /// Looked up on opening and kept once found, so later openings skip the search.
    /// </summary>
    private WindowFriends? windowFriends;

    /// <summary>
    /// The setter writes to a label, so the properties may be set only after Build has filled the
    /// label fields.
    /// </summary>
    public ClanType CurrentClanType { get; private set => field = Shown(clanTypeText, value); }

    public int CurrentMinMembers { get; private set => field = Shown(minMembersText, value); }

    public int CurrentMaxMembers { get; private set => field = Shown(maxMembersText, value); }

    public int CurrentMinRating { get; private set => field = Shown(minRatingText, value); }

    /// <summary>Only clans that the player could join.</summary>
    public bool CurrentCanAquire { get; private set => field = Shown(canAquireText, value); }

    public static WindowSearchSettings Build() => Kit.Dialog<WindowSearchSettings>(DialogSize.Medium, window =>
    [
        Kit.Header(ClanTexts.SearchSettings, window.CloseWindow),
        ClanSetting.Line(ClanTexts.Type, window.SelectClanType, out window.clanTypeText).Named("ClanType"),
        ClanSetting.Line(ClanTexts.LeastMembers, window.SelectMinMembers, out window.minMembersText).Named("MinMembers"),
        ClanSetting.Line(ClanTexts.MostMembers, window.SelectMaxMembers, out window.maxMembersText).Named("MaxMembers"),
        ClanSetting.Line(ClanTexts.LeastRating, window.SelectMinRating, out window.minRatingText).Named("MinRating"),
        ClanSetting.Line(ClanTexts.CanJoin, window.SelectCanAquire, out window.canAquireText).Named("CanAquire"),
        Kit.Button(RenameTexts.Confirm, ButtonStyle.Primary, window.ConfirmSettings).Width(400).Named("ConfirmButton"),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        windowFriends ??= ManagerUtility.WindowManager.GetWindow<WindowFriends>();
        if (windowFriends is null)
        {
            Log.Info("Havent found friends window");
            CloseWindow();
        }

        // Assigned through the properties, not the fields behind them, so that the labels are
        // reset too.
        CurrentClanType = ClanType.Open;
        CurrentMinMembers = 10;
        CurrentMaxMembers = 40;
        CurrentMinRating = 1000;
        CurrentCanAquire = true;
    }

    public void SelectClanType(int direction) => CurrentClanType = ClanSetting.Other(CurrentClanType);

    public void SelectMinMembers(int direction) => CurrentMinMembers = ClanSetting.Step(CurrentMinMembers, direction);

    public void SelectMaxMembers(int direction)
    {
        var before = CurrentMaxMembers;
        CurrentMaxMembers = ClanSetting.Step(before, direction);
        // Lowering the maximum pulls the minimum down with it: from 40 and 40, a step down gives
        // 39 and 39. With a minimum of 10 it stays at 10.
        if (CurrentMaxMembers < before)
        {
            CurrentMinMembers = Math.Min(CurrentMinMembers, CurrentMaxMembers);
        }
    }

    public void SelectMinRating(int direction) => CurrentMinRating = ClanSetting.Step(CurrentMinRating, direction);

    /// <summary>
    /// Either arrow flips the value, so the direction is not used.
    /// </summary>
    public void SelectCanAquire(int direction) => CurrentCanAquire = !CurrentCanAquire;

    public void ConfirmSettings()
    {
        // Handed over before closing, while the chosen values are still those on screen.
        windowFriends?.ApplySearchSettings(this);
        CloseWindow();
    }

    /// <summary>
    /// Returns the value unchanged, so that a setter can update the label and assign its field in
    /// one expression.
    /// </summary>
    private static T Shown<T>(Label label, T value)
    {
        label.Text = $"{value}";
        return value;
    }
}
