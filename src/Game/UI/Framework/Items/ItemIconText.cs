/*
 * Fills an icon, a title and an amount for one reward. The Init and InitIconText overloads differ
 * in how they word the amount, and they all end in Show, which writes the parts. Those that take a
 * sid pass through ShowItem, which also stores it for the title and the description.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Dialogs;

namespace GaleFront.Game.UI.Framework.Items;

/// <summary>One reward in a list: its icon, its title and how much of it.</summary>
public partial class ItemIconText : UiComponent, ILoadImage
{
    public Image rewardIcon = null!;
    public Node? divider;
    public Label? rewardTitleText;
    public Label? rewardValueText;

    public virtual int Sid { get; set; }

    public virtual Image Icon => rewardIcon;

    public RectNode GetRect => RectNode;

    public string GetLabel => TextTranslate.GetTitleForSid(Sid);

    public string GetInfo => TextTranslate.GetDescriptionForSid(Sid);

    /// <summary>
    /// Reads the icon alone, but sets the icon and a visible amount together.
    /// </summary>
    public bool Enable
    {
        get => rewardIcon.Enabled;
        set
        {
            rewardIcon.Enabled = value;
            ShownValue?.Enabled = value;
        }
    }

    /// <summary>
    /// Null when the amount is missing or hidden, so that Enable and SetTime pass over it.
    /// </summary>
    private Label? ShownValue => rewardValueText is { Node.ActiveInHierarchy: true } ? rewardValueText : null;

    /// <summary>
    /// The sign is added here, so the text comes without one: "5" turns into a yellow "+5", or a
    /// red "-5" when positiveBonus is false. The error colour is set on the label as a whole and so
    /// shows on the word after the number.
    /// </summary>
    public void Init(int sid, string text, bool isErrorColor, bool positiveBonus)
    {
        ShowItem(sid, $"<color={(positiveBonus ? "yellow>+" : "red>-")}{text}</color> {TextTranslate.GetTextByPath(CommonTexts.Pieces)}");
        rewardValueText?.Color = isErrorColor ? Color.Red : Color.White;
    }

    /// <summary>Without an amount.</summary>
    public void Init(int sid)
    {
        Init(sid, "", isErrorColor: false, positiveBonus: true);
        rewardValueText?.SetActive(false);
    }

    public void Init(int sid, int count, bool isErrorColor) => Init(sid, IntegerCut.CutInteger(count), isErrorColor, positiveBonus: true);

    public void InitIconText(int sid, string text) => ShowItem(sid, $"x{text}");

    /// <summary>So many unknown cards of a rarity.</summary>
    public void InitIconText(CardRarity rarity, int count) => Show(ManagerUtility.Sprite.GetCardByRarity(rarity), "", $"x{count}");

    public void ActivateDivider(bool activate) => divider?.SetActive(activate);

    public void SetTime(double seconds) => ShownValue?.Text = IntegerCut.CutTime(TimeSpan.FromSeconds(seconds));

    public void ShowDescription() => WindowDescription.ShowDescription(GetLabel, GetInfo);

    private void ShowItem(int sid, string value)
    {
        // Set first, because GetLabel looks the title up by Sid.
        Sid = sid;
        Show(ManagerUtility.Sprite.GetRewardSprite(sid), GetLabel, value);
    }

    /// <summary>
    /// Resets the tint too, so a reused widget carries none over.
    /// </summary>
    private void Show(Sprite? picture, string title, string value)
    {
        (rewardIcon.Sprite, rewardIcon.Color) = (picture, Color.White);
        rewardTitleText?.Text = title;
        rewardValueText?.Text = value;
    }
}
