namespace GaleFront.Game.UI.Cards.Upgrade;

/// <summary>The price in orens on an upgrade's button, in red when the player has too few.</summary>
public sealed class UpgradeButton(Label priceText) : Component
{
    public static UpgradeButton Build(Action upgrade, out PriceButton button)
    {
        button = Kit.PriceButton(ButtonStyle.Good, upgrade, CardTexts.Upgrade).Width(480).Named("UpgradeButton");
        button.ShowIcon(Pictures.Get("icon_orens"));
        return button.As(new UpgradeButton(button.Amount.Named("Price")));
    }

    public void Init(int amount, bool enough) =>
        (priceText.Text, priceText.Material) = ($"{amount}", enough ? ManagerUtility.Sprite.textMaterialCommon : ManagerUtility.Sprite.textMaterialRed);
}
