/*
 * Checks voice chat from microphone to loudspeaker between two peers, Ann and Bob, and the jitter
 * buffer by itself. Meet installs a synthetic microphone, joins both peers and returns Ann's
 * voice, Bob's copy of it and the mix he hears. Tests then alternate between running frames, which
 * move sound through the network, and rendering the mix, which consumes it. What comes out is
 * judged by its frequency or by when it is loud.
 */
using System.Text;

namespace Verdane.Engine.Tests.Net;

public sealed class VoiceTests : RelayTest
{
    private const float Pitch = 440;

    private static readonly Template Talker = new("Talker", root =>
    {
        root.Add(new NetObject());
        root.Add(new NetVoice { Source = root.Add(new SoundSource()) });
    });

    private readonly ToneMicrophone microphone = new();

    [Fact]
    public void AToneArrivesAsThatToneAndTheMicrophoneClosesWithTheButton()
    {
        var line = NewLine();
        var (voice, heard, speakers) = Meet(line);
        Assert.False(microphone.IsOpen || heard.IsSpeaking);

        line.JitterMs = 25;
        voice.IsTransmitting = true;
        // The render below takes 0.3 s in one go with no frame in between, so more than that must
        // be queued beforehand.
        Until(() => heard.Source.Stream?.Buffered > Speakers.SampleRate * 0.4f);
        var stereo = new float[2 * Speakers.SampleRate * 3 / 10];
        speakers.Render(stereo);

        // Even indices are the left channel of the interleaved stereo. The last 0.1 s is kept,
        // which holds 44 whole periods of 440 Hz.
        var left = stereo.Where((_, index) => index % 2 == 0).TakeLast(Speakers.SampleRate / 10).ToArray();
        Assert.InRange(ShareOfEnergyAt(Pitch, left), 0.8, 1.01);
        Assert.True(voice.IsSpeaking && heard.IsSpeaking);

        voice.IsTransmitting = false;
        Until(() => !heard.IsSpeaking);
        Assert.False(microphone.IsOpen);
    }

    [Fact]
    public void AnOpenMicrophoneSendsEachWordWholeAndNoSilence()
    {
        var line = NewLine();
        var (voice, heard, speakers) = Meet(line);
        var loudness = new StringBuilder();
        line.JitterMs = 25;
        // The microphone is open but yields zeros, so transmitting alone must not count as
        // speaking.
        microphone.IsSilent = voice.IsTransmitting = true;
        Listen(seconds: 1);
        Assert.False(voice.IsSpeaking || heard.IsSpeaking || heard.Source.IsPlaying);

        // After some of these pauses the next word comes just before all that was said has been heard.
        float[] pauses = [0.22f, 0.23f, 0.24f, 0.22f, 0.23f, 0.24f, 1];
        foreach (var pause in pauses)
        {
            microphone.IsSilent = false;
            Listen(seconds: 0.2f);
            Assert.True(voice.IsSpeaking);
            microphone.IsSilent = true;
            Listen(pause);
        }

        Assert.False(voice.IsSpeaking || heard.IsSpeaking);
        var words = loudness.ToString().Split('.', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(pauses.Length, words.Length);
        // A word of 0.2 s is 40 marks of 5 ms, so 190 to 220 ms must be heard. A dropout inside a
        // word would split it and break the count above.
        Assert.All(words, word => Assert.InRange(word.Length, 38, 44));

        // Notes for each 5 ms whether anything is heard.
        void Listen(float seconds)
        {
            var stereo = new float[2 * Speakers.SampleRate / 200];
            for (var part = 0; part < seconds * 200; part++)
            {
                // One frame is run for every two parts, that is, for each 10 ms of sound rendered.
                if (part % 2 == 0)
                    Frame();

                speakers.Render(stereo);
                // At 440 Hz, 5 ms spans more than two periods, so a positive peak falls within
                // every part of a sounding tone.
                loudness.Append(stereo.Max() > 0.1f ? '#' : '.');
            }
        }
    }

    [Fact]
    public void TheJitterBufferReordersAndGivesUpOnALostFrame()
    {
        var buffer = new JitterBuffer();
        foreach (var sequence in new byte[] { 10, 12, 11, 11, 14, 9 })
            buffer.Add(sequence, [sequence]);

        // The second 11 and the late 9 are dropped, and taking stops at the gap where 13 is
        // missing.
        Assert.Equal([10, 11, 12], Drain());
        buffer.Advance(0.1f);
        // After the wait the lost 13 comes out as a frame of length zero, noted here as 0, and 14
        // can follow.
        Assert.Equal([0, 14], Drain());

        List<int> Drain()
        {
            var (taken, frame) = (new List<int>(), new byte[1]);
            while (buffer.TryTake(frame, out var length))
                taken.Add(length == 0 ? 0 : frame[0]);
            return taken;
        }
    }

    public override void Dispose()
    {
        // The device is static and would otherwise stay in place for later tests.
        Microphone.Device = null;
        base.Dispose();
    }

    /// <summary>Ann's voice, as she has it and as Bob does, and what is heard where he is.</summary>
    private (NetVoice Voice, NetVoice Heard, ISoundMix Speakers) Meet(BadLine? line = null)
    {
        Microphone.Device = microphone;
        NetSettings.Templates = new NetTemplates([Talker]);
        new SceneObject("Ears").Add(new SoundListener());
        var speakers = Speakers.Connect();
        // The bad line, if given, is Bob's, so it is the receiving side that suffers the jitter.
        var (ann, bob) = (Join(), Join(line));
        var voice = ann.Spawn(Talker.Get<NetVoice>());
        return (voice, CopyOn(bob, voice), speakers);
    }

    private static double ShareOfEnergyAt(float hertz, float[] samples)
    {
        // Correlates the samples with a rotating phasor. For a sine of amplitude A over n samples
        // the sum has magnitude A·n/2, so the result is (A²n/2) / (A²n/2) = 1; other frequencies
        // largely cancel. Pure silence gives NaN.
        var sum = Complex.Zero;
        for (var index = 0; index < samples.Length; index++)
            sum += Complex.FromPolarCoordinates(samples[index], Math.Tau * hertz * index / Speakers.SampleRate);

        return 2 * sum.Magnitude * sum.Magnitude / samples.Length / samples.Sum(sample => sample * sample);
    }

    private sealed class ToneMicrophone : IMicrophone
    {
        private long position;

        public bool IsOpen { get; private set; }

        public bool IsSilent { get; set; }

        private static long Now => (long)(Time.PreciseUnscaledNow * Speakers.SampleRate);

        public bool Start()
        {
            // Starts at the present, so the first Read does not return sound from before the
            // microphone was opened.
            position = Now;
            return IsOpen = true;
        }

        public void Stop() => IsOpen = false;

        public int Read(Span<float> samples)
        {
            // Returns no more than the time elapsed has produced; what does not fit into the span
            // is left for the next call.
            var count = (int)Math.Min(samples.Length, Now - position);
            // The phase comes from the absolute position, so the tone runs on without a jump from
            // one read to the next. Silence still advances the position.
            for (var index = 0; index < count; index++)
                samples[index] = IsSilent ? 0 : 0.3f * (float)Math.Sin(Math.Tau * Pitch * (position + index) / Speakers.SampleRate);

            position += count;
            return count;
        }
    }
}
