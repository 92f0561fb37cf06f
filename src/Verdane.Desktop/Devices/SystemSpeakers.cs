using SDL;
using static SDL.SDL3;

namespace Verdane.Desktop.Devices;

/// <summary>
/// Plays the engine's mix on the default sound device. The system's audio thread runs no code of the game: that would wait for the
/// garbage collector and for the mix, and be heard as a crackle. It takes its sound from a queue, which a thread here keeps filled ahead.
/// </summary>
internal sealed unsafe class SystemSpeakers : IDisposable
{
    private const int FrameSize = 2 * sizeof(float);

    /// <summary>What the device takes at a time, about 30 ms. With 20 a crowded machine crackled five times as often.</summary>
    private const int DeviceFrames = 1536;

    private const int ShortestLead = DeviceFrames + Speakers.SampleRate / 50;
    private const int LongestLead = Speakers.SampleRate / 8;

    private readonly bool isAvailable = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    private readonly SDL_AudioStream* stream;
    private Thread? feeder;
    private volatile ISoundMix? mix;
    private volatile bool isClosing;

    public SystemSpeakers()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{DeviceFrames}");
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Speakers.SampleRate };
        if (isAvailable)
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);

        if (stream == null)
            Log.Info("There is no sound device, so the game runs silently.");
    }

    public void Connect()
    {
        if (stream == null)
            return;

        mix = Speakers.Connect();
        if (feeder is not null)
            return;

        feeder = new Thread(Feed) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.Highest };
        feeder.Start();
    }

    public void Dispose()
    {
        isClosing = true;
        feeder?.Join();
        if (stream != null)
            SDL_DestroyAudioStream(stream);

        if (isAvailable)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void Feed()
    {
        const int SleepMs = 3;

        SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_TIME_CRITICAL);
        var block = new float[512];
        var lead = ShortestLead;
        for (var isFirst = true; !isClosing; isFirst = false)
        {
            // On a machine so busy that the queue has run dry, more delay is better than more gaps.
            var queued = SDL_GetAudioStreamQueued(stream) / FrameSize;
            if (queued == 0 && !isFirst)
                lead = Math.Min(lead + Speakers.SampleRate / 100, LongestLead);

            for (; queued < lead; queued += block.Length / 2)
            {
                mix!.Render(block);
                fixed (float* samples = block)
                {
                    SDL_PutAudioStreamData(stream, (nint)samples, block.Length * sizeof(float));
                }
            }

            if (isFirst)
                SDL_ResumeAudioStreamDevice(stream);

            Thread.Sleep(SleepMs);
        }
    }
}
