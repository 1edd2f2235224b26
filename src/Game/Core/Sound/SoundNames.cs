/*
 * Holds the text keys by which sounds and music are asked for, so that a misspelt key fails to
 * compile instead of naming nothing at run time. The sound keys suit the group arguments of
 * SoundUtils, such as PlaySfx and StopSoundGroup, while the two playlist keys suit ChangePlayList.
 * The class has no state and no logic.
 */
namespace GaleFront.Game.Core.Sound;

/// <summary>The sound groups and playlists that the game asks for by name.</summary>
public static class SoundNames
{
    /// <summary>
    /// Because of nameof, the text is the identifier itself: renaming this constant also changes
    /// the key that is sent, and the sound data must then use the new name too.
    /// </summary>
    public const string ButtonClick = nameof(ButtonClick);
    public const string WindowOpen = nameof(WindowOpen);
    public const string WindowClose = nameof(WindowClose);
    public const string TaskWindowOpen = nameof(TaskWindowOpen);
    public const string TaskWindowClose = nameof(TaskWindowClose);
    public const string SystemMessageShow = nameof(SystemMessageShow);
    public const string CoinCount = nameof(CoinCount);
    public const string Purchase = nameof(Purchase);
    public const string RewardTake = nameof(RewardTake);
    public const string PassProgress = nameof(PassProgress);
    public const string PassUnlock = nameof(PassUnlock);
    public const string TicketTear = nameof(TicketTear);
    public const string CardChange = nameof(CardChange);
    public const string CardReveal = nameof(CardReveal);
    public const string PlayerLevelUp = nameof(PlayerLevelUp);
    public const string PlayerLevelUpStat = nameof(PlayerLevelUpStat);

    public const string LeagueReached = nameof(LeagueReached);
    public const string SeasonStart = nameof(SeasonStart);
    public const string SeasonEnd = nameof(SeasonEnd);
    public const string SeasonReward = nameof(SeasonReward);
    public const string ChestFall = nameof(ChestFall);
    public const string ChestJump = nameof(ChestJump);
    public const string ChestLanding = nameof(ChestLanding);
    public const string ChestTimer = nameof(ChestTimer);

    public const string PreStartBattle = nameof(PreStartBattle);
    public const string Muster = nameof(Muster);
    public const string SkillUse = nameof(SkillUse);
    public const string SkillReady = nameof(SkillReady);
    public const string SquadReinforcement = nameof(SquadReinforcement);
    public const string BaseBurnLoop = nameof(BaseBurnLoop);
    public const string BuffFire = nameof(BuffFire);
    public const string BuffPoison = nameof(BuffPoison);
    /// <summary>
    /// SfxEventType has a member of the same name, whose ToString gives the same text, but that one
    /// is fired as an event at an object, while this one names a group to play.
    /// </summary>
    public const string BigGunCapture = nameof(BigGunCapture);
    public const string BigGunLost = nameof(BigGunLost);
    public const string Explosion = nameof(Explosion);
    public const string ExplosionBig = nameof(ExplosionBig);

    public const string GlobalMapAmbience = nameof(GlobalMapAmbience);
    public const string MapAmbienceForestLoop = nameof(MapAmbienceForestLoop);
    public const string MapAmbienceDesertLoop = nameof(MapAmbienceDesertLoop);

    /// <summary>
    /// Written out, since the key differs from the identifier: the text is "Menu", so the constant
    /// can be renamed without changing what is looked up.
    /// </summary>
    public const string MenuPlaylist = "Menu";
    public const string BattlePlaylist = "Battle";
}
