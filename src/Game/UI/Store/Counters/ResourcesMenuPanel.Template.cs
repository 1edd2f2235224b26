/*
 * Lays out the orens and gold plates, each with an icon, a counter and a button to the store.
 * Plate builds one of them, hands its counter back to Build and adds its button to the list that
 * ChangeBuyButtonInteractable goes through.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Store.Counters;

public sealed partial class ResourcesMenuPanel
{
    /// <summary>
    /// CollectResourceEffectController looks for these tags to find where a reward should land, so
    /// they must stay on the icons.
    /// </summary>
    public const string GoldTag = "GoldResourcesCount";
    public const string OrensTag = "OrensResourcesCount";

    public static ResourcesMenuPanel Build()
    {
        var panel = new ResourcesMenuPanel();
        return Kit.Row(
            panel.Plate("Orens", "icon_orens", OrensTag, new BuyButtonLocker { storePageToOpen = StoreTabType.Oren }, out panel.orens),
            panel.Plate("Gold", "icon_gold", GoldTag, new BuyGoldButtonLocker(), out panel.gold))
            .Gap(Theme.Margin).Blocking().Tagged(Canvases.OverMapTag).As(panel);
    }

    private Box Plate(string name, string icon, string tag, BuyButtonLocker locker, out CurrencyCounter counter)
    {
        // One tween serves both the icon and the counter's Pulse, so a flight that finds it on the
        // tagged icon and a caller of GoldResourceTween pulse the same thing.
        var pulse = new TweenScale(1, 1.3f) { Duration = 0.25f, Curve = Curve.Arc };
        var buy = Kit.IconButton("icon_plus", ButtonStyle.Good, locker.OnClick, Theme.SmallButtonHeight).Named($"Buy{name}Button").With(locker).At(Anchor.Right);
        buyResourcesButtons.Add(buy);
        counter = Kit.Heading("0", Theme.LeadSize).Tinted(Color.White).Named($"{name}Count").Fill(new Insets(88, 0, 84, 2)).Aligned(Anchor.Right).As(new CurrencyCounter { Pulse = pulse });
        return Kit.Box(
            Kit.Panel(PanelStyle.Plain).Fill(new Insets(32, 10, 24, 10)),
            Kit.Icon(icon, 84).At(Anchor.Left, 42).Pivot(Anchor.Center).Tagged(tag).With(pulse),
            counter,
            buy).Size(308, 88).Named(name);
    }
}
