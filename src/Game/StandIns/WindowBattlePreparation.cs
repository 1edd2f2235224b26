namespace GaleFront.Game.StandIns;

public sealed class WindowBattlePreparation : Window
{
    public static Action<GameModeType>? OnGameModeChanged;
}
