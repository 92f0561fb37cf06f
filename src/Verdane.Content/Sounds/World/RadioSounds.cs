/*
 * Frames the radio's speech with a click and a burst of static at either end, and a quiet static
 * loop for between.
 */
namespace Verdane.Content.Sounds;

/// <summary>The walkie-talkie.</summary>
public static class RadioSounds
{
    private static readonly SoundBank Bank = new("Radio");

    public static SoundClip Intro { get; } = Bank.Once(0.35f, -26, s =>
    {
        s.Strike(Timbre.Wood, 1200, 0.03f);
        // Driven before it decays, so the static is evenly dense and then dies away cleanly.
        s.Add(s.Hiss(0.22f).Band(1.5f, 1500, 2600).Drive(3).Decay(0.005f), 0.7f, 0.02f);
        s.Add(s.Buzz(0.07f, 1180).Band(3, 1500).Fade(0.005f, 0.02f), 0.3f, 0.12f);
    });

    public static SoundClip Idle { get; } = Bank.Loop(3, -35, s =>
    {
        s.AddBed(0.7f, seconds => s.Hiss(seconds).Band(1.2f, s.Wander(9, 1600, 2400)).Drift(s, 10, 0.4f));
        s.AddBed(1, seconds => s.Crackle(seconds, 45).Band(1.2f, 2200));
    });

    public static SoundClip Outro { get; } = Bank.Once(0.3f, -26, s =>
    {
        s.Add(s.Hiss(0.17f).Band(1.2f, 2600, 1800).Drive(3).Fade(0.005f, 0.01f), 0.6f);
        // Falls at 0.17 seconds, exactly as the static stops, so the button seems to cut it off.
        s.Strike(Timbre.Wood, 950, 0.03f, 1, 0.17f);
    });
}
