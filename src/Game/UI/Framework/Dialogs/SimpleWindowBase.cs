/*
 * Holds what the panels of WindowSimple have in common: the title plate, the approval button and
 * the filling of both. A subclass's Build must call Header and ApprovalButton, since these set the
 * labels that Init writes to.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>One panel of the generic dialog.</summary>
public abstract class SimpleWindowBase(SimpleCallbackType type) : Component
{
    protected const float TextSize = 34;
    protected const string OkText = "velmar:71";

    private Label title = null!;
    private Node titleMark = null!;
    private Label approvalButtonText = null!;

    public SimpleCallbackType type { get; } = type;

    /// <summary>
    /// Overrides call this first and then fill their own parts. The mark shows only while the title
    /// is null or empty.
    /// </summary>
    public virtual void Init(Dictionary<string, object> table)
    {
        title.Text = table.ReadText(SimpleKeys.Title);
        titleMark.SetActive(string.IsNullOrEmpty(title.Text));
        approvalButtonText.Text = ApprovalCaption(table.ReadText(SimpleKeys.ApprovalCaption));
    }

    /// <summary>
    /// Only a missing sid gives the transparent sprite; a sid of 0 is still looked up.
    /// </summary>
    protected static Sprite IconOf(Dictionary<string, object> table, string sidKey) =>
        table.Read<int?>(sidKey) is { } sid ? ManagerUtility.Sprite.GetRewardSprite(sid) : ManagerUtility.Sprite.transparentSprite;

    protected virtual string ApprovalCaption(string? given) => given ?? TextTranslate.GetTextByPath(OkText);

    /// <summary>A mark fills the plate of a dialog that has no title.</summary>
    protected Box Header(WindowSimple window) => Kit.Header(
        Kit.Title().Into(out title).Holding(Kit.Icon(type == SimpleCallbackType.YesNo ? "icon_question" : "icon_info", 76).Into(out titleMark)), window.CloseWindow);

    /// <summary>
    /// The caption is empty until Init, so its label is kept here.
    /// </summary>
    protected KitButton ApprovalButton(WindowSimple window) =>
        Kit.Button("", ButtonStyle.Primary, window.OkButtonClick).Named("OkButton").Set(button => approvalButtonText = button.Caption);
}
