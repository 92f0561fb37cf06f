/*
 * Mixes a short recipe for each kind of thing that can be hit, and registers it in one bank, in
 * several takes for the impacts and as a single clip for the two hit marks. Each recipe has a thud
 * or a strike for the body of the blow, and most add brighter noises for the surface. No recipe
 * calls another, so one can be retuned alone, but its layers have to end within the length given
 * to the bank.
 */
namespace Verdane.Content.Sounds;

/// <summary>Things being hit, by what they are made of.</summary>
public static class ImpactSounds
{
    /// <summary>
    /// Has to stay first, since the properties below call it while the class initialises from top
    /// to bottom.
    /// </summary>
    private static readonly SoundBank Bank = new("Impact") { PreparesEarly = true };

    public static SoundClip[] BulletInFlesh { get; } = Bank.Takes(4, 0.25f, -21, s =>
    {
        s.Thud(130, 0.12f);
        s.Snap(1500, 0.03f, 0.7f);
        s.Squelch(0.18f, 0.6f, 0.01f);
    });

    public static SoundClip[] BladeInFlesh { get; } = Bank.Takes(3, 0.42f, -18, s =>
    {
        // The edge slides from 5000 down to 2200 Hz and starts ahead of the thud, which keeps this
        // a cut and not a punch. The squelch runs from 0.02 to 0.37 s, inside the 0.42 s clip.
        s.Scrape(5000, 2200, 0.09f, 0.7f);
        s.Thud(115, 0.14f, 0.8f, 0.01f);
        s.Squelch(0.35f, 0.9f, 0.02f);
    });

    public static SoundClip[] BluntOnFlesh { get; } = Bank.Takes(3, 0.32f, -16, s =>
    {
        s.Thud(90, 0.24f);
        s.Snap(900, 0.06f, 0.9f);
        s.Crunch(1700, 0.12f, 0.45f, 0.01f);
    });

    public static SoundClip[] Headshot { get; } = Bank.Takes(3, 0.6f, -18, s =>
    {
        s.Thud(105, 0.2f);
        s.Strike(Timbre.Wood, 620, 0.07f, 0.8f);
        s.Crunch(2200, 0.18f, 0.8f);
        s.Squelch(0.5f, 0.7f, 0.04f);
    });

    /// <summary>A blow that lands on a player, who has to hear it among the cries.</summary>
    public static SoundClip[] BloodSplash { get; } = Bank.Takes(3, 0.45f, -17, s =>
    {
        s.Thud(110, 0.18f);
        s.Snap(1000, 0.06f, 0.8f);
        s.Squelch(0.3f);
        s.Splash(0.35f, 0.35f, 0.03f);
    });

    public static SoundClip[] BodyArmour { get; } = Bank.Takes(3, 0.2f, -19, s =>
    {
        s.Thud(150, 0.11f);
        s.Strike(Timbre.Wood, 480, 0.05f, 0.9f);
        s.Rustle(1500, 0.1f, 0.3f);
    });

    public static SoundClip[] Metal { get; } = Bank.Takes(3, 0.55f, -20, s =>
    {
        s.Strike(Timbre.Steel, 820, 0.5f);
        s.Snap(3500, 0.05f, 0.7f);
        s.Thud(190, 0.06f, 0.4f);
    });

    public static SoundClip[] Wood { get; } = Bank.Takes(3, 0.25f, -20, s =>
    {
        s.Strike(Timbre.Wood, 270, 0.16f);
        s.Crunch(2400, 0.12f, 0.4f);
    });

    public static SoundClip[] Stone { get; } = Bank.Takes(3, 0.35f, -22, s =>
    {
        // Stone borrows the wooden timbre. Its high pitch and very short ringing, 0.035 s against
        // the 0.16 s of Wood, are what make it hard and dry.
        s.Strike(Timbre.Wood, 1300, 0.035f);
        s.Thud(170, 0.07f, 0.6f);
        s.Crunch(3600, 0.3f, 0.35f, 0.01f);
    });

    public static SoundClip[] Earth { get; } = Bank.Takes(3, 0.3f, -23, s =>
    {
        s.Thud(115, 0.13f);
        s.Crunch(1400, 0.26f, 0.45f);
    });

    public static SoundClip[] GlassBreak { get; } = Bank.Takes(2, 0.9f, -19, s =>
    {
        s.Strike(Timbre.Glass, 1300, 0.1f);
        s.Crunch(5200, 0.3f, 0.9f);
        s.Scatter(Timbre.Glass, 26, 3900, 0.6f, 0.5f, 0.01f);
    });

    /// <summary>Tells the shooter that a shot landed.</summary>
    public static SoundClip BodyHitMark { get; } = Bank.Once(0.1f, -25, s => s.Strike(Timbre.Wood, 1500, 0.06f));

    public static SoundClip HeadHitMark { get; } = Bank.Once(0.4f, -22, s =>
    {
        // Opens at the pitch of BodyHitMark, so the chime that follows 0.02 s later is what tells
        // a head from a body.
        s.Strike(Timbre.Wood, 1500, 0.05f);
        s.Strike(Timbre.Chime, 2350, 0.35f, 0.6f, 0.02f);
    });
}
