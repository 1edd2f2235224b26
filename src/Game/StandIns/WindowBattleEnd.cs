namespace GaleFront.Game.StandIns;

public sealed class WindowBattleEnd : Component
{
    public void ShowReward(JObject data) { }
}
