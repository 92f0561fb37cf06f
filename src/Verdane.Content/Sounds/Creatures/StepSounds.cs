using System.Runtime.CompilerServices;

namespace Verdane.Content.Sounds;

/// <summary>Feet on the ground, and hands on a wall.</summary>
public static class StepSounds
{
    private static readonly SoundBank Bank = new("Step");

    /// <summary>On earth, which will do for any ground.</summary>
    public static SoundClip[] Walk { get; } = Steps(-24, (s, level, at) => Tread(s, 1500, 0.5f, level, at));

    public static SoundClip[] Grass { get; } = Steps(-32, (s, level, at) =>
    {
        s.Thud(95, 0.08f, level * 0.6f, at);
        s.Rustle(3600, 0.16f, level * 0.7f, at);
    });

    public static SoundClip[] Shuffle { get; } = Bank.Takes(4, 0.45f, -31, s =>
    {
        Tread(s, 1200, 0.4f, 1, 0);
        s.Rustle(1000, 0.36f, 0.6f, 0.06f);
    });

    public static SoundClip[] Stomp { get; } = Bank.Takes(3, 0.5f, -18, s =>
    {
        s.Thud(55, 0.42f);
        s.Crunch(900, 0.25f, 0.3f);
    });

    /// <summary>A hand closing on a hold.</summary>
    public static SoundClip[] Grasp { get; } = Bank.Takes(4, 0.25f, -29, s =>
    {
        s.Snap(900, 0.05f);
        s.Rustle(2200, 0.2f, 0.6f, 0.02f);
    });

    /// <summary>A hand closing on a rung.</summary>
    public static SoundClip[] GraspMetal { get; } = Bank.Takes(4, 0.4f, -28, s =>
    {
        s.Strike(Timbre.Steel, s.Between(380, 460), 0.3f, 0.5f);
        s.Snap(900, 0.05f);
        s.Rustle(2200, 0.15f, 0.4f, 0.02f);
    });

    /// <summary>The heel, and then more lightly the toe.</summary>
    private static SoundClip[] Steps(float decibels, Action<Synth, float, float> footfall, [CallerMemberName] string name = "") =>
        Bank.Takes(6, 0.3f, decibels, s =>
        {
            footfall(s, 1, 0);
            footfall(s, 0.45f, s.Between(0.05f, 0.09f));
        }, name);

    private static void Tread(Synth s, float gritHertz, float grit, float level, float at)
    {
        s.Thud(105, 0.08f, level * 0.4f, at);
        s.Crunch(gritHertz, 0.15f, level * grit, at);
    }
}
