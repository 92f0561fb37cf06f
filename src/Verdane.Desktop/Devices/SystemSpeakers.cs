using SDL;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Verdane.Desktop.Devices;

/// <summary>Plays the engine's mix on the default sound device, from the system's audio thread.</summary>
internal sealed unsafe class SystemSpeakers : IDisposable
{
    private const int Channels = 2;

    private readonly float[] buffer = new float[512 * Channels];
    private readonly bool isAvailable = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    private readonly SDL_AudioStream* stream;
    private GCHandle<SystemSpeakers> self;
    private volatile ISoundMix? mix;

    public SystemSpeakers()
    {
        self = new GCHandle<SystemSpeakers>(this);
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = Channels, freq = Speakers.SampleRate };
        if (isAvailable)
        {
            var handle = GCHandle<SystemSpeakers>.ToIntPtr(self);
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &OnHungry, handle);
        }

        if (stream == null)
            Log.Info($"There is no sound device, so the game runs silently ({SDL_GetError()}).");
    }

    public void Connect()
    {
        if (stream != null)
        {
            mix = Speakers.Connect();
            SDL_ResumeAudioStreamDevice(stream);
        }
    }

    public void Dispose()
    {
        if (stream != null)
            SDL_DestroyAudioStream(stream);

        if (isAvailable)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

        self.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnHungry(nint handle, SDL_AudioStream* stream, int bytesWanted, int bytesInAll) =>
        GCHandle<SystemSpeakers>.FromIntPtr(handle).Target.Feed(bytesWanted / (sizeof(float) * Channels));

    private void Feed(int frames)
    {
        for (var left = frames * Channels; left > 0; left -= buffer.Length)
        {
            var part = buffer.AsSpan(0, Math.Min(left, buffer.Length));
            mix?.Render(part);
            fixed (float* samples = part)
            {
                SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
            }
        }
    }
}
