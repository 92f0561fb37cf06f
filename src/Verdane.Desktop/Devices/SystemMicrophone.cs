/*
 * Records mono float samples from the default device through an SDL stream, whose pointer is null
 * while the device is closed.
 */
using SDL;
using static SDL.SDL3;

namespace Verdane.Desktop.Devices;

/// <summary>The default recording device. It is open only between start and stop.</summary>
internal sealed unsafe class SystemMicrophone : IMicrophone
{
    private SDL_AudioStream* stream;

    public bool Start()
    {
        // A second start reuses the open stream.
        if (stream == null && App.HasMicrophonePermission)
        {
            var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 1, freq = Speakers.SampleRate };
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
        }

        // SDL opens the device paused, so it must be resumed before samples arrive.
        return stream != null && SDL_ResumeAudioStreamDevice(stream);
    }

    public void Stop()
    {
        if (stream != null)
        {
            SDL_DestroyAudioStream(stream);
            stream = null;
        }
    }

    public int Read(Span<float> samples)
    {
        if (stream == null || samples.IsEmpty)
            return 0;

        fixed (float* start = samples)
        {
            // SDL counts in bytes and returns -1 on failure, which becomes 0. 400 bytes make 100
            // samples.
            return Math.Max(0, SDL_GetAudioStreamData(stream, (nint)start, samples.Length * sizeof(float))) / sizeof(float);
        }
    }
}
