/*
 * Builds the shapes of money, valuables and finds. Jewels share one cut stone, made by Gem, which
 * returns its piece so that a caller can shrink and place it as part of something larger. The coin
 * is likewise reused, as a finished model, in the pile of coins. Many of these are built larger
 * than life and rely on TrueSizes for their size in the hand.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Money, valuables, and the clues that lead to them.</summary>
public static class TreasureModels
{
    public static readonly Model Coin = new("Coin", m =>
    {
        m.Cylinder(0.04f, 0.008f, Gold.Tone(0.85f), 12).Turn(x: 90);
        m.Torus(0.038f, 0.006f, Gold, 12, 4).Turn(x: 90).At(0, 0, 0.004f);
        // The coin's face lies at 0.008, and the letter goes just in front of it.
        m.Text("V", 0.04f, Cream).At(0, 0, 0.009f);
    });

    public static readonly Model Coins = new("Coins", m =>
    {
        // Each stack is a place and a number of coins. The step equals a coin's thickness, so
        // seven of them reach 0.084 without gaps.
        foreach (var (x, z, count) in new[] { (-0.04f, 0f, 7), (0.04f, -0.02f, 4) })
            m.Cylinder(0.04f, 0.012f, Gold, 10, 0.003f).At(x, 0, z).Repeat(count, y: 0.012f);
        // Coin is declared above this field. Static fields are set in the order they are written,
        // so it is there whenever this action runs.
        m.Add(Coin).Turn(x: -25).At(0.02f, 0.038f, 0.055f);
    });

    public static readonly Model Ring = new("Ring", m =>
    {
        m.Torus(0.035f, 0.007f, Gold, 12).Turn(x: 90).At(0, 0.04f, 0);
        // The stone is shrunk before it is lifted. The other way round, the height would shrink
        // too, from 0.07 to 0.028, and the stone would drop into the ring.
        Gem(m, Red).Scale(0.4f).At(0, 0.07f, 0);
    });

    public static readonly Model Goblet = new("Goblet", m =>
    {
        // The outline climbs the outside to the rim at 0.16 and comes back down inside to 0.11,
        // which gives the cup a wall and a hollow.
        m.Lathe([(0.045f, 0), (0.01f, 0.02f), (0.01f, 0.07f), (0.046f, 0.1f), (0.055f, 0.16f), (0.048f, 0.16f), (0.03f, 0.11f)], Gold, 10);
        m.Ball(0.01f, Red, 5).At(0, 0.13f, 0.049f).Around(5);
    });

    public static readonly Model PocketWatch = new("Pocket watch", m => m.Group(() =>
    {
        // Case, dial and hands start at the same level and are 0.018, 0.019 and 0.021 high, so
        // each shows above the one before. The group is then stood upright and raised by its
        // radius of 0.05 to rest on the ground.
        m.Cylinder(0.05f, 0.018f, Brass, 12, 0.004f);
        m.Cylinder(0.04f, 0.019f, White, 12);
        // Moved out so that one end lies near the centre; the copy therefore turns about the
        // dial's middle like a second hand.
        m.Block(0.005f, 0.021f, 0.032f, Black).At(0, 0, -0.014f).Copy().Turn(y: 110);
        m.Torus(0.013f, 0.004f, Brass, 8, 4).At(0, 0.009f, -0.06f);
    }).Turn(x: 90).At(0, 0.05f, 0));

    public static readonly Model Necklace = new("Necklace", m =>
    {
        m.Ball(0.012f, White, 6).At(0.075f, 0.012f, 0).Around(18);
        // At 0.1 it hangs outside the ring of beads, whose radius is 0.075.
        Gem(m, Teal).Scale(0.5f).At(0, 0, 0.1f);
    });

    public static readonly Model OldBoot = new("Old boot", m =>
    {
        m.Profile([(-0.1f, 0.02f), (0.15f, 0.02f), (0.14f, 0.07f), (0.02f, 0.11f), (0.02f, 0.22f), (-0.1f, 0.22f)], 0.1f, Leather, 0.016f);
        // The sole ends at 0.025 and the boot starts at 0.02, so they overlap, and the sole sticks
        // out a little all round.
        m.Block(0.105f, 0.025f, 0.26f, Rubber, 0.008f).At(0, 0, 0.025f);
        m.Box(0.05f, 0.007f, 0.01f, Rope).At(0, 0.125f, 0.02f).Repeat(4, y: 0.024f);
    });

    public static readonly Model TreasureHint = new("Treasure hint", m => m.Chart(Cream, () =>
    {
        m.Box(0.11f, 0.008f, 0.002f, WoodDark).At(-0.037f, -0.06f, 0).Repeat(5, y: 0.03f);
        m.Plus(0.06f, Red).Turn(z: 45).At(0.056f, 0, 0);
    }));

    public static readonly Model GoldBar = new("Gold bar", m => m.Block(0.2f, 0.06f, 0.1f, Gold, 0.006f).Taper(0.85f, 0.7f));
    public static readonly Model Ruby = new("Ruby", m => Gem(m, Red));
    public static readonly Model Emerald = new("Emerald", m => Gem(m, Green.Tone(1.3f)));
    public static readonly Model Diamond = new("Diamond", m => Gem(m, Electric));
    public static readonly Model CoinPurse = new("Coin purse", m => m.Sack(0.07f, Purple, Gold));
    public static readonly Model LootBag = new("Loot bag", m => m.Sack(0.22f, Canvas, Leather));

    /// <summary>
    /// The points are radius and height: a tip at the origin, the widest part at 0.055 and a
    /// narrower top at 0.08. Standing on its tip, the stone can be scaled without leaving the place
    /// it is set on.
    /// </summary>
    private static Piece Gem(MeshBuilder m, Color color) =>
        m.Lathe([(0, 0), (0.055f, 0.055f), (0.032f, 0.08f)], color).Mottle(0.22f).Glow(0.3f);
}
