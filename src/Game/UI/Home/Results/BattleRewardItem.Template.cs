/*
 * Builds one reward card with two faces in the same space, one for materials and one for the
 * chest. Texts and icons get their content only in InitMaterial or InitChest, which also hide the
 * other face.
 */
using GaleFront.Game.UI.Framework.Effects;

namespace GaleFront.Game.UI.Home.Results;

public sealed partial class BattleRewardItem
{
    /// <summary>
    /// WindowBattleEnd gives its row of rewards this height too.
    /// </summary>
    public const float Height = 320;

    private const float MaterialWidth = 248;
    private const float ChestWidth = 400;

    /// <summary>
    /// The card starts at the material width, and Present widens it for a chest. Reveal restarts
    /// the scale tween added at the end and plays the first particles it finds among the children.
    /// </summary>
    public static BattleRewardItem Build() => Kit.Widget<BattleRewardItem>(item =>
    [
        Kit.Column(
            Kit.Box(Kit.Glow(Theme.Rare.WithAlpha(0.55f), 240), Kit.Icon("ui_clear", 140).Into(out item.materialIcon)).Grow(),
            Kit.Heading("", Theme.TitleSize).Into(out item.amountText),
            Kit.Label("", Theme.CaptionSize).GrowWidth().Into(out item.materialNameText)).Gap(2).Pad(new Insets(16, 16, 16, 24)).On(PanelStyle.Raised).Fill().Into(out item.materialHolder),
        Kit.Column(
            Kit.Box(Kit.Glow(Theme.Gold, 260), Kit.Icon("ui_clear", 184).Pulsing(1.04f).Into(out item.chestIcon)).Grow(),
            Kit.Heading("", Theme.BodySize).GrowWidth().Into(out item.chestNameText),
            Kit.Label(HomeTexts.NoChestSlot, Theme.CaptionSize).Tinted(Theme.BadText).GrowWidth().Into(out item.notEnoughSpaceHolder),
            Kit.Button(HomeTexts.OpenChestNow, ButtonStyle.Good, item.OpenChestOutOfQueue).Height(Theme.SmallButtonHeight).GrowWidth().Named("OpenChestButton")
                .Set(button => button.Caption.FontSize(Theme.BodySize)),
            Kit.Icon("icon_check", 56).At(Anchor.TopRight, 16, 16).Into(out item.chestAddedHolder)).Gap(6).Pad(20).On(PanelStyle.Accent).Fill().Into(out item.chestHolder),
        Fireworks.Sparks(reach: 0.35f),
    ]).Size(MaterialWidth, Height).With(new TweenScale(0.3f, 1) { Duration = 0.32f, Curve = Curve.EaseOutBack });
}
