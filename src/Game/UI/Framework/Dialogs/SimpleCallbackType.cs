namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>The panels of the generic dialog.</summary>
public enum SimpleCallbackType
{
    Ok,
    OkWithImage,
    YesNo,
    BuySmth,
}
