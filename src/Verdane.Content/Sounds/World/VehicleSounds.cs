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
            s.Thud(88, 0.07f, firing % 4 == 0 ? 1 : s.Between(0.6f, 0.8f), firing * s.Seconds / firings);
    });

    /// <summary>A long blast from far over the water.</summary>
    public static SoundClip ShipHorn { get; } = Bank.Once(7, -20, s =>
    {
        foreach (var (hertz, level) in ((float, float)[])[(82.4f, 1), (110, 0.7f), (123.5f, 0.4f)])
            s.Add(s.Buzz(4.2f, hertz).LowPass(520).Drive(1.5f).Swell(0, 0.8f, 1, 1, 0.9f, 0), level, 0);
        s.Reverberate(0.6f, 3.2f);
    });

    /// <summary>Two propellers, slightly out of step.</summary>
    public static SoundClip Plane { get; } = Bank.Loop(4, -17, s =>
    {
        s.AddBed(1, seconds => s.Buzz(seconds, 82).LowPass(650).Drive(2));
        s.AddBed(0.8f, seconds => s.Buzz(seconds, 83.5f).LowPass(900));
        s.AddBed(0.9f, seconds => s.Hiss(seconds).LowPass(1100).Throb(0.5f, 20));
    });
}
