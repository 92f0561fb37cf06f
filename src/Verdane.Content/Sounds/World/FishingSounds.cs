/*
 * Builds the sounds of fishing from splashes, bubbles and a clicking reel, mostly in several takes
 * so that repeats differ.
 */
namespace Verdane.Content.Sounds;

/// <summary>From the cast to the catch.</summary>
public static class FishingSounds
{
    private static readonly SoundBank Bank = new("Fishing");

    public static SoundClip Cast { get; } = Bank.Once(1.1f, -22, s =>
    {
        s.Whoosh(2100, 0.28f);
        // The three rates slow the ticks down as the line runs out, ending at 1.04 of 1.1 seconds.
        s.Add(s.Ticks(0.9f, 190, 110, 35).Band(4, 3400).Fade(0.03f, 0.4f), 0.6f, 0.14f);
    });

    public static SoundClip[] Plop { get; } = Bank.Takes(2, 0.4f, -23, s =>
    {
        s.Add(s.Tone(0.1f, 330, 480, 900).Decay(0.003f));
        s.Splash(0.3f, 0.3f);
    });

    public static SoundClip[] Nibble { get; } = Bank.Takes(3, 0.35f, -27, s => s.Bubbles(4, 620, 0.22f));

    public static SoundClip[] Thrash { get; } = Bank.Takes(3, 1.1f, -21, s =>
    {
        // The last splash starts by 0.63 seconds, which leaves it nearly half a second to die
        // away.
        foreach (var at in s.Moments(4, 0, 0.65f))
            s.Splash(0.4f, s.Between(0.5f, 1), at);
    });

    public static SoundClip Catch { get; } = Bank.Once(1.3f, -19, s =>
    {
        s.Splash(0.8f);
        s.Bubbles(10, 1500, 0.8f, 0.15f, 0.4f);
    });
}
