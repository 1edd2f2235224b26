namespace GaleFront.Server.Tutorial;

/// <summary>Moving through the tutorial, and leaving it.</summary>
internal static class TutorialActions
{
    /// <summary>The client names the step that it has finished. One that was counted before succeeds again, unpaid, as its reply may have been lost.</summary>
    public static JsonObject ChangeStep(Account account, Request request)
    {
        var tutorial = account.Player.Tutorial;
        var finished = request.Number("step", max: TutorialRecord.StepCount - 1);
        RefusedException.Unless(tutorial.IsFinished || finished <= tutorial.Step, ReplyCode.NotReady);
        if (finished != tutorial.Step)
        {
            return [];
        }

        tutorial.Step = finished + 1 < TutorialRecord.StepCount ? finished + 1 : null;
        return account.Rules.Tutorial.Battles.TryGetValue(finished, out var reward) ? Pay(account, reward) : [];
    }

    /// <summary>The only step that a client may set is the one after the last.</summary>
    public static JsonObject Skip(Account account, Request request)
    {
        RefusedException.Unless(request.Number("step") == TutorialRecord.StepCount, ReplyCode.WrongParameter);
        account.Player.Tutorial.Step = null;
        account.GiveTaughtCards();
        return [];
    }

    public static void GiveTaughtCards(this Account account)
    {
        foreach (var sid in account.Rules.Tutorial.TaughtCards.Where(sid => !account.Owns(sid)))
        {
            account.Give(sid, 1);
            account.Player.ViewedCards.Add(sid);
        }
    }

    /// <summary>A training battle fills the daily chest, but is no win: the first fights against the bot are still to come.</summary>
    private static JsonObject Pay(Account account, TrainingReward reward)
    {
        account.Give(reward.Items);
        account.CountDailyWin();
        var data = new JsonObject { ["dailyChest"] = ChestJson.DailyQueue(account.Player) };
        if (reward.Chest is { } prize)
        {
            var chest = account.AddChest(prize.Sid);
            chest.Holds = new OrderedDictionary<int, int>(prize.Holds);

            // The client fills a slot from the first and shows the second in the result window.
            data["bonus"] = ChestJson.Of(chest);
            data["chest"] = ChestJson.Of(chest);
        }

        return data;
    }
}
