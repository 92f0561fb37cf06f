/*
 * Measures what the mix sends to each ear by playing known signals and examining the rendered
 * samples. Most tests go through Play, which starts a looping sine, and Gains, which renders until
 * the level settles and returns it relative to the tone. Render advances the engine and the mix by
 * the same tenth of a second, so game time and sound stay in step. The stream test that counts 20
 * ms parts calls the mix itself instead.
 */
namespace Verdane.Engine.Tests.Audio;

public class MixTests : EngineTest
{
    private const float Amplitude = 0.25f;

    private readonly ISoundMix mix;

    public MixTests()
    {
        mix = Speakers.Connect();
        new SceneObject("Ears").Add(new SoundListener());
    }

    /// <summary>
    /// Between 2 and 22, logarithmic gain is near / distance, 2 / 8 = 0.25, and linear is (22 - 12)
    /// / 20 = 0.5. The custom curve is read at distance / far, 11 / 22, halfway from 1 to 0.2.
    /// </summary>
    [Theory]
    [InlineData(SoundFalloff.Logarithmic, 1, 1)]
    [InlineData(SoundFalloff.Logarithmic, 8, 0.25f)]
    [InlineData(SoundFalloff.Logarithmic, 23, 0)]
    [InlineData(SoundFalloff.Linear, 12, 0.5f)]
    [InlineData(SoundFalloff.Custom, 11, 0.6f)]
    public void SoundFadesWithDistance(SoundFalloff falloff, float distance, float gain)
    {
        var curve = Curve.Linear((0, 1), (1, 0.2f));
        var source = Play(new SoundSource { Positional = 1, Falloff = falloff, FalloffCurve = curve, NearDistance = 2, FarDistance = 22 });
        source.Transform.Position = new Vector3(0, 0, distance);
        Assert.Equal(gain, Gains().X, 0.01f);
    }

    [Fact]
    public void SoundComesFromItsSideOfTheLatestListener()
    {
        // At 5 the source is inside the near distance of 10, so the difference between the ears
        // comes from direction alone.
        Play(new SoundSource { Positional = 1, NearDistance = 10 }).Transform.Position = new Vector3(5, 0, 0);
        Assert.True(Gains() is { X: < 0.2f, Y: > 1 });

        var other = new SceneObject("Other ears").Add(new SoundListener());
        // The newer listener faces backwards, which swaps the ears. Disabling it hands hearing
        // back to the first.
        other.Transform.Euler = new Vector3(0, 180, 0);
        Assert.True(Gains() is { X: > 1, Y: < 0.2f });
        other.Enabled = false;
        Assert.True(Gains() is { X: < 0.2f, Y: > 1 });
    }

    [Fact]
    public void DecibelsAddUpTheTreeAndASetValueOverridesSnapshots()
    {
        var mixer = new Mixer();
        var music = mixer.Master.AddBus("Music", -6);
        mixer.Name(music.Volume, "MusicVol");
        // Decibels add along the path: -6 - 14 = -20, a gain of 0.1.
        mixer.Master.Volume.Set(-14);
        Play(new SoundSource { Bus = music });
        Assert.Equal(0.1f, Gains().X, 0.002f);

        mixer["MusicVol"].Set(-80);
        // Equal weights average the music bus between its own -6 and -46, giving -26. With the
        // master's -14 that is -40, a gain of 0.01, but it shows only once the set value is
        // cleared.
        mixer.Blend([new MixerSnapshot("Default"), new MixerSnapshot("Cutscene").With(music.Volume, -46)], [1, 1]);
        Assert.Equal(0, Gains().X);
        mixer["MusicVol"].Clear();
        Assert.Equal(0.01f, Gains().X, 0.001f);
    }

    /// <summary>
    /// Well below the 1000 Hz cutoff the level falls with the square of frequency, (100 / 1000)² =
    /// 0.01. At 5000 Hz the band's gain of 2 dominates.
    /// </summary>
    [Theory]
    [InlineData(100, 0.01f)]
    [InlineData(1000, 0.72f)]
    [InlineData(5000, 2)]
    public void FiltersShapeTheirBus(float hertz, float gain)
    {
        var radio = new Mixer().Master;
        radio.AddHighPass(10).Set(1000);
        radio.AddBand(5000, 1).Set(2);
        Play(new SoundSource { Bus = radio }, hertz);
        Assert.Equal(gain, Gains().X, gain * 0.05f);
    }

    [Fact]
    public void SeekingLoopingAndStoppingDoNotClick()
    {
        var source = Play(new SoundSource(), hertz: 100);
        var samples = new List<float>(Render());
        // After one block the 100 Hz tone is at a zero crossing, while 0.9525 s is 95.25 cycles, a
        // peak. An abrupt seek would jump by the full amplitude.
        source.Playhead = 0.9525f;
        samples.AddRange(Render());
        source.Stop();
        samples.AddRange(Render());
        // Samples alternate between ears, so skipping two compares neighbours in the same ear. The
        // tone itself moves by about 0.003 a frame.
        Assert.All(samples.Zip(samples.Skip(2)), pair => Assert.True(MathF.Abs(pair.First - pair.Second) < 0.01f));
        Assert.Equal(0, samples[^1]);
    }

    [Fact]
    public void ACrowdNeitherClipsNorSilencesWhatMatters()
    {
        var crowd = new Mixer().Master;
        // Twice as many sources as can be heard would add up far beyond 1, so the peak shows that
        // the mix holds them down.
        for (var index = 0; index < VoiceMix.MostHeard * 2; index++)
            Play(new SoundSource { Bus = crowd });

        Assert.InRange(Render().Max(), 0.9f, 1);
        crowd.Volume.Set(MixerBus.Silence);
        Play(new SoundSource { Priority = 0, Volume = 0.5f });
        // The crowd is silent but still playing, so the new source must win a voice by priority.
        // Ten blocks give the level a second to recover.
        for (var frame = 0; frame < 10; frame++)
            Render();

        Assert.Equal(0.5f, Gains().X, 0.01f);
    }

    [Fact]
    public void ASoundIsHeardThatIsShorterThanTheFrameItBeganInAndOnceHoweverOftenItWasAskedFor()
    {
        // Half as long as the tenth of a second that Render steps.
        var click = new SoundClip("Click", 0.05f, clip => [.. Enumerable.Repeat(Amplitude, clip.Frames)]);
        var rest = new SoundClip("Rest", 0.05f, clip => new float[clip.Frames]);
        // Makes the samples up front, so they are ready when the source plays them.
        click.Samples();
        rest.Samples();
        var source = new SceneObject("Key").Add(new SoundSource());
        Inputs.Updated += () =>
        {
            source.PlayOnce(click);
            source.PlayOnce(rest);
            // The second request in the same frame must not add up, or the peak would be twice the
            // amplitude.
            source.PlayOnce(click);
        };

        Assert.Equal(Amplitude, Render().Max(), 0.001f);
    }

    [Fact]
    public void AStreamPlaysWhatWasWrittenAndWaitsForMore()
    {
        var source = new SceneObject("Voice").Add(new SoundSource { Stream = new SoundStream() });
        source.Play();
        source.Stream!.Write(Enumerable.Repeat(0.5f, 960).ToArray());
        // Each written sample is heard once in both ears, hence 960 * 2. Running dry leaves the
        // source playing.
        Assert.Equal(960 * 2, Render().Count(sample => sample == 0.5f));
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void AStreamThatArrivesUnevenlyLearnsToWaitLongEnough()
    {
        // What arrives in each 20 ms of a word and of the pause after it.
        int[] arrivals = [1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 5, 1, 1, .. new int[20]];
        var source = new SceneObject("Voice").Add(new SoundSource { Stream = new SoundStream() });
        source.Play();
        Render();
        // Each word has 13 parts. The first time, the late burst leaves one gap. After that the
        // stream waits longer before it starts, and the word comes out whole.
        Assert.Equal(["######.#######", "#############", "#############"], [Say(), Say(), Say()]);

        string Say()
        {
            var heard = "";
            foreach (var parts in arrivals)
            {
                // One 20 ms block is 960 frames of two ears, rendered without stepping the engine.
                var stereo = new float[960 * 2];
                if (parts > 0)
                    source.Stream!.Write(Enumerable.Repeat(0.5f, 960 * parts).ToArray());

                mix.Render(stereo);
                heard += stereo.Average() > 0.4f ? '#' : '.';
            }

            // Trimming drops the wait before the word and the pause after it, so only gaps inside
            // the word remain.
            return heard.Trim('.');
        }
    }

    private static SoundSource Play(SoundSource source, float hertz = 500)
    {
        // The clip lasts one second, so a whole number of hertz gives whole cycles and the loop
        // has no seam.
        var tone = new SoundClip("Tone", 1, clip =>
            [.. Enumerable.Range(0, clip.Frames).Select(frame => Amplitude * (float)Math.Sin(Math.Tau * hertz * frame / clip.Frames))]);
        tone.Samples();
        source.Clip = tone;
        source.Loop = true;
        new SceneObject("Source").Add(source).Play();
        return source;
    }

    private float[] Render()
    {
        Step(fps: 10);
        var stereo = new float[Speakers.SampleRate / 10 * 2];
        mix.Render(stereo);
        return stereo;
    }

    /// <summary>The settled level in each ear, as a share of the tone's own.</summary>
    private Vector2 Gains()
    {
        // Two blocks are thrown away so that fades and filters settle before the third is
        // measured.
        Render();
        Render();
        // A sine's mean square is half its squared peak, so doubling the mean and taking the root
        // gives the peak: at full gain 0.03125 * 2 = 0.0625, whose root is 0.25, and over
        // Amplitude that is 1.
        var frames = Render().Chunk(2).Select(frame => new Vector2(frame) * new Vector2(frame)).ToArray();
        return Vector2.SquareRoot(frames.Aggregate(Vector2.Add) * 2 / frames.Length) / Amplitude;
    }
}
