/*
 * Builds the short clips for the interface by giving a SoundBank a length in seconds and a recipe
 * that layers gestures on the Synth it receives. Start times inside a recipe count from the start
 * of the clip, so layers overlap by their numbers and not by the order of the calls. Plain button
 * sounds go through Tap, while the richer ones call the Foley gestures directly. A few properties
 * only pass on a clip that another class holds.
 */
namespace Verdane.Content.Sounds;

/// <summary>What buttons and menus answer with. All that is tuned is in D major, like the notices.</summary>
public static class UiSounds
{
    /// <summary>
    /// Must stay above the properties: static initializers run from top to bottom, and theirs call
    /// Bank.
    /// </summary>
    private static readonly SoundBank Bank = new("Ui") { PreparesEarly = true };

    public static SoundClip Normal { get; } = Bank.Once(0.16f, -25, s => Tap(s, 14));

    public static SoundClip Alternative { get; } = Bank.Once(0.16f, -25, s => Tap(s, 9));

    public static SoundClip Hover { get; } = Bank.Once(0.06f, -37, s => s.Strike(Timbre.Mallet, Notes.Hertz(26), 0.04f));

    public static SoundClip Close { get; } = Bank.Once(0.24f, -25, s =>
    {
        Tap(s, 9);
        Tap(s, 2, 0.06f);
    });

    /// <summary>
    /// The second knock is half as high again as the first (1350 to 900), so the pair rises.
    /// </summary>
    public static SoundClip Switch { get; } = Bank.Once(0.16f, -26, s =>
    {
        s.Strike(Timbre.Wood, 900, 0.03f, 0.7f);
        s.Strike(Timbre.Wood, 1350, 0.05f, 1, 0.05f);
    });

    public static SoundClip Special { get; } = Bank.Once(0.9f, -22, s =>
    {
        Tap(s, 14);
        s.Phrase(Timbre.Chime, 0.06f, 0.6f, 0.02f, 21, 26);
        s.Reverberate(0.25f, 0.8f);
    });

    public static SoundClip Buy { get; } = Bank.Once(0.8f, -21, s =>
    {
        s.Scatter(Timbre.Steel, 9, 3200, 0.3f, 0.7f);
        s.Phrase(Timbre.Chime, 0.08f, 0.55f, 0.08f, 26, 33);
    });

    /// <summary>
    /// The last splinter can start at 0.1 + 0.42 s and rings for 0.22 s, so it ends at 0.74 s, just
    /// inside the clip.
    /// </summary>
    public static SoundClip Dismantle { get; } = Bank.Once(0.75f, -21, s =>
    {
        s.Clack(900);
        s.Crunch(1700, 0.25f, 0.7f, 0.04f);
        s.Scatter(Timbre.Steel, 8, 1400, 0.42f, 0.6f, 0.1f);
    });

    /// <summary>
    /// Looked up at each read, so initializing this class does not depend on ItemSounds.
    /// </summary>
    public static SoundClip DropItem => ItemSounds.Drop[0];

    public static SoundClip EquipItem { get; } = Bank.Once(0.3f, -23, s =>
    {
        s.Rustle(1600, 0.15f, 0.6f);
        s.Strike(Timbre.Wood, 620, 0.08f, 1, 0.11f);
    });

    public static SoundClip ClothesEquip { get; } = Bank.Once(0.55f, -24, s =>
    {
        s.Rustle(1200, 0.35f);
        s.Whoosh(700, 0.3f, 0.6f);
        s.Add(s.Ticks(0.18f, 180, 420).Band(1.5f, 3000).Fade(0.02f, 0.03f), 0.6f, 0.3f);
    });

    public static SoundClip EquipWeapon { get; } = Bank.Once(0.42f, -21, s =>
    {
        s.Rustle(1300, 0.14f, 0.5f);
        s.Clack(1800, 0.7f, 0.1f);
        s.Clack(1200, 1, 0.23f);
    });

    public static SoundClip CraftGear { get; } = Bank.Once(1.2f, -20, s =>
    {
        // Written in hertz but still in key: 880 is note 21 and 1175 is note 26, the fifth and the
        // tonic of D.
        s.Strike(Timbre.Steel, 880, 0.15f, 0.7f);
        s.Strike(Timbre.Steel, 880, 0.15f, 0.7f, 0.18f);
        s.Strike(Timbre.Steel, 1175, 0.7f, 1, 0.4f);
        s.Phrase(Timbre.Chime, 0.06f, 0.6f, 0.44f, 14, 21);
    });

    public static SoundClip CraftConsumable { get; } = Bank.Once(1.1f, -22, s =>
    {
        s.Bubbles(12, 600, 0.45f, 0.7f);
        s.Strike(Timbre.Glass, 1760, 0.3f, 0.5f, 0.45f);
        s.Phrase(Timbre.Chime, 0.06f, 0.5f, 0.48f, 18, 21);
    });

    public static SoundClip LearnSkill { get; } = Bank.Once(1.5f, -20, s =>
    {
        s.Whoosh(2400, 0.4f, 0.3f);
        s.Phrase(Timbre.Chime, 0.07f, 0.9f, 0.08f, 14, 16, 21, 26, 28);
        s.Reverberate(0.35f, 1.2f);
    });

    public static SoundClip SetRiddle { get; } = Bank.Once(0.9f, -23, s =>
    {
        s.Scrape(500, 800, 0.15f, 0.5f);
        s.Strike(Timbre.Wood, 300, 0.1f, 1, 0.14f);
        s.Phrase(Timbre.Mallet, 0.11f, 0.5f, 0.18f, 11, 16);
    });

    public static SoundClip LevelUpWeapon { get; } = Bank.Once(1.1f, -20, s =>
    {
        s.Add(s.Ticks(0.2f, 30, 45).Band(6, 2400), 0.8f);
        // Falls just after the 0.2 s of ratchet ticks, as the catch that ends them.
        s.Clack(1300, 1, 0.21f);
        s.Phrase(Timbre.Chime, 0.08f, 0.65f, 0.25f, 14, 21);
    });

    public static SoundClip RankUpWeapon { get; } = Bank.Once(2, -18, s =>
    {
        s.Strike(Timbre.Steel, 587, 0.9f);
        s.Thud(75, 0.4f, 0.7f);
        s.Phrase(Timbre.Chime, 0.09f, 1.1f, 0.15f, 14, 18, 21, 26);
        s.Pad(1.5f, 1800, 0.4f, 0.1f, -10, -3, 6);
        s.Reverberate(0.3f, 1.3f);
    });

    public static SoundClip Eat => SurvivorSounds.Eat;

    public static SoundClip Drink => SurvivorSounds.Drink;

    /// <summary>
    /// The mallet carries the pitch, and the fixed 340 Hz knock at half level gives taps the same
    /// body whatever their note.
    /// </summary>
    private static void Tap(Synth s, int note, float at = 0)
    {
        s.Strike(Timbre.Mallet, Notes.Hertz(note), 0.14f, 1, at);
        s.Strike(Timbre.Wood, 340, 0.035f, 0.5f, at);
    }
}
