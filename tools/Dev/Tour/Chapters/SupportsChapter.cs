/*
 * Casts the supports in the table one after another on the same cell of a staged battle. For each,
 * two fresh squads are placed there, three pictures are taken around the moment of the strike, and
 * the squads are then killed so that the next support finds the cell empty.
 */
using GaleFront.Game.Battle.Units;
using static GaleFront.Dev.StagedBattle;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Each kind of support on its way in, as it strikes and a little later.</summary>
internal sealed class SupportsChapter : Chapter
{
    private static readonly (string Name, int Sid, float Delay, bool Friendly)[] Supports =
    [
        ("artillery", 50, 1.2f, false), ("gas", 51, 1, false), ("shock", 52, 0.8f, false), ("heal", 53, 0.8f, true), ("haste", 665, 0.8f, true),
    ];

    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        var battle = new StagedBattle(game);
        var cell = battle.Cell(-4, 6);
        battle.ZoomIn(battle.Map.PositionOf(cell));

        foreach (var (name, sid, delay, friendly) in Supports)
        {
            var side = friendly ? battle.Own : battle.Enemy;
            IUnit[] squads = [battle.Put(side, Stormtroopers, cell), battle.Put(side, Tank, cell + 1)];
            game.Pass(1.5f);
            // Friendly squads lose 150 health first, so that healing has something to restore.
            Array.ForEach(squads, squad => Hurt(squad, friendly ? 150 : 0));

            battle.Core.CreateSupport(battle.Own, sid, cell, 0);
            // Pictures fall 0.3 s before the delay, 0.25 s after it and 1.35 s after it: for
            // artillery at 0.9, 1.45 and 2.55 s.
            game.Pass(delay - 0.3f);
            Shot($"{name}-1-cast");
            game.Pass(0.55f);
            Shot($"{name}-2-strike");
            game.Pass(1.1f);
            Shot($"{name}-3-after");

            Array.ForEach(squads, squad => Hurt(squad, squad.Health.MaxValue));
            game.Pass(10);
        }
    }
}
