namespace GaleFront.Game.Tests.Net;

/// <summary>Sends requests to the test's real server, and plays replies that it would never give.</summary>
internal static class Wire
{
    public static UserData User => ManagerUtility.User;

    public static StockManager Stock => ManagerUtility.Instance.Stock;

    /// <summary>Gives the reply, which must be a success, once the request has handled it.</summary>
    public static JObject Send(this TestGame game, IRequest request)
    {
        var (reply, code) = game.Try(request);
        Assert.Null(code);
        return reply!;
    }

    public static (JObject? Reply, ErrorCode? Code) Try(this TestGame game, IRequest request)
    {
        var spy = new Spy(request);
        ServerBridge.SendRequest(spy);
        game.WaitUntil($"the reply to {request.GetType().Name}", () => spy.Outcome is not null);
        return spy.Outcome!.Value;
    }

    /// <summary>Has the server act on a request, and the game never hear of it.</summary>
    public static void LoseReply(this TestGame game, IRequest request) => game.Send(new Unheard(request));

    public static JObject FetchState(this TestGame game) => game.Send(new UserStateResponse(User.UserStateInit));

    public static void Answer(IRequest request, string data) => ServerBridge.WebRequestResult(request, $$"""{"error":0,"data":{{data}}}""");

    /// <summary>Applies the player's real state with some members of its data replaced or added.</summary>
    public static void ApplyState(this TestGame game, string changes)
    {
        var state = game.Send(new UserStateResponse(_ => { }));
        state.Data()!.Merge(JObject.Parse(changes), new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
        User.UserStateInit(state);
    }

    private sealed class Spy(IRequest request) : IRequest
    {
        public (JObject?, ErrorCode?)? Outcome { get; private set; }

        public RequestMap Request() => request.Request();

        public void OnSuccess(JObject reply)
        {
            request.OnSuccess(reply);
            Outcome = (reply, null);
        }

        public void OnError(JObject? reply, ErrorCode code)
        {
            request.OnError(reply, code);
            Outcome = (reply, code);
        }
    }

    private sealed class Unheard(IRequest request) : IRequest
    {
        public RequestMap Request() => request.Request();

        public void OnSuccess(JObject reply) => WindowManager.BlockDisable();

        public void OnError(JObject? reply, ErrorCode code) => Assert.Fail($"Refused: {code}");
    }
}
