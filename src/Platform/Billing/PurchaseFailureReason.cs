namespace GaleFront.Platform.Billing;

/// <summary>Why a purchase did not go through.</summary>
public enum PurchaseFailureReason
{
    UnknownProduct,
    Cancelled,
    Declined,
}
