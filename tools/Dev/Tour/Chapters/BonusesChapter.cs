/*
 * Stages a battle on a map whose bonus drops are replaced by four of its own, one on each cell of
 * a short row. The drops are shot as warnings and as crates, then own units are put on the same
 * cells to take them. Last come a second unit and a burning cell, shot together with the signs
 * that the bonuses leave.
 */
using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Battle.Units.Drops;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Cards;
using Newtonsoft.Json.Linq;
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The four crates from their warning to their lasting signs, with a burning squad and a protected one beside them.</summary>
internal sealed class BonusesChapter : Chapter
{
    private static readonly int[] Cells = [137, 138, 139, 140];

    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        // Enum.GetValues sorts by value, so [1..] leaves out the lowest one. Zip pairs the rest
        // with the cells in order, 137 with the second value and so on, and stops at the shorter
        // list.
        var drops = Cells.Zip(Enum.GetValues<MapBonusDropType>()[1..], (cell, bonus) => new BonusDropPointData
        {
            targetCell = cell,
            bonusType = bonus,
            activationTime = 15,
            dropInterval = 300,
        });
        var battle = new StagedBattle(game, edit: map => map["BonusDrops"] = JArray.FromObject(drops)) { Level = 12 };
        battle.ZoomIn(battle.Map.PositionOf(Cells[2]));
        game.WaitUntil("the warnings", () => Scenes.Find<EffectObject>() is not null);
        game.Pass(1.4f);
        Shot("1-warning");
        game.Pass(6);
        Shot("2-crates");

        // Even indexes get Stormtroopers (cells 137 and 139), odd ones a Tank (138 and 140).
        foreach (var (index, cell) in Cells.Index())
        {
            battle.Put(battle.Own, index % 2 == 0 ? Stormtroopers : Tank, cell);
        }

        game.Pass(0.4f);
        Shot("3-taken");

        battle.Put(battle.Own, Bulwark, Cells[1]);
        battle.Core.Pathfinder.AddCellEffect(Cells[0], new CellInFlame(Cells[0], Flamers));
        game.Pass(2);
        Shot("4-lasting");
    }
}
