namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A large fight in each landscape, from near and from far, and one below the unit limit, where the hand can still be played.</summary>
internal sealed class FightChapter : Chapter
{
    private static readonly string[] Maps = ["Map_Steppe_Crossing", "Map_Desert_Canyon", "Map_Forest_Lakes"];

    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        foreach (var map in Maps)
        {
            var battle = new StagedBattle(game, map);
            var name = battle.Map.Landscape.ToLowerInvariant();
            battle.ZoomIn(battle.Map.PositionOf(battle.Cell(-1, 5)));
            battle.FightUntilVolley(seconds: 4.5f);
            Shot($"{name}-near");

            battle.ZoomOut();
            battle.FightUntilVolley(seconds: 3);
            Shot($"{name}-far");
        }

        var skirmish = new StagedBattle(game, Maps[^1]) { SquadsASide = 5 };
        skirmish.ZoomIn(skirmish.Map.PositionOf(skirmish.Cell(-1, 5)));
        skirmish.FightUntilVolley(seconds: 4.5f);
        Shot("skirmish");
    }
}
