/*
 * Fills the card with an account's data and runs its two-step choice. PrepareToConfirm swaps the
 * Choose button for Confirm and Cancel, and the events tell WindowAccountLink, which shows or
 * hides the cards and sends the request. The card itself changes no account.
 */
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>One of the two accounts between which the player chooses.</summary>
public sealed partial class AccountItem : Component
{
    public event Action<AccountItem>? OnPrepareToConfirm;

    public event Action<AccountItem>? OnConfirm;

    public event Action? OnCancel;

    /// <summary>
    /// Empty until Init; WindowAccountLink sends it as the account to switch to.
    /// </summary>
    public string userID { get; private set; } = "";

    public void Init(AccountData data)
    {
        var sprites = ManagerUtility.Sprite;
        ShowConfirmation(false);
        var nextLevel = DataUtility.UserLevels.GetExperienceRequiredForLevel(data.level + 1);
        // With 150 experience and 600 required, the bar is a quarter full. When no positive
        // requirement comes back, it is shown full, which also avoids dividing by zero.
        LevelProgressImage.FillAmount = nextLevel > 0 ? (float)data.experience / nextLevel : 1;
        Level.Text = $"{data.level}";
        PlayerName.Text = data.userName;
        ClanIcon.Sprite = sprites.noClanSprite;
        ClanName.Text = string.IsNullOrEmpty(data.clanName) ? TextTranslate.GetTextByPath(ProfileTexts.NoClan) : data.clanName;
        BPIcon.Sprite = data.battlePass > 0 ? sprites.activeBattlePassIcon : sprites.inactiveBattlePassIcon;
        BPIcon.Grey = data.battlePass > 0 ? 0 : 1;
        GoldValue.Text = $"{data.gold}";
        OrenValue.Text = $"{data.oren}";

        var league = DataUtility.Rating.CurrentSeason?.GetDataLeagueByRating(data.rating);
        LeagueIcon.Sprite = sprites.GetLeagueSprite(league?.IconName ?? "");
        // Without a season or league the name passed is empty; a transparent sprite hides the
        // icon's node.
        LeagueIcon.SetActive(LeagueIcon.Sprite != sprites.transparentSprite);
        LeagueName.Text = league?.Name;
        RatingValue.Text = $"{data.rating}";
        ID.Text = userID = data.ID;
    }

    public void PrepareToConfirm()
    {
        ShowConfirmation(true);
        OnPrepareToConfirm?.Invoke(this);
    }

    public void Confirm()
    {
        // Both buttons are locked so that a second click cannot confirm again or cancel midway;
        // ShowConfirmation unlocks them.
        ConfirmButton.Interactable = CancelButton.Interactable = false;
        OnConfirm?.Invoke(this);
    }

    public void Cancel()
    {
        ShowConfirmation(false);
        OnCancel?.Invoke();
    }

    private void ShowConfirmation(bool shown)
    {
        ChooseButton.SetActive(!shown);
        ConfirmButton.SetActive(shown);
        CancelButton.SetActive(shown);
        ConfirmButton.Interactable = CancelButton.Interactable = true;
    }
}
