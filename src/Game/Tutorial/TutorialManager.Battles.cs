/*
 * Starts the training battle that belongs to the current step and dresses its loading screen.
 * StartTutorialBattle finds the map by step name, subscribes to the loading event, then asks for
 * the level; BattleLoadingStarted answers that event once and spawns the overlay.
 */
using System.Globalization;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Shell.Loading;

namespace GaleFront.Game.Tutorial;

public sealed partial class TutorialManager
{
    private const string EnemyName = "Mysterious Commander";
    private const string EnemyClan = "Forgotten Legion";
    private const string EnemyHero = "torn";

    /// <summary>Loads the training battle of the current step.</summary>
    public void StartTutorialBattle()
    {
        var stepName = $"{(TutorialStep)CurrentTutorialStep}";
        // The enum name is the key: step 3 gives "Map_Tutorial_2" and so map 2351. A chest step
        // has no entry and leaves before anything is raised or subscribed.
        if (tutorialMaps.Find(map => map.stepName == stepName) is not { } map)
        {
            Log.Error($"No map for the tutorial step {stepName}");
            return;
        }

        if (CurrentTutorialStep > (int)TutorialStep.FirstChestStartOpenStep)
        {
            TutorialMessage.BlockEnable = true;
        }

        Events.Event(TypeOfEvent.SingleBattleStart);
        // Removed first so that two starts before a load still spawn one overlay.
        LoadingScreen.OnLoadingStarted -= BattleLoadingStarted;
        LoadingScreen.OnLoadingStarted += BattleLoadingStarted;
        var user = ManagerUtility.User;
        ManagerUtility.LevelLoader.BattleLevelLoad(new LoadingInfo
        {
            battleType = BattleType.Training,
            battleMode = GameModeType.PvP,
            battleMapSid = map.mapSid,
            battleID = "Tutorial" + Clock.UtcNow.ToString("s", CultureInfo.InvariantCulture),
            enemyID = "AI_" + user.UserInfoData.uID,
            enemyName = EnemyName,
            enemyClanName = EnemyClan,
            enemyHeroPreview = EnemyHero,
            enemyLevel = user.UserInfoData.level,
            enemyRating = user.GlobalRating,
        });
    }

    private static void BattleLoadingStarted()
    {
        // Unsubscribes itself, or later loading screens would get the overlay too.
        LoadingScreen.OnLoadingStarted -= BattleLoadingStarted;
        TutorialLoadingScreenOverlay.Build().Spawn(Scenes.Find<LoadingScreen>()!.RootHolder);
    }
}
