namespace GaleFront.Server.Linking;

/// <summary>Moving an account between devices.</summary>
internal sealed class LinkingFeature : Feature;
