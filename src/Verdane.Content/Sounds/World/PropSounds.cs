/*
 * Composes the sounds of fittings, from creaks and latches to buzzers and bells. What closes or
 * locks goes through one shared helper, placed at the moment the recipe needs it. The levels in a
 * recipe only balance its layers against each other, because the finished clip is scaled to the
 * decibels in its declaration.
 */
namespace Verdane.Content.Sounds;

/// <summary>Doors, chests, switches and the other fittings of the world.</summary>
public static class PropSounds
{
    private static readonly SoundBank Bank = new("Prop");

    public static SoundClip[] DoorOpen { get; } = Bank.Takes(2, 1, -22, s =>
    {
        s.Clack(1200);
        s.Creak(70, 260, 0.8f, 0.7f, 0.12f);
    });

    public static SoundClip[] DoorClose { get; } = Bank.Takes(2, 0.7f, -18, s =>
    {
        s.Creak(200, 110, 0.22f, 0.3f);
        // Begins while the creak is still fresh, and its latch follows at 0.24 seconds.
        Shut(s, Timbre.Wood, 115, 0.2f);
    });

    public static SoundClip ChestOpen { get; } = Bank.Once(0.9f, -21, s =>
    {
        s.Clack(1600);
        s.Creak(45, 150, 0.5f, 0.8f, 0.1f);
        s.Strike(Timbre.Wood, 190, 0.14f, 0.7f, 0.6f);
    });

    public static SoundClip ChestClose { get; } = Bank.Once(0.5f, -19, s => Shut(s, Timbre.Wood, 165, 0));

    public static SoundClip KeypadWrong { get; } = Bank.Once(0.5f, -22, s =>
    {
        s.Add(s.Buzz(0.18f, 165, 160).Band(1, 700).Fade(0.01f, 0.03f));
        // Follows the first buzz, which ends at 0.18, after a gap of 0.04 seconds. The second is
        // lower, and the fall is what says no.
        s.Add(s.Buzz(0.24f, 140, 125).Band(1, 600).Fade(0.01f, 0.06f), 1, 0.22f);
    });

    public static SoundClip KeypadRight { get; } = Bank.Once(0.7f, -21, s =>
    {
        s.Add(s.Buzz(0.1f, 880, 885).Band(2, 1400).Fade(0.01f, 0.03f));
        // Rises by a fifth, 880 to 1320 Hz, and ends at 0.3 seconds, just before the bolt at 0.34.
        s.Add(s.Buzz(0.18f, 1320, 1325).Band(2, 1800).Fade(0.01f, 0.08f), 1, 0.12f);
        Shut(s, Timbre.Steel, 420, 0.34f);
    });

    /// <summary>One notch of a dial.</summary>
    public static SoundClip Detent { get; } = Bank.Once(0.06f, -31, s => s.Strike(Timbre.Steel, 2600, 0.03f));

    public static SoundClip StrikerBell { get; } = Bank.Once(1.8f, -18, s => s.Strike(Timbre.Bell, 1150, 1.7f));

    public static SoundClip Lever { get; } = Bank.Once(0.55f, -20, s =>
    {
        s.Add(s.Ticks(0.22f, 35).Band(6, 1900), 0.6f);
        Shut(s, Timbre.Steel, 380, 0.22f);
    });

    public static SoundClip[] Sparks { get; } = Bank.Takes(3, 0.6f, -22, s =>
    {
        // Drive scales the peak to 3 before saturating, so a sample at a tenth of the peak comes
        // out at tanh(0.3), about 0.29, and the flicker turns dense. Decay has to come after it,
        // or the dying tail would be lifted in the same way.
        s.Add(s.Buzz(0.45f, 100).HighPass(900).Drift(s, 45, 1).Drive(3).Decay(), 0.7f);
        s.Crunch(5500, 0.5f);
    });

    public static SoundClip PowerOn { get; } = Bank.Once(2, -20, s =>
    {
        Shut(s, Timbre.Steel, 260, 0);
        // Runs up to 100 Hz, the pitch of ElectricHum, and the repeated last value holds it there.
        s.Add(s.Buzz(1.8f, 25, 80, 100, 100).LowPass(250, 1200).Fade(0.3f, 0.6f), 0.4f, 0.1f);
    });

    public static SoundClip ElectricHum { get; } = Bank.Loop(3, -29, s =>
    {
        s.AddBed(1, seconds => s.Buzz(seconds, 100).LowPass(900));
        s.AddBed(0.25f, seconds => s.Crackle(seconds, 30).HighPass(3000));
    });

    public static SoundClip ChurchBell { get; } = Bank.Once(5, -16, s =>
    {
        s.Strike(Timbre.Bell, 310, 4.8f);
        // The tail cannot outlast the clip: in a one-shot of 5 seconds the last half second is
        // faded to silence.
        s.Reverberate(0.3f, 2.5f);
    });

    private static void Shut(Synth s, Timbre timbre, float hertz, float at)
    {
        s.Strike(timbre, hertz, 0.25f, 1, at);
        s.Thud(95, 0.18f, 0.7f, at);
        s.Clack(1400, 0.5f, at + 0.04f);
    }
}
