/*
 * Draws a unit with its class badge and a bar, and holds hidden marks for selection and weakness.
 * A friendly block keeps the enemies it beats as Targets; SelectUnit plays its own mark and passes
 * the state to each of them through SetAsWeakUnit. Enemy blocks must be built first, because Build
 * reads their Squad to find those targets.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Cards.Explainers;

/// <summary>A unit drawn as the battle marks it. A friendly one, when selected, points out the enemies that it beats.</summary>
public sealed class UnitBlockPreview : Component
{
    private static readonly Color EnemyColor = new(185 / 255f, 0, 0);
    private static readonly Color FriendColor = new(1 / 255f, 72 / 255f, 113 / 255f);

    private Node SelectionContainer = null!;
    private Node WeaknessContainer = null!;
    private Node ArrowPointer = null!;

    /// <summary>The blocks against which this one is strong.</summary>
    public IReadOnlyList<UnitBlockPreview> Targets { get; private set; } = [];

    public DataSquad Squad { get; private set; } = null!;

    /// <param name="enemies">For a friendly block, those that it faces; none for an enemy.</param>
    public static UnitBlockPreview Build(int sid, IReadOnlyList<UnitBlockPreview>? enemies = null) => Kit.Widget<UnitBlockPreview>(block =>
    {
        var squad = block.Squad = DataUtility.Storage.GetObjectBySid<DataSquad>(sid)!;
        // An enemy is a target when the damage factor against its class is above 1: 1.5 counts,
        // exactly 1 does not. A class with no entry gets the default of 0 and is left out.
        block.Targets = [.. enemies?.Where(enemy => squad.MainSoldier!.DamageFactor.GetValueOrDefault(enemy.Squad._class) > 1) ?? []];
        // The side depends on null, not on the count: an empty list still gives a friendly block,
        // only without targets.
        var side = enemies is null ? EnemyColor : FriendColor;
        return
        [
            Mark(Theme.Good).Into(out block.SelectionContainer),
            Mark(Theme.Bad).Into(out block.WeaknessContainer),
            Kit.Icon((enemies is null ? CardArt.EnemyUnits : CardArt.Units).FirstOrDefault(picture => picture.Name == squad.preview), 208).At(Anchor.Center, 0, -24),
            Kit.Row(
                Kit.Image("ui_plate").Tinted(side).Size(56, 56).Holding(Kit.Icon(ManagerUtility.Sprite.GetUnitClassSprite(squad._class), 48)),
                Kit.Image("ui_track").Size(150, 28).Holding(Kit.Image("ui_fill").Tinted(side).Fill(4))).Gap(6).At(Anchor.Top),
            Kit.Box(Kit.Icon("icon_upgrade", 72).With(new TweenPositionUI { to = new(0, 16), Duration = 0.4f, Style = PlayStyle.PingPong }))
                .At(Anchor.Bottom, 0, -72).With(new TweenScale(0, 1)).Into(out block.ArrowPointer).Hidden(),
        ];
    }).Size(320, 280);

    public void SelectUnit(bool state)
    {
        ShowWeakUnits(state);
        Play(SelectionContainer, state);
    }

    public void ShowWeakUnits(bool state)
    {
        foreach (var target in Targets)
        {
            target.SetAsWeakUnit(state);
        }
    }

    public void SetAsWeakUnit(bool state)
    {
        Play(WeaknessContainer, state);
        Play(ArrowPointer, state);
    }

    /// <summary>
    /// The two scale tweens sit on different nodes so that they don't overwrite each other: the
    /// outer one pops the mark in once, and the inner one keeps the ring pulsing.
    /// </summary>
    private static Box Mark(Color color) => Kit.Box(
            Kit.Glow(color.WithAlpha(0.6f), 340),
            Kit.Icon("ui_ring", 236).Tinted(color).With(new TweenScale(0.96f, 1.04f) { Duration = 0.6f, Curve = Curve.EaseInOut, Style = PlayStyle.PingPong }))
        .At(Anchor.Center, 0, -24).With(new TweenScale(0, 1) { Curve = Curve.EaseOutBack }).Hidden();

    /// <summary>Going back, only the single runs are reversed; those that loop keep going.</summary>
    private static void Play(Node container, bool forward)
    {
        // Going back does not deactivate the container. The reversed scale from 1 to 0 is what
        // takes it out of sight.
        if (forward)
        {
            container.SetActive(true);
        }

        foreach (var tween in container.GetAllInChildren<Tween>())
        {
            if (forward)
            {
                tween.Restart();
            }
            else if (tween.Style == PlayStyle.Once)
            {
                // Jumps to the end first, so the way back starts at full size even if the forward
                // run was cut short.
                tween.ResetToEnd();
                tween.PlayReverse();
            }
        }
    }
}
