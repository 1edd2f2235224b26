/*
 * Names the entries of the dictionary that carries a dialog's content from WindowSimple.Show to
 * the Init of the chosen panel. Type holds a SimpleCallbackType, the two sids are read as int and
 * IsRisky as bool; the others are read as text.
 */
namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>The parameters that <see cref="WindowSimple"/> writes and its panels read.</summary>
internal static class SimpleKeys
{
    public const string Type = "type";
    public const string Title = "title";
    public const string MainText = "mainText";
    public const string ApprovalCaption = "approvalButtonText";
    public const string RefusalCaption = "noButtonText";
    public const string IsRisky = "risky";
    public const string Description = "description";
    public const string PriceSid = "priceSid";
    public const string Sid = "sid";
    public const string TextBeforeCount = "textBeforeCount";
    public const string Count = "count";
    public const string TextAfterIcon = "textAfterIcon";
}
