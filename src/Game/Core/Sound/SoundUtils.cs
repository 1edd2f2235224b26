/*
 * Passes requests for music, sound effects and vibration on to Music, Sounds and Device, turning
 * enum values into the text keys those take. Music goes by playlist and effects by group, bus or
 * event, optionally tied to a node. The only changing state is the name of the current ambient
 * group, which PlayAmbient sets and StopAmbient clears, so that one ambience replaces another.
 * Vibration depends on the player's setting.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Persistence;
using GaleFront.Platform;

namespace GaleFront.Game.Core.Sound;

/// <summary>The one place through which the game makes sound and vibration.</summary>
public static class SoundUtils
{
    /// <summary>
    /// SetSfxMuted mutes just these buses, so a bus added to SfxBusType stays audible until it is
    /// listed here.
    /// </summary>
    private static readonly SfxBusType[] Buses = [SfxBusType.SFX, SfxBusType.UI];

    /// <summary>
    /// Null before the first ambience and empty after a stop; both mean that there is nothing to
    /// stop.
    /// </summary>
    private static string? _playingAmbient;

    public static void ChangePlayList(string levelName, bool fadeOut, float targetVolum, float fadeTime)
    {
        // Checked before anything is touched, so an unknown name leaves the current music playing.
        if (!Music.HasPlaylist(levelName))
        {
            TWDebug.LogFormat("Sound.Utils. WARNING. Not find {0} playlist", levelName);
            return;
        }

        Music.Play(levelName);
        if (fadeOut)
        {
            // The volume and time count only when fadeOut is true; otherwise both arguments are
            // ignored.
            FadePlayList(targetVolum, fadeTime);
        }
    }

    public static void FadePlayList(float targetVolum, float fadeTime) => Music.FadeTo(targetVolum, fadeTime);

    public static void PlayNextOnPlaylist() => Music.Next();

    public static void MuteAllPlaylists() => Music.Muted = true;

    public static void UnmuteAllPlaylists() => Music.Muted = false;

    public static void MuteAllSfx() => SetSfxMuted(true);

    public static void UnmuteAllSfx() => SetSfxMuted(false);

    public static void SetMasterPlaylistVolume(float musicVolume) => Music.MasterVolume = musicVolume;

    public static void SetMasterSfxVolume(float sfxVolume) => Sounds.MasterVolume = sfxVolume;

    public static void StopAllSfxInBus(SfxBusType busType) => Sounds.StopBus(busType.ToString());

    public static void PlaySfx(string sfxName, float delay = 0) => Sounds.Play(sfxName, null, delay);

    public static void PlaySfxAtTransform(string sfxName, Node soundTransform, float delay = 0) => Sounds.Play(sfxName, soundTransform, delay);

    public static void StopSoundGroup(string groupName) => Sounds.Stop(groupName);

    public static void StopSoundGroupOfTransform(Node target, string groupName) => Sounds.Stop(groupName, target);

    public static void SfxEventSend(SfxEventType eventType, Node recieverTransform, bool withVibrate = false)
    {
        // The event key is the enum member's name, so renaming a member changes which event is
        // fired.
        Sounds.Fire(eventType.ToString(), recieverTransform);
        if (withVibrate)
        {
            VibratrePlay();
        }
    }

    /// <summary>Stops the sound that the object plays for this event and action.</summary>
    public static void StopSoundGroupOfObject(Node objerctTransform, SfxEventType eventType, SfxActionType actionType)
    {
        foreach (var component in objerctTransform.Components)
        {
            // An object may carry several EventSounds; each one that has a group for this pair
            // gets it stopped, on this object only.
            if (component is EventSounds sounds && sounds.GroupOf(eventType.ToString(), actionType.ToString()) is { } group)
            {
                Sounds.Stop(group, objerctTransform);
            }
        }
    }

    public static void PlayAmbient(string soundGroup)
    {
        // Must come before the new name is stored, or StopAmbient would stop the new group and
        // clear its name. Asking for the group already playing restarts it.
        StopAmbient();
        _playingAmbient = soundGroup;
        PlaySfx(soundGroup);
    }

    public static void StopAmbient()
    {
        if (!string.IsNullOrEmpty(_playingAmbient))
        {
            StopSoundGroup(_playingAmbient);
            _playingAmbient = "";
        }
    }

    public static void VibratrePlay()
    {
        // The pattern also fails when the manager or its settings are null, so there is no
        // vibration until the player's data exists.
        if (LocalPlayerDataManager.Instance is { LocalGameSettingsData.IsVibrationOn: true })
        {
            Device.Vibrate();
        }
    }

    private static void SetSfxMuted(bool muted)
    {
        foreach (var bus in Buses)
        {
            Sounds.SetBusMuted(bus.ToString(), muted);
        }
    }
}
