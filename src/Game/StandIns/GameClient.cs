/*
 * Launches the client by handing its configuration to Settings.
 */
using Microsoft.Extensions.Configuration;

namespace GaleFront.Game.Core;

public static class GameClient
{
    public static void Launch(IConfiguration settings) => Settings.Use(settings);
}
