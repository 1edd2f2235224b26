/*
 * Exercises the services that the rest of the game leans on: event routing, server time and
 * maintenance notices, crash reports, delayed calls, calendar arithmetic and sprite lookup. Tests
 * under `Isolated.Run` build the few objects they need by hand, while those under `TestGame.Run`
 * drive a whole game. Where requests matter, a `FaultyProxy` is set up before the first step so
 * that it records them from the start. Errors that a test provokes are acknowledged through
 * `ErrorWatch.Expect`.
 */
using System.Text.RegularExpressions;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Sprites;
using GaleFront.Platform.Identity;

namespace GaleFront.Game.Tests.Core;

public sealed class ServicesTests
{
    [Fact]
    public Task Each_plain_kind_reaches_the_event_of_its_name_and_no_other() => Isolated.Run(() =>
    {
        var hub = new Node().Add<EventManager>();
        hub.Init();
        var heard = new List<string>();
        foreach (var (owner, prefix) in new (Component, string)[] { (hub, ""), (hub.Battle, "battle ") })
        {
            // Subscribes by reflection to the events without arguments, so a newly added one takes
            // part without being listed here.
            foreach (var plain in owner.GetType().GetEvents().Where(info => info.EventHandlerType == typeof(Action)))
            {
                plain.AddEventHandler(owner, () => heard.Add(prefix + plain.Name));
            }
        }

        var delivered = 0;
        foreach (var kind in Enum.GetValues<TypeOfEvent>())
        {
            hub.Event(kind);
            hub.Battle.Event(kind);
            // `CampaignWindowOpened` is the one kind whose event does not bear its name.
            var name = kind == TypeOfEvent.CampaignWindowOpened ? "OnCampaignOpened" : $"On{kind}";
            // This also passes when nobody heard the kind, so a lost event would go unnoticed
            // here; the total at the end catches it.
            Assert.All(heard, handler => Assert.Equal(name, handler.Replace("battle ", "")));
            delivered += heard.Count;
            heard.Clear();
        }

        // Has to be raised whenever a kind gains a plain event on either the hub or its battle
        // part.
        Assert.Equal(31 + 8, delivered);
    });

    [Fact]
    public Task A_payload_reaches_its_own_event_and_never_the_plain_one_of_its_kind() => Isolated.Run(() =>
    {
        var hub = new Node().Add<EventManager>();
        hub.Init();
        var heard = new List<string>();
        // This event carries no argument, yet it is raised by a payload and not by a plain kind.
        hub.OnBattleConfirmOpened += () => heard.Add("question");
        hub.OnCardUpgrade += _ => heard.Add("upgrade");
        hub.OnChestOpen += _ => heard.Add("chest");
        hub.Battle.OnTutorialEnemyUsedCard += played => heard.Add($"card {played.usedCardSid}");
        // The last three listeners belong to kinds that also have a payload. They must stay silent
        // when that payload is sent.
        hub.OnSingleBattleStart += () => heard.Add("plain start");
        hub.OnTutorialStepUpdate += () => heard.Add("plain step");
        hub.Battle.OnUnitSelected += () => heard.Add("plain selection");

        EventDataBase[] payloads =
        [
            new BattleConfirmOpenedEventData(), new CardUpgradeEventData(), new ChestOpenEventData(), new TutorialEnemyUsedCardEventData(20),
            new StartSingleBattleEventData(), new TutorialStepFinishedEventData(3), new UnitSelectedEventData(),
        ];
        // Each payload goes to both routers, and the expected list holds each answer once, so a
        // payload answered by both would show up as a duplicate.
        foreach (var payload in payloads)
        {
            hub.Event(payload);
            hub.Battle.Event(payload);
        }

        Assert.Equal(["question", "upgrade", "chest", "card 20"], heard);
    });

    [Fact]
    public Task Maintenance_is_announced_at_most_every_twenty_seconds() => TestGame.Run(game =>
    {
        var (clock, toast) = (ManagerUtility.unixTime, SystemMessage.Instance);
        var now = clock.GetServerTime();

        // The offsets are seconds from `now`. At 0 the shutdown lies 600 ahead and is announced;
        // at 10 the state is the same but the last notice is too recent; at 2000 the server is up
        // again; at 21 it is down and the twenty seconds are over.
        Assert.Equal((ServerStateType.OnlineButSwitchingOff, true), Sync(0, down: 600, up: 1800));
        Assert.Equal((ServerStateType.OnlineButSwitchingOff, false), Sync(10, down: 600, up: 1800));
        Assert.Equal((ServerStateType.Online, false), Sync(2000, down: 600, up: 1800));
        Assert.Equal((ServerStateType.Offline, true), Sync(21, down: -60, up: 300));
        game.Tap("ActionButton");
        Assert.True(App.QuitRequested);

        (ServerStateType, bool Told) Sync(int later, int down, int up)
        {
            // Clears the previous notice, so that any text found afterwards was put there by this
            // synchronisation.
            toast.HideInstantly();
            clock.SyncTimers(JObject.FromObject(new { __time = now + later, serverDownTime = now + down, serverUpTime = now + up }));
            return (clock.ServerState, toast.Text != "");
        }
    });

    [Fact]
    public Task The_server_hears_of_the_focus_once_the_player_is_signed_in() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        using var proxy = new FaultyProxy(game);
        game.Step(2);
        // The focus is lost before the sign-in, and this must not reach the server: only the two
        // later changes may appear among the forms.
        App.SetFocus(false);
        game.WaitForMenu();
        foreach (var focused in new[] { true, false })
        {
            App.SetFocus(focused);
            game.Step(2);
        }

        // Takes the first digit after each `onlineStatus`: 1 for a gained focus and 2 for a lost
        // one.
        Assert.Equal(["1", "2"], proxy.Forms.SelectMany(form => Regex.Matches(form, @"onlineStatus\D+(\d)")).Select(match => match.Groups[1].Value));
    });

    [Fact]
    public Task Only_exceptions_are_reported_and_never_with_the_device_id() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        using var proxy = new FaultyProxy(game);
        ExceptionHandler.SetupExceptionHandling();
        // The second call is deliberate: setting up twice must not send the same exception twice.
        ExceptionHandler.SetupExceptionHandling();
        Log.Error("A mishap");
        Log.Exception(new InvalidOperationException("A mishap with a stack"));
        ErrorWatch.Expect("A mishap");

        // One form in all, so the plain error logged before the exception was not sent.
        var report = Assert.Single(proxy.Forms);
        Assert.StartsWith("/ReportCrash report=Gale Front", report);
        Assert.Contains("InvalidOperationException: A mishap with a stack", report);
        Assert.DoesNotContain(DeviceIdentity.Id, report);
    });

    [Fact]
    public Task A_delayed_call_waits_for_its_time_and_can_be_stopped() => Isolated.Run(() =>
    {
        var host = Scenes.Persistent.Add(new CoroutineTools());
        // An animator with a single half-second state, which gives the animation wait a known end.
        var animator = Scenes.Persistent.Add(new Animator(new StateMachine([new("Wave", [Clip.Empty with { Length = 0.5f }], null, null, [])], [], [])));
        var calls = new List<string>();
        host.WaitAndInvoke(() => calls.Add("a second"), 1);
        host.StartRoutine(CoroutineTools.InvokeOnEndAnimation(animator, "Wave", () => calls.Add("the clip")));
        // A null delay means the next frame, not an immediate call, as the empty list below
        // confirms.
        host.WaitAndInvoke(calls.Add, "a frame", null);
        var stopped = host.WaitAndInvoke(() => calls.Add("never"), 0.1f);
        CoroutineTools.StopAndNullCoroutine(ref stopped, host);

        Assert.Empty(calls);
        // At 0.9 seconds the frame and the 0.5 second clip are over, and the one-second call is
        // still waiting. The stopped call would have been due at 0.1. Another 0.2 seconds brings
        // the total to 1.1.
        Frames.Pass(0.9f);
        Assert.Equal(["a frame", "the clip"], calls);
        Frames.Pass(0.2f);
        // Stopping also sets the caller's variable to null through `ref`.
        Assert.Equal(("a second", null), (calls[^1], stopped));
    });

    [Fact]
    public Task Days_begin_at_midnight_and_weeks_on_sunday() => Isolated.Run(() =>
    {
        var (wednesday, clock) = (new DateTimeOffset(2030, 3, 13, 0, 0, 0, TimeSpan.Zero), new UnixTime());
        Clock.Calendar = new TestClock(wednesday.AddHours(10));
        clock.Init();

        // The offsets are days from Wednesday's midnight although the clock stands at ten o'clock;
        // four days on is Sunday, when the week ends.
        Assert.Equal(
            new[] { -1, 0, 1, 1, 4 }.Select(days => (int)wednesday.AddDays(days).ToUnixTimeSeconds()),
            [clock.GetYestardayTime(), clock.GetTodayTime(), clock.GetTommorowTime(), clock.GetLocalTommorowTime(), clock.GetEndOfWeek()]);
        // True for a midnight that has passed, false for one still ahead.
        Assert.Equal((true, false), (clock.IsTomorrowComing(clock.GetTodayTime()), clock.IsTomorrowComingLocale(clock.GetTommorowTime())));
    });

    /// <summary>
    /// At 05:59:00 noon is 6 h 1 min away and is taken. At 06:00:01 it is a second short of six
    /// hours, so the result is noon of the next day, (24 + 12) * 3600 = 129600.
    /// </summary>
    [Theory]
    [InlineData("05:59:00", 0)]
    [InlineData("06:00:01", 1)]
    [InlineData("13:00:00", 1)]
    public void The_next_noon_is_at_least_six_hours_away(string time, int day) =>
        Assert.Equal((day * 24 + 12) * 3600, new UnixTime().GetTwelveHoursThisOrNextDay(DateTime.UnixEpoch + TimeSpan.Parse(time)));

    [Fact]
    public Task Every_shared_picture_exists_and_a_miss_has_its_fallback() => TestGame.Run(game =>
    {
        var sprites = ManagerUtility.Sprite;
        // Walks the properties by reflection, so a picture added later is checked as well.
        Assert.All(typeof(SpriteManager).GetProperties().Where(property => property.PropertyType == typeof(Sprite)), property => Assert.NotNull(property.GetValue(sprites)));
        Assert.All(Enum.GetValues<StatType>(), stat => Assert.NotSame(sprites.ErrorSprite, sprites.GetStatSprite(stat)));
        Assert.All(DataUtility.Storage._allCardsSid, sid => Assert.NotSame(sprites.emptyCardSprite, sprites.GetCardSprite(sid)));
        Assert.All(DataUtility.Storage.Materials.Keys, sid => Assert.NotSame(sprites.ErrorSprite, sprites.GetRewardSprite(sid)));

        Assert.Same(sprites.emptyCardSprite, sprites.GetCardSprite(-5));
        Assert.Same(sprites.ErrorSprite, sprites.GetCurrencySprite(6));
        Assert.Same(sprites.transparentSprite, sprites.GetHeroSprite("nobody"));
        ErrorWatch.Expect("nobody_full");

        // The lookup ignores both letter case and the `(Clone)` suffix, so these two names collide
        // and the first sprite wins.
        var first = new Sprite("Twin(Clone)", Vector2.One);
        sprites.SetOfferAtlas(new SpriteAtlas([first, new Sprite("twin", Vector2.One)]));
        Assert.Same(first, sprites.GetOfferBackSprite("twin"));
    });
}
