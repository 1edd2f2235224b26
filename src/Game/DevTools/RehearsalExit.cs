using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.DevTools;

/// <summary>The way from a developer's battle back to the menu. Such a battle has no result window, so it is left whenever it ends.</summary>
public sealed class RehearsalExit : Component
{
    private const float LeavingTime = 1;

    private bool isWanted;

    public bool LeavesOnBackKey { get; init; }

    private static BattleCore Core => BattleCore.Instance;

    public static void Leave()
    {
        Scenes.Find<RehearsalExit>()!.isWanted = true;
        Core.EndBattle(Core.PlayerFraction, isPlayerCapitulated: false);
    }

    protected override void WhenCreated() => ManagerUtility.EventManager.Battle.OnBattleEnd += BattleEnd;

    protected override void Update()
    {
        if (LeavesOnBackKey && Input.KeyPressed(Key.Back))
        {
            Leave();
        }
    }

    // A lost connection takes the scene away without ending its battle.
    protected override void WhenDestroyed() => Clock.TimeScale = 1;

    private void BattleEnd()
    {
        Clock.TimeScale = 1;
        After(Wait.RealSeconds(isWanted ? LeavingTime : Core.BattleEndWindowDelay), ManagerUtility.LevelLoader.GoToMenu);
    }
}
