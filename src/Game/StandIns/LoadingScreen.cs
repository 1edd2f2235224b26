/*
 * Creates the loading screen's node and loads the scene of the coming battle's map.
 */
namespace GaleFront.Game.StandIns;

public sealed class LoadingScreen : Component
{
    public static LoadingScreen Build() => new Node(nameof(LoadingScreen)).Add<LoadingScreen>();

    /// <summary>
    /// Needs battleInfo to be set and its map to be in storage; without either this throws.
    /// </summary>
    public void WaitForReadyPreBattle() =>
        Scenes.Load(DataUtility.Storage.GetObjectBySid<DataMap>(BattleCore.battleInfo!.battleMapSid)!.mapname);
}
