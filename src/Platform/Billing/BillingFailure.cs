namespace GaleFront.Platform.Billing;

/// <summary>Why the billing service could not start.</summary>
public enum BillingFailure
{
    Unavailable = 0,
    NoProducts = 1,
    UnknownApplication = 2,
}
