/*
 * Builds an empty widget of 280 by 230 on the plain panel style.
 */
namespace GaleFront.Game.StandIns;

public sealed class EverydayBattleCardboxController : Component
{
    public static EverydayBattleCardboxController Build() => Kit.Widget(new EverydayBattleCardboxController()).Size(280, 230).On(PanelStyle.Plain);
}
