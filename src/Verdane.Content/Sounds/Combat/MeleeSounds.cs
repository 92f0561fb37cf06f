namespace Verdane.Content.Sounds;

/// <summary>Weapons swung, drawn and thrown. What they hit is in <see cref="ImpactSounds"/>.</summary>
public static class MeleeSounds
{
    private static readonly SoundBank Bank = new("Melee");

    public static SoundClip[] LightSwing { get; } = Bank.Takes(3, 0.26f, -21, s => s.Whoosh(1700, 0.25f));

    public static SoundClip[] HeavySwing { get; } = Bank.Takes(3, 0.46f, -19, s =>
    {
        s.Whoosh(750, 0.42f);
        s.Whoosh(260, 0.45f, 0.6f);
    });
}
