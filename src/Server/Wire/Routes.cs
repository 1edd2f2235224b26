/*
 * Looks up the route for a request's controller and action in a table built once from the
 * features' routes; two routes with the same name make that build throw.
 */
namespace GaleFront.Server.Wire;

/// <summary>The routes of all features.</summary>
internal static class Routes
{
    private static readonly Dictionary<(string Controller, string Action), Route> ByName =
        Feature.All.SelectMany(feature => feature.Routes).ToDictionary(route => route.Name);

    public static Route Find(string controller, string action) => ByName.GetValueOrDefault((controller, action))
        ?? throw new RefusedException(ByName.Keys.Any(name => name.Controller == controller) ? ReplyCode.UnknownAction : ReplyCode.UnknownController);
}
