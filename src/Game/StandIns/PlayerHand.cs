/*
 * The player's hand, which takes card levels from the user data where BotHand uses its own table.
 */
namespace GaleFront.Game.StandIns;

public class PlayerHand : BaseHand
{
    public override int GetCardLevel(int sid) => ManagerUtility.User.GetCardLevel(sid);
    public void PreInitUnitsModels() { }
    public void SetPanelPosition(bool show) { }
}
