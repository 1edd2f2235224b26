using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Battle.View.Cameras;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Battle.Hud;

/// <summary>The canvas of the battle screen, with the parents of its panels.</summary>
public sealed class BattleCanvas : Component
{
    public const string Tag = "BattleCanvas";

    /// <summary>The tag of whatever keeps the pointer from the field.</summary>
    public const string PointerOverUITag = "PointerOverUI";

    private readonly List<Node> results = [];
    private Node gamePanelHolder = null!;
    private Node sidePanelsHolder = null!;
    private Node windowHolder = null!;

    /// <summary>The parent of the top panel, the centre panel and the hand.</summary>
    public Node GamePanelHolder => gamePanelHolder;

    public Node SidePanelsHolder => sidePanelsHolder;

    public Node WindowHolder => windowHolder;

    /// <summary>The screen point under the aim marker of a dragged card.</summary>
    public Vector2 CardAimPoint => Input.PointerPosition + Vector2.UnitY * (CardItemForBattle.AimHeight * battleCanvas.ScaleFactor);

    private Canvas battleCanvas => field ??= Require<Canvas>();

    public static BattleCanvas Build()
    {
        var canvas = new BattleCanvas();
        return Kit.Canvas(
            0,
            Kit.Box().Fill().Into(out canvas.sidePanelsHolder),
            Kit.Box().Fill().Into(out canvas.gamePanelHolder),
            Kit.Box().Fill().Into(out canvas.windowHolder).With(new WindowsHolderController())).Tagged(Tag).As(canvas);
    }

    public void Init()
    {
        CameraHolder.OnBattleCameraEnabled -= Init;
        battleCanvas.Camera = Camera.Main;
    }

    /// <summary>Whether a panel, or a dialog over the battle, covers the field at a point of the screen.</summary>
    public bool Blocks(Vector2 screenPoint)
    {
        UiPointer.RaycastAll(screenPoint, results);
        return results.Exists(static node => node.Tag == PointerOverUITag);
    }

    protected override void WhenEnabled() => CameraHolder.OnBattleCameraEnabled += Init;

    protected override void WhenDisabled() => CameraHolder.OnBattleCameraEnabled -= Init;
}
