/*
 * Keeps the list of playing voices and renders them, block by block, into one limited stereo mix.
 * Start takes a voice from the spare stack or makes one, Refresh sets its gains, and RenderBlock
 * mixes it through the router's buses until it finishes and returns to the stack. The gate guards
 * the list, the stack and the voices. A new voice stays silent until Refresh or Detach has placed
 * it.
 */
using System.Runtime.InteropServices;

namespace Verdane.Engine.Audio;

/// <summary>The voices, shared between the main thread that steers them and the audio thread that mixes them.</summary>
internal sealed class VoiceMix : ISoundMix
{
    internal const int BlockFrames = 256;
    internal const int MostHeard = 48;
    private const float Inaudible = 0.0005f;

    private readonly Lock gate = new();
    private readonly List<Voice> voices = [];
    private readonly Stack<Voice> spare = new();
    private readonly BusRouter router = new();
    private readonly Limiter limiter = new();

    /// <summary>A sound can be heard from now on. Raised on the main thread.</summary>
    public event Action<Voice>? Began;

    public float LimiterGain => limiter.Gain;

    public void Start(SoundSource source, SoundClip clip, float volume) => Start(source, clip, 0, volume, isMain: false);

    public void StartMain(SoundSource source, double seconds) => Start(source, source.Clip, seconds, 1, isMain: true);

    /// <summary>Fades out the source's own clip, and its one-shots too if asked.</summary>
    public void Release(SoundSource source, bool withOneShots) => ForEachOf(source, withOneShots, static voice => voice.Release());

    /// <summary>Lets the source's own clip, and its one-shots too if asked, play out whatever the source does next.</summary>
    public void Detach(SoundSource source, bool withOneShots) => ForEachOf(source, withOneShots, static voice => voice.Detach());

    /// <summary>Copies each source's settings and place to its voices.</summary>
    public void Refresh(float seconds)
    {
        lock (gate)
        {
            foreach (var voice in voices)
            {
                if (voice.Source is not { } source)
                    continue;

                var wasHeard = voice.Loudness > Inaudible;
                voice.Refresh(source, seconds);
                // Handlers run under the gate while the list is enumerated, so they must not start
                // a sound: adding a voice would make the loop throw.
                if (!wasHeard && voice.Loudness > Inaudible)
                    Began?.Invoke(voice);
            }

            if (voices.Count > MostHeard)
            {
                // Lower priority numbers come first, then louder voices, because RenderBlock hands
                // out its 48 places in list order; with fewer voices the order does not matter.
                voices.Sort(static (a, b) =>
                    a.Priority != b.Priority ? a.Priority.CompareTo(b.Priority) : b.Loudness.CompareTo(a.Loudness));
            }
        }
    }

    public void Render(Span<float> stereo)
    {
        var frames = MemoryMarshal.Cast<float, Vector2>(stereo);
        for (var start = 0; start < frames.Length; start += BlockFrames)
        {
            lock (gate)
            {
                RenderBlock(frames.Slice(start, Math.Min(BlockFrames, frames.Length - start)));
            }
        }
    }

    private void Start(SoundSource source, SoundClip? clip, double seconds, float volume, bool isMain)
    {
        lock (gate)
        {
            var voice = spare.TryPop(out var used) ? used : new Voice();
            voice.Start(source, clip, seconds, volume, isMain);
            voices.Add(voice);
        }
    }

    private void ForEachOf(SoundSource source, bool withOneShots, Action<Voice> act)
    {
        lock (gate)
        {
            foreach (var voice in voices)
            {
                if (voice.Source == source && (voice.IsMain || withOneShots))
                    act(voice);
            }
        }
    }

    private void RenderBlock(Span<Vector2> block)
    {
        block.Clear();
        var heard = 0;
        var kept = 0;
        for (var index = 0; index < voices.Count; index++)
        {
            var voice = voices[index];
            // An inaudible voice fails the first test and so uses up no place; of 50 audible
            // voices, the last two get false.
            var isHeard = voice.Loudness > Inaudible && heard++ < MostHeard;
            // A voice that has just lost its place still has gain, so it is mixed once more to
            // fade to zero.
            if (isHeard || voice.IsSounding)
                voice.Mix(router.InputOf(voice.Bus, block), isHeard);
            else
                voice.Skip(block.Length);

            if (voice.IsFinished)
            {
                voice.Forget();
                spare.Push(voice);
            }
            else
            {
                // Closes gaps without changing the order: if the second of three voices ends, the
                // third moves to slot 1 and slot 2 is cut.
                voices[kept++] = voice;
            }
        }

        voices.RemoveRange(kept, voices.Count - kept);
        // Buses reach the block only here, so the limiter must come afterwards to see the full
        // sum.
        router.Drain(block);
        limiter.Apply(block);
    }
}
