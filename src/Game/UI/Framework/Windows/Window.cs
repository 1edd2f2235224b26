using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>
/// The base of every screen. The <see cref="WindowManager"/> makes one instance of each class per scene, and gives it its flags from the
/// <see cref="WindowTable"/>.
/// </summary>
public class Window : Component
{
    protected Node? closeButton;

    /// <summary>Raised at every opening, with the window.</summary>
    public static event Action<Window>? OnOpenWindow;

    /// <summary>Belongs to one opening: set by it, then run and cleared by the closing.</summary>
    public event Action? OnClose;

    public WindowFlags Flags { get; set; } = new();

    public int WindowId { get; private set; }

    /// <summary>The frozen picture behind the window.</summary>
    public RenderTexture? backgroundRender { get; internal set; }

    public Node? CloseButton => closeButton ?? Node.SelfAndDescendants().FirstOrDefault(node => node is { Name: nameof(CloseButton), ActiveInHierarchy: true });

    public bool LeaveTopMenu => Flags.leaveTopMenu;
    public bool DrawRenderedBackground => Flags.drawRenderedBackground;
    public bool ShowCloseButton => Flags.showCloseButton;
    public bool IgnoreCloseButton => Flags.ignoreCloseButton;
    public bool IgnoreHardwareBack => Flags.ignoreHardwareBack;
    public int Priority => Flags.windowPriority;
    public LeftMenuButtonType ButtonType => Flags.buttonType;
    public bool IsBaseWindow => Flags.isBaseWindow;

    public bool OpenOverStandartMenu
    {
        get => Flags.openOverStandartMenu;
        set => Flags = Flags with { openOverStandartMenu = value };
    }

    /// <summary>An override calls this first and then reads its keys; the table may be null.</summary>
    public virtual void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        this.OnClose = OnClose;
        SetActive(true);
        SoundUtils.PlaySfx(SoundNames.WindowOpen);
        WindowId = id;
        OnOpenWindow?.Invoke(this);
        if (!IsBaseWindow)
        {
            ManagerUtility.EventManager.Event(new WindowFullyOpenedEventData(ManagerUtility.WindowManager.currentOpenedWindow));
        }
    }

    public virtual void CloseWindow()
    {
        // Taken first: whoever hears of this closing may open the window again, with a callback of their own.
        var onClose = OnClose;
        OnClose = null;
        SoundUtils.PlaySfx(SoundNames.WindowClose);
        ManagerUtility.WindowManager.CloseWindow(this, callClose: false);
        ManagerUtility.EventManager.Event(new WindowClosedEventData(this));
        onClose?.Invoke();
    }

    /// <summary>A side button was pressed, and this window is the current one after it.</summary>
    public virtual void NotificationClicked()
    {
    }
}
