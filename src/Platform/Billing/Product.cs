namespace GaleFront.Platform.Billing;

/// <summary>A consumable product that the billing service sells, with the price that it shows for it.</summary>
public sealed record Product(string Id, decimal LocalizedPrice, string LocalizedPriceString, string IsoCurrencyCode)
{
    public string StoreSpecificId { get; init; } = Id;

    public bool Enabled { get; init; } = true;
}
