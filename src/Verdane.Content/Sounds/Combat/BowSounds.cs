/*
 * Synthesises the sounds of drawing a bow, loosing it and an arrow striking, each as several takes
 * layered from simple noises and strokes.
 */
namespace Verdane.Content.Sounds;

/// <summary>The bow and its arrows.</summary>
public static class BowSounds
{
    /// <summary>
    /// Must stay above the clips: static initialisers run from top to bottom, and the clips use it.
    /// </summary>
    private static readonly SoundBank Bank = new("Bow");

    public static SoundClip[] Creak { get; } = Bank.Takes(2, 0.7f, -27, s =>
    {
        s.Creak(22, 75, 0.68f);
        s.Scrape(900, 1700, 0.6f, 0.12f);
    });

    public static SoundClip[] Release { get; } = Bank.Takes(3, 0.45f, -18, s =>
    {
        s.Add(s.Pluck(112, 0.3f, 1800));
        s.Strike(Timbre.Wood, 330, 0.08f, 0.7f);
        s.Whoosh(2600, 0.3f, 0.45f);
    });

    public static SoundClip[] ArrowHit { get; } = Bank.Takes(2, 0.45f, -20, s =>
    {
        s.Strike(Timbre.Wood, 290, 0.1f);
        s.Add(s.Buzz(0.4f, 46, 38).Band(3, 420).Decay(), 0.45f, 0.01f);
    });
}
