using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>Holds the button on its node for as long as the shell's locks are on.</summary>
public class ComingSoonButtonLocker : ButtonLockerBase
{
    public bool disableButtonIfLocked { get; init; }

    public bool changeButtonImage { get; init; }

    public Image? lockIconImage { get; init; }

    public override bool IsLocked => MainWindow.Instance is not { IsLockerEnabled: false };

    public override string lockedConditionString => TextTranslate.GetTextByPath(SystemMessage.ComingSoonText);

    public override void UpdateButtonStatus()
    {
        if (changeButtonImage)
        {
            Get<Image>()?.Sprite = ManagerUtility.Sprite.GetSquareButton(!IsLocked);
        }

        lockIconImage?.SetActive(IsLocked);
        if (disableButtonIfLocked)
        {
            SetActive(!IsLocked);
        }
    }

    protected override void WhenCreated()
    {
        if (IsLocked)
        {
            Require<Button>().OnClick = OnClick;
        }
    }
}

/// <summary>Holds the battle tab's way to the news.</summary>
public sealed class NewsButtonLocker(WindowBattle window) : ComingSoonButtonLocker
{
    protected override void OnClickUnlocked() => window.OpenNewsWindow();
}

/// <summary>Holds the battle tab's way to the replays.</summary>
public sealed class ReplaysButtonLocker : ComingSoonButtonLocker;

/// <summary>Holds the way to a card's skins.</summary>
public sealed class SkinsButtonLocker : ComingSoonButtonLocker;

/// <summary>Holds the way to a card's history.</summary>
public sealed class HistoryButtonLocker : ComingSoonButtonLocker;
