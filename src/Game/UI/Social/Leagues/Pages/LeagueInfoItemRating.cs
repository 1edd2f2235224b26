using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.UI.Social.Leagues.Pages;

/// <summary>Takes the place of the cards on a rating league's page, which unlocks none.</summary>
public sealed class LeagueInfoItemRating : Component, IInitiable
{
    public DataLeague? leagueInfo { get; private set; }

    public static LeagueInfoItemRating Build() => Kit.Widget(new LeagueInfoItemRating());

    public void Init(object param) => leagueInfo = param as DataLeague;
}
