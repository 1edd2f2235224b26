/*
 * Builds one hidden beacon in Init, then moves it to a cell and plays its particles, or clears and
 * hides it. Init comes first: before it, ShowHexPoint and HideHexPoint change only MarkedCell. The
 * beacon is kept across scenes, so this component destroys it explicitly when it is destroyed
 * itself.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>Marks one cell of the running battle with a beacon.</summary>
public sealed class HexPointManager : Component
{
    private const float hexPointRaise = 0.12f;

    private Node? hexPointObject;
    private ParticleEmitter? hexPointPartiles;

    /// <summary>The marked cell; null when the beacon is off.</summary>
    public int? MarkedCell { get; private set; }

    public static HexPointManager Build() => Kit.Widget(new HexPointManager());

    public void Init()
    {
        hexPointObject = Models.Build("cell_beacon");
        hexPointObject.AddDecal("mark_beacon", 2.3f).Throb(1.14f, 0.5f).Enabled = true;
        hexPointPartiles = hexPointObject.GetInChildren<ParticleEmitter>();
        hexPointObject.SetActive(false);
        hexPointObject.KeepAcrossScenes();
    }

    public void ShowHexPoint(int cell)
    {
        MarkedCell = cell;
        // Without a beacon the right-hand side is not evaluated either, so the battle is not asked
        // for a position.
        hexPointObject?.Position = BattleCore.Instance.Pathfinder.MapToGlobalPosition(cell) + Vector3.UnitY * hexPointRaise;
        hexPointObject?.SetActive(true);
        hexPointPartiles?.Play();
    }

    public void HideHexPoint()
    {
        MarkedCell = null;
        hexPointPartiles?.Stop();
        hexPointPartiles?.Clear();
        hexPointObject?.SetActive(false);
    }

    protected override void WhenDestroyed() => hexPointObject.OrNull()?.Destroy();
}
