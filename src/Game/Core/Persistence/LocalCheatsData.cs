/*
 * Carries a server choice over to the next launch, where Init uses it up and applies it as soon as
 * the ServerBridge exists.
 */
using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Core.Persistence;

/// <summary>A developer's order to start against another server, once.</summary>
public sealed class LocalCheatsData : LocalDataBase
{
    public bool overrideConnectPHPServer;
    public PHPServerType overrideServerType;

    public void Init()
    {
        if (!overrideConnectPHPServer)
        {
            return;
        }

        // Cleared before the switch, so that the next save stores the order as done.
        overrideConnectPHPServer = false;
        if (ServerBridge.Instance != null)
        {
            SwitchServer();
        }
        else
        {
            ServerBridge.OnServerBridgeInit += SwitchServer;
        }
    }

    public void OverrideServerOnLaunch(PHPServerType type) => (overrideServerType, overrideConnectPHPServer) = (type, true);

    private void SwitchServer()
    {
        // Runs once; after a direct call from Init this removal does nothing.
        ServerBridge.OnServerBridgeInit -= SwitchServer;
        Log.Info($"Server override to {overrideServerType}");
        ServerBridge.Instance.SetPHPServerURL(overrideServerType);
    }
}
