/*
 * Composes handling noises from short layers, most of them a soft contact followed by a firmer
 * one. Each take runs the same recipe with a seed from its own numbered name and its own tuning:
 * 0.95, 1 and 1.05 for three takes, about 0.967 and 1.033 for two. Changing the count therefore
 * retunes the existing takes as well.
 */
namespace Verdane.Content.Sounds;

/// <summary>Things being picked up, carried and put down.</summary>
public static class ItemSounds
{
    private static readonly SoundBank Bank = new("Item");

    public static SoundClip[] Drop { get; } = Bank.Takes(3, 0.35f, -23, s =>
    {
        s.Thud(125, 0.13f);
        s.Scatter(Timbre.Wood, 3, 420, 0.2f, 0.5f);
    });

    /// <summary>Into a hand.</summary>
    public static SoundClip[] Taken { get; } = Bank.Takes(3, 0.2f, -30, s =>
    {
        s.Rustle(2100, 0.1f, 0.6f);
        s.Thud(210, 0.06f, 0.7f, 0.02f);
    });

    /// <summary>Into the backpack.</summary>
    public static SoundClip[] Stash { get; } = Bank.Takes(2, 0.4f, -24, s =>
    {
        s.Rustle(1400, 0.28f);
        // Lands 0.2 seconds after the rustle begins, so the thing is heard sliding in before it
        // hits the bottom.
        s.Thud(140, 0.1f, 0.7f, 0.2f);
    });

    public static SoundClip Ammunition { get; } = Bank.Once(0.4f, -24, s =>
    {
        s.Strike(Timbre.Wood, 380, 0.06f);
        s.Scatter(Timbre.Steel, 7, 1900, 0.16f, 0.5f);
    });

    public static SoundClip[] Paper { get; } = Bank.Takes(2, 0.4f, -28, s =>
    {
        s.Rustle(3800, 0.35f);
        s.Whoosh(1800, 0.3f, 0.4f);
    });

    public static SoundClip[] Harvest { get; } = Bank.Takes(2, 0.5f, -25, s =>
    {
        s.Rustle(3200, 0.45f);
        s.Strike(Timbre.Wood, 950, 0.03f, 0.8f, 0.2f);
    });

    public static SoundClip[] FillBottle { get; } = Bank.Takes(3, 0.9f, -24, s =>
    {
        // The band climbs from 600 to 1300 Hz, as the note of a bottle does while the air left in
        // it shrinks.
        s.Add(s.Hiss(0.85f).Band(7, 600, 1300).Drift(s, 30, 0.7f).Fade(0.1f, 0.2f), 0.6f);
        s.Bubbles(18, 620, 0.7f);
    });

    public static SoundClip[] Unscrew { get; } = Bank.Takes(2, 0.3f, -26, s =>
    {
        s.Scrape(2600, 3800, 0.2f, 0.7f);
        s.Strike(Timbre.Steel, 1700, 0.05f, 0.5f, 0.2f);
    });

    public static SoundClip[] Uncork { get; } = Bank.Takes(2, 0.2f, -22, s =>
    {
        s.Thud(420, 0.05f);
        s.Snap(1300, 0.04f, 0.8f);
    });

    public static SoundClip[] OpenTin { get; } = Bank.Takes(2, 0.45f, -24, s =>
    {
        s.Snap(3000, 0.04f);
        s.Scrape(3200, 1800, 0.3f, 0.6f, 0.04f);
    });
}
