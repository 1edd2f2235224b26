namespace GaleFront.Server.Rating;

/// <summary>The rating, its leagues and its seasons.</summary>
internal sealed class RatingFeature : Feature
{
    public override IEnumerable<Route> Routes => [new("rating", "getDivisionReward", RatingActions.TakeDivisionReward)];

    public override void Describe(Account account, StateJson state)
    {
        state.User["statistic"] = RatingJson.Statistic(account.Player);
        state.User["divisionReward"] = RatingJson.TakenDivisions(account.Player);
    }
}
