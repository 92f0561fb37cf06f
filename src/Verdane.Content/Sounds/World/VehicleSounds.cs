namespace Verdane.Content.Sounds;

/// <summary>Cars, and the plane that drops supplies.</summary>
public static class VehicleSounds
{
    private static readonly SoundBank Bank = new("Vehicle");

    /// <summary>At idle; raise the pitch with the speed.</summary>
    public static SoundClip Engine { get; } = Bank.Loop(2, -20, s =>
    {
        const int firings = 64;
        s.AddBed(0.12f, seconds => s.Hiss(seconds).Band(1, 1100));
        for (var firing = 0; firing < firings; firing++)
        {
            s.Thud(88, 0.07f, firing % 4 == 0 ? 1 : s.Between(0.6f, 0.8f), firing * s.Seconds / firings);
        }
    });

    public static SoundClip Crash { get; } = Bank.Once(1.3f, -13, s =>
    {
        s.Thud(70, 0.45f);
        s.Crunch(1300, 0.6f);
        s.Scatter(Timbre.Steel, 8, 420, 0.4f, 0.6f);
        s.Scatter(Timbre.Glass, 16, 3800, 0.9f, 0.25f, 0.08f);
    });

    /// <summary>Two propellers, slightly out of step.</summary>
    public static SoundClip Plane { get; } = Bank.Loop(4, -17, s =>
    {
        s.AddBed(1, seconds => s.Buzz(seconds, 82).LowPass(650).Drive(2));
        s.AddBed(0.8f, seconds => s.Buzz(seconds, 83.5f).LowPass(900));
        s.AddBed(0.9f, seconds => s.Hiss(seconds).LowPass(1100).Throb(0.5f, 20));
    });

    public static SoundClip Parachute { get; } = Bank.Once(1.2f, -20, s =>
    {
        s.Add(s.Hiss(0.6f).Band(0.8f, 900).Throb(0.9f, 24, 12).Fade(0.2f, 0.1f), 0.6f);
        s.Thud(80, 0.4f, 1, 0.52f);
        s.Rustle(900, 0.6f, 0.4f, 0.55f);
    });
}
