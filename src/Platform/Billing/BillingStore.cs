namespace GaleFront.Platform.Billing;

/// <summary>Whose store a billing service stands for.</summary>
public enum BillingStore
{
    Google,
    Apple,
}
