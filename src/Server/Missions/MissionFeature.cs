namespace GaleFront.Server.Missions;

/// <summary>Dailies, contracts and challenges.</summary>
internal sealed class MissionFeature : Feature;
