/*
 * The two values between which ClanSetting.Other flips; Open is the default.
 */
namespace GaleFront.Game.UI.Social.Clans;

public enum ClanType
{
    Open,
    Closed,
}
