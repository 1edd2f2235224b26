using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>One panel of the generic dialog.</summary>
public abstract class SimpleWindowBase(SimpleCallbackType type) : Component
{
    protected const float TextSize = 34;
    protected const string OkText = "velmar:71";

    private Label title = null!;
    private Label approvalButtonText = null!;

    public SimpleCallbackType type { get; } = type;

    public virtual void Init(Dictionary<string, object> table)
    {
        title.Text = table.ReadText(SimpleKeys.Title);
        approvalButtonText.Text = ApprovalCaption(table.ReadText(SimpleKeys.ApprovalCaption));
    }

    protected static Sprite IconOf(Dictionary<string, object> table, string sidKey) =>
        table.Read<int?>(sidKey) is { } sid ? ManagerUtility.Sprite.GetRewardSprite(sid) : ManagerUtility.Sprite.transparentSprite;

    protected virtual string ApprovalCaption(string? given) => given ?? TextTranslate.GetTextByPath(OkText);

    protected Box Header(WindowSimple window) => Kit.Header(Kit.Title().Into(out title), window.CloseWindow);

    protected KitButton ApprovalButton(WindowSimple window) =>
        Kit.Button("", ButtonStyle.Primary, window.OkButtonClick).Named("OkButton").Set(button => approvalButtonText = button.Caption);
}
