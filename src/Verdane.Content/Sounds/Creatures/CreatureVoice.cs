/*
 * Makes nine sets of cries for a creature out of one throat, differing in length, loudness,
 * vowels, strain and melody. The constructor hands a recipe for each to the creature's own bank
 * through Cries, which stretches the length by the pace. When a recipe runs, Cry divides the clip
 * into beats and layers a voice, a deeper chest and a wet crackle in each. Recipes read the fields
 * and Wetness only at that moment, not when they are registered.
 */
namespace Verdane.Content.Sounds;

/// <summary>Every cry of one kind of creature, from one throat. Each cry comes in several takes.</summary>
public sealed class CreatureVoice
{
    /// <summary>
    /// Time left after the last beat for the reverberation. Cries adds it and Cry takes it off
    /// again, so both have to use the same value; the pace does not stretch it.
    /// </summary>
    private const float Tail = 0.25f;

    private readonly SoundBank bank;
    private readonly Throat throat;
    private readonly float pace;

    /// <param name="pace">Stretches every cry; 1 is a walking zombie's.</param>
    /// <param name="beats">Into how many barks, grunts or squeaks the everyday cries break.</param>
    internal CreatureVoice(string name, Throat throat, float pace = 1, int beats = 1, float decibels = -20)
    {
        bank = new SoundBank(name);
        (this.throat, this.pace) = (throat, pace);
        // Idle and ChaseWalk follow the creature's own beats; the other cries fix theirs at one or
        // three. Loudness is set around the given decibels: a bear at -14 idles at -20 and screams
        // at -12.
        Idle = Cries(nameof(Idle), 1.7f, decibels - 6, s => Cry(s, beats, s.OneOf("muoam", "uoou", "moau"), 0, s.Wander(5, 0.72f, 1)));
        Aggro = Cries(nameof(Aggro), 1.1f, decibels, s => Cry(s, 1, "uaaeo", 0.15f, 0.9f, 1.45f, 1.5f, 1.3f, 0.9f));
        Scream = Cries(nameof(Scream), 1.8f, decibels + 2, s => Cry(s, 1, "aeeaao", 0.1f, 1.3f, 2.4f, 2.6f, 2.5f, 2.2f, 1.3f));
        ChaseWalk = Cries(nameof(ChaseWalk), 1.2f, decibels - 5, s => Cry(s, beats, "oaou", 0.2f, s.Wander(4, 0.85f, 1.25f)));
        ChaseRun = Cries(nameof(ChaseRun), 1.2f, decibels - 3, s => Cry(s, 3, "aeo", 0.25f, 1.2f, 1.45f, 1.05f));
        Attack = Cries(nameof(Attack), 0.55f, decibels, s => Cry(s, 1, "eaao", 0.3f, 1.3f, 1.8f, 1.4f, 0.9f));
        Charge = Cries(nameof(Charge), 1.5f, decibels + 2, s => Cry(s, 1, "muoaaa", 0.25f, 0.7f, 0.9f, 1.3f, 1.7f, 1.5f));
        Flee = Cries(nameof(Flee), 0.9f, decibels - 2, s => Cry(s, 3, "ie", -0.15f, 1.7f, 2.2f, 1.6f));
        Death = Cries(nameof(Death), 1.5f, decibels, s => Cry(s, 1, "aaoum", 0.15f, 1.6f, 1.7f, 1.15f, 0.8f, 0.5f));
    }

    public SoundClip[] Idle { get; }

    /// <summary>On noticing prey.</summary>
    public SoundClip[] Aggro { get; }

    /// <summary>Alerts the others.</summary>
    public SoundClip[] Scream { get; }

    public SoundClip[] ChaseWalk { get; }

    public SoundClip[] ChaseRun { get; }

    public SoundClip[] Attack { get; }

    public SoundClip[] Charge { get; }

    public SoundClip[] Flee { get; }

    public SoundClip[] Death { get; }

    /// <summary>How much the throat gurgles, from 0 to 1.</summary>
    internal float Wetness { get; init; }

    /// <summary>
    /// A bear's Aggro, at pace 1.15, lasts 1.1 * 1.15 + 0.25 = 1.515 s.
    /// </summary>
    private SoundClip[] Cries(string name, float seconds, float decibels, Action<Synth> recipe) =>
        bank.Takes(3, seconds * pace + Tail, decibels, recipe, name);

    private void Cry(Synth s, int beats, string vowels, float strain, params ReadOnlySpan<float> melody)
    {
        // A boar's Idle has 1.7 * 0.6 = 1.02 s of voice in four beats, so 0.255 s each. Beats must
        // be at least 1, or no voice is added at all.
        var share = (s.Seconds - Tail) / beats;
        for (var beat = 0; beat < beats; beat++)
        {
            var at = beat * share;
            // A lone cry fills its share; several are cut to between half and four fifths of it,
            // and the silence left over is what separates the barks.
            var seconds = beats == 1 ? share : share * s.Between(0.5f, 0.8f);
            // Clamping matters at both ends: a boar's 0.85 with a strain of 0.25 stops at 1, and a
            // fleeing deer's 0.12 less 0.15 stops at 0.
            var strained = throat with { Rasp = Scalar.Clamp01(throat.Rasp + strain), Hertz = throat.Hertz * s.Between(0.94f, 1.06f) };
            var voice = strained.Utter(s, seconds, vowels, melody).Drive(1.5f + strained.Rasp * 2).LowPass(5000 / throat.Size);
            s.Add(voice.Drift(s, 24, strained.Rasp * 0.55f).Swell(0.35f, 1, 0.9f, 0.6f, 0), 1, at);

            // A second, deeper voice under the first is what makes it sound like no person.
            var chest = strained with { Hertz = strained.Hertz * 0.51f, Size = throat.Size * 1.35f };
            s.Add(chest.Utter(s, seconds, vowels, melody).Swell(0.2f, 1, 0.8f, 0), strained.Rasp * 0.6f, at);
            // Wetness is set by an object initialiser, after the constructor has finished, so a
            // recipe has to run later than that to hear it. Left at its default of 0, it mutes
            // this layer.
            s.Add(s.Crackle(seconds, 140).Band(4, s.Wander(12, 400, 1500)).Swell(0, 1, 1, 0), Wetness, at);
        }

        s.Reverberate(0.12f, 0.5f);
    }
}
