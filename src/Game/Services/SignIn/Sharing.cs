using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.UI.Account;
using GaleFront.Platform.Social;

namespace GaleFront.Game.Services.SignIn;

/// <summary>Passes a message, a link and perhaps a picture to the share sheet.</summary>
public sealed class Sharing : Component
{
    /// <summary>A share sheet has closed.</summary>
    public event Action? OnShare;

    /// <param name="texture">Attached unless a screenshot is.</param>
    /// <param name="eShareOptions">What the sheet must not offer.</param>
    public void SharingPost(string messsageText, string url, bool makeScreenshot, Texture? texture = null, IReadOnlyList<ShareOption>? eShareOptions = null) =>
        StartRoutine(Show(new ShareSheet(messsageText, url, texture, eShareOptions ?? []), makeScreenshot));

    private IEnumerator<Wait> Show(ShareSheet sheet, bool makeScreenshot)
    {
        if (makeScreenshot)
        {
            yield return Wait.EndOfFrame;
            sheet = sheet with { Picture = Graphics.Screenshot() };
        }

        var saving = sheet.Show();
        yield return Wait.Until(() => saving.IsCompleted);
        OnFinishedSharing(saving.Result is null ? ShareResult.CLOSED : ShareResult.FAILED);
    }

    private void OnFinishedSharing(ShareResult result)
    {
        TWDebug.LogFormat("Finished sharing: {0}", result);
        AccountNotices.Show(result == ShareResult.CLOSED ? AccountTexts.SharedTo : AccountTexts.NotSavedTo, ShareSheet.Folder);
        OnShare?.Invoke();
    }
}
