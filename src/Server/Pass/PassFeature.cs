namespace GaleFront.Server.Pass;

/// <summary>The season's battle pass.</summary>
internal sealed class PassFeature : Feature;
