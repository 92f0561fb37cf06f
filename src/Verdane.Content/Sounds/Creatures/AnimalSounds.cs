/*
 * Gives most animals a CreatureVoice, which derives a full set of cries from a throat, a pace, a
 * number of beats and a loudness, while the crow only gets takes of a call borrowed from
 * WildCalls, with reverberation added.
 */
using System.Runtime.CompilerServices;

namespace Verdane.Content.Sounds;

/// <summary>The voices of the island's animals.</summary>
public static class AnimalSounds
{
    /// <summary>
    /// Only Calls uses this bank, as each CreatureVoice makes its own. It has to be set before Crow
    /// is initialised.
    /// </summary>
    private static readonly SoundBank Bank = new("Animal");

    public static CreatureVoice Bear { get; } = new("Bear", new Throat(78, 1.5f, 0.6f, 0.4f), pace: 1.15f, beats: 2, decibels: -14);

    public static CreatureVoice Deer { get; } = new("Deer", new Throat(390, 0.85f, 0.12f, 0.2f), pace: 0.5f, decibels: -20);

    public static CreatureVoice Stag { get; } = new("Stag", new Throat(135, 1.45f, 0.3f, 0.15f), pace: 1.1f, decibels: -17);

    public static CreatureVoice Boar { get; } = new("Boar", new Throat(105, 0.9f, 0.85f, 0.35f), pace: 0.6f, beats: 4, decibels: -17);

    public static CreatureVoice Fox { get; } = new("Fox", new Throat(520, 0.66f, 0.3f, 0.3f), pace: 0.45f, beats: 3, decibels: -20);

    public static CreatureVoice Rabbit { get; } = new("Rabbit", new Throat(900, 0.42f, 0.1f, 0.3f), pace: 0.28f, beats: 3, decibels: -25);

    public static SoundClip[] Crow { get; } = Calls(3, WildCalls.Caws);

    /// <summary>
    /// The compiler fills in the name of the property being initialised, here Crow, and it is
    /// passed on so that the clips are not named after this helper.
    /// </summary>
    private static SoundClip[] Calls(int takes, Action<Synth, float, float, float> call, [CallerMemberName] string name = "") =>
        Bank.Takes(takes, 2.1f, -25, s =>
        {
            call(s, 1, 0, 0);
            s.Reverberate(0.2f, 0.8f);
        }, name);
}
