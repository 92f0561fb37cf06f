/*
 * Composes tool blows from a strike for the tool, a thud for its weight and a crunch for what it
 * hits, and the detector's signals from short buzzes. Layers without a start time begin together
 * and fuse into one blow; the later ones tell what happens next.
 */
namespace Verdane.Content.Sounds;

/// <summary>Work being done, and the metal detector.</summary>
public static class ToolSounds
{
    private static readonly SoundBank Bank = new("Tool");

    public static SoundClip[] Chop { get; } = Bank.Takes(3, 0.6f, -18, s =>
    {
        s.Strike(Timbre.Wood, 330, 0.14f);
        s.Thud(130, 0.1f, 0.6f);
        s.Crunch(2300, 0.16f, 0.5f);
        // Comes last so that all three layers share the echo, which is cut off where the clip ends
        // at 0.6 seconds.
        s.Reverberate(0.2f, 0.7f);
    });

    public static SoundClip[] Pickaxe { get; } = Bank.Takes(3, 0.6f, -20, s =>
    {
        s.Strike(Timbre.Steel, 1750, 0.22f);
        s.Thud(160, 0.08f, 0.6f);
        s.Crunch(2800, 0.45f, 0.4f, 0.02f);
    });

    public static SoundClip[] Dig { get; } = Bank.Takes(3, 0.9f, -23, s =>
    {
        s.Scrape(2800, 1400, 0.16f, 0.7f);
        s.Crunch(1500, 0.25f, 1, 0.03f);
        s.Thud(110, 0.12f, 0.6f, 0.1f);
        s.Rustle(1100, 0.35f, 0.5f, 0.5f);
    });

    public static SoundClip[] Hammer { get; } = Bank.Takes(3, 0.3f, -20, s =>
    {
        s.Strike(Timbre.Wood, 310, 0.13f);
        s.Strike(Timbre.Steel, 2300, 0.07f, 0.6f);
    });

    public static SoundClip[] Anvil { get; } = Bank.Takes(2, 1.2f, -20, s =>
    {
        s.Strike(Timbre.Steel, 1080, 1.1f);
        s.Thud(210, 0.05f, 0.5f);
    });

    public static SoundClip[] Wrench { get; } = Bank.Takes(2, 0.5f, -25, s =>
    {
        // Eight clicks 0.036 seconds apart, the last at 0.252, leave a short pause before the
        // clack at 0.34. The random level keeps the ratchet from sounding mechanical.
        for (var tooth = 0; tooth < 8; tooth++)
            s.Strike(Timbre.Steel, 2400, 0.03f, s.Between(0.5f, 0.8f), tooth * 0.036f);

        s.Clack(1300, 1, 0.34f);
    });

    /// <summary>A lighter's wheel.</summary>
    public static SoundClip[] Flint { get; } = Bank.Takes(3, 0.3f, -26, s =>
    {
        s.Scrape(4200, 2600, 0.07f, 0.8f);
        s.Snap(3200, 0.01f, 0.4f);
    });

    /// <summary>One pulse of the detector; played faster and higher as the find comes nearer.</summary>
    public static SoundClip DetectorPing { get; } = Bank.Once(0.18f, -24, s =>
    {
        s.Add(s.Buzz(0.14f, 930, 990, 980).Band(2, 1400).Decay(0.006f));
        s.Snap(2500, 0.01f, 0.2f);
    });

    public static SoundClip DetectorFind { get; } = Bank.Once(0.6f, -21, s =>
    {
        // The pulses climb through 980, 1225, 1470 and 1715 Hz. They start 0.1 seconds apart but
        // last 0.16, so each overlaps the next, and the last ends at 0.46 of 0.6 seconds.
        for (var pulse = 0; pulse < 4; pulse++)
            s.Add(s.Buzz(0.16f, 980 * (1 + pulse * 0.25f)).Band(2, 1800).Decay(0.005f), 1, pulse * 0.1f);
    });
}
