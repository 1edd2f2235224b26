using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using GaleFront.Engine.Audio;
using GaleFront.Engine.Audio.Mixing;
using GaleFront.Engine.Audio.Synthesis;
using SDL;
using static SDL.SDL3;

namespace GaleFront.Desktop.Windowing;

/// <summary>The system's audio device. It pulls from a mixer on a thread of its own, so a slow frame does not break the music.</summary>
public sealed unsafe class Speaker : IDisposable
{
    private const int ChunkFrames = 512;

    private readonly SDL_AudioStream* stream;
    private readonly Mixer mixer;
    private GCHandle<Mixer> handle;

    private Speaker(SDL_AudioStream* stream, Task? notBefore)
    {
        mixer = new Mixer(SoundLibrary.Recipes, notBefore, DataFolder.PathOf("cache"));
        this.stream = stream;
        handle = new GCHandle<Mixer>(mixer);
        SDL_SetAudioStreamGetCallback(stream, &Feed, GCHandle<Mixer>.ToIntPtr(handle));
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Null where there is no device: the game is then silent.</summary>
    /// <param name="notBefore">Holds back the making of the sounds, which is heavy on memory and would slow a start.</param>
    public static Speaker? Open(Task? notBefore = null)
    {
        AlsaMessages.Silence();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundClip.SampleRate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0) : null;
        if (stream is not null)
        {
            return new Speaker(stream, notBefore);
        }

        Log.Info($"There is no sound device ({SDL_GetError()}).");
        return null;
    }

    public void Update() => mixer.Update();

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        handle.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint mixer, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        var chunk = stackalloc Vector2[ChunkFrames];
        for (var fed = 0; fed < bytesWanted; fed += ChunkFrames * sizeof(Vector2))
        {
            GCHandle<Mixer>.FromIntPtr(mixer).Target.Mix(new Span<Vector2>(chunk, ChunkFrames));
            SDL_PutAudioStreamData(stream, (nint)chunk, ChunkFrames * sizeof(Vector2));
        }
    }
}
