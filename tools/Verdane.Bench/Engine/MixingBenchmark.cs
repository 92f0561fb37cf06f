/*
 * Measures how long a frame takes when the host is stepped and 32 looping voices are mixed, as a
 * share of the frame's own length. The mix is rendered here by hand into a buffer, so the sources
 * must be playing before the warm-up.
 */
namespace Verdane.Bench;

/// <summary>The share of one core that 32 positional voices take, at odd pitches and through a filtered bus.</summary>
internal sealed class MixingBenchmark : IBenchmark
{
    private const int Voices = 32;

    public string Name => "ui";

    public void Run()
    {
        using var host = Measure.NewHost();
        var mix = Speakers.Connect();
        var bus = new Mixer().Master.AddBus("Radio");
        bus.AddHighPass(300);
        bus.AddBand(2000, 1).Set(2);
        new SceneObject("Ears").Add(new SoundListener());
        var clip = FireSounds.Blaze;
        clip.Samples();
        for (var index = 0; index < Voices; index++)
        {
            // The pitches run from 0.8 to about 1.2, so nearly all voices have to be resampled.
            var source = new SoundSource { Clip = clip, Bus = bus, Loop = true, Positional = 1, Pitch = 0.8f + index * 0.013f };
            new SceneObject("Source").Add(source).Transform.Position = new Vector3(index - 16, 0, 5);
            source.Play();
        }

        // The buffer holds one frame of sound for two channels: at 48,000 samples a second and 60
        // frames, that would be 1,600 floats.
        var stereo = new float[(int)(Speakers.SampleRate * Measure.Frame) * 2];
        Measure.WarmUp(Frame);
        Measure.Report("mix_percent_of_core", Measure.MedianMs(Frame) / (Measure.Frame * 1000) * 100);
        Measure.Report("mix_alloc_bytes_per_frame", Measure.BytesPerRun(Frame));

        void Frame()
        {
            host.Step(Measure.Frame);
            mix.Render(stereo);
        }
    }
}
