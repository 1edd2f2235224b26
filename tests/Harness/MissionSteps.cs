using GaleFront.Game.Data.Progress;
using GaleFront.Server.Missions;
using GaleFront.Server.Players;

namespace GaleFront.Harness;

/// <summary>What a player does in the missions, by pointer.</summary>
public static class MissionSteps
{
    public static void OpenMissions(this TestGame game, MissionsTypeEnum tab)
    {
        game.TapAndRest("MissionsButton");
        game.TapAndRest($"WindowQuests/{tab}Button");
    }

    /// <summary>Answers the question that is up with its main button.</summary>
    public static void Agree(this TestGame game) => game.TapAndRest("WindowSimple/OkButton");

    /// <summary>Puts these missions, each with its progress, in the place of the player's daily quests or challenges.</summary>
    public static void Assign(this List<Assignment> list, params (int Id, int Progress)[] missions)
    {
        list.Clear();
        list.AddRange(missions.Select(mission => new Assignment { Id = mission.Id, Progress = mission.Progress }));
    }

    /// <summary>Raises the player to the level that opens so many contract cells.</summary>
    public static void OpenContractCells(this Account account, int cells) =>
        account.Give(Sid.Experience, account.Rules.LevelThresholds[account.Rules.Missions.CellLevels[cells - 1]]);
}
