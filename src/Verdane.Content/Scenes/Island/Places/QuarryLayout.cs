/*
 * Shapes a quarry with a climbable north face, a mine hill in the west and a boss arena on the pit
 * floor. Dress lays the ground and the climbing walls first, then the machinery and buildings, and
 * calls LastShift for the abandoned work before setting anchors and scatter. Stacked stone depends
 * on exact positions: a raised block has to match the row beneath it.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A sandstone pit whose north face has been bolted for climbing.</summary>
internal static class QuarryLayout
{
    public static void Dress(Site site)
    {
        // Four overlapping circles make an irregular pit floor. The largest reaches z = 36, past
        // the middle climbing wall at 32.5.
        foreach (var (x, z, radius) in (ReadOnlySpan<(float, float, float)>)[(0, 9, 27), (-13, -7, 16), (12, -5, 18), (0, -18, 8)])
            site.Patch(Palette.Sandstone.Mix(Palette.Gravel, 0.35f), x, z, radius);
        site.Patch(Palette.Sandstone.Mix(Palette.Dirt, 0.5f), 8, 8, 7);
        site.Path(Palette.Dirt.Mix(Palette.Sandstone, 0.4f), (0, -12), (-2, 6), (0, 28));
        foreach (var angle in (ReadOnlySpan<float>)[-24, 0, 24])
        {
            // Angle 0 points due north, and the other two walls stand 24 degrees to either side on
            // the same circle, about 13.2 across and 29.7 north. Wall, ledge, anchor and clearing
            // share this direction and differ in distance or height.
            var outward = Vector2.UnitY.Rotated(-angle);
            site.Put(IndustrialProps.ClimbingWall, outward.X * 32.5f, outward.Y * 32.5f, South + angle);
            site.Put(IndustrialProps.ClimbingLedge, outward.X * 32.5f, outward.Y * 32.5f, South + angle, lift: 6.1f);
            // ClimbingWall here is the anchor kind, not the prop above. It stands 1.2 units in
            // front of the wall and takes the bare angle, without the South that turns the wall
            // itself.
            site.Keep(ClimbingWall, outward.X * 31.3f, outward.Y * 31.3f, angle, radius: 0.5f);
            site.Clearing(outward.X * 38, outward.Y * 38, 4);
        }

        site.Put(IndustrialProps.Excavator, 7, 6, 60);
        site.Put(Rocks.GravelHeap, 17, 13);
        site.Put(Rocks.GravelHeap, 21, 5, 40, 0.8f);
        site.Put(Rocks.Ledges[0], -14, 24, 30, lift: 1.6f);
        site.Put(Rocks.Ledges[1], 25, 12, 70, lift: 1);
        site.Build(Houses.Shed, -11, -8);
        site.Put(Goods.Containers[2], 12, -12, 80);
        site.Put(Goods.Piles[1], -17, -11);
        site.Build(AmberMine.Hill, -30, 8);
        site.Patch(Palette.Dirt.Mix(Palette.Sandstone, 0.3f).Tone(0.8f), -30, 8, 13);
        site.Patch(Palette.Dirt.Mix(Palette.Sandstone, 0.5f), -26, -9, 5);
        site.Put(IndustrialProps.Floodlight, -5, 6, 140);
        site.Put(IndustrialProps.Floodlight, 7, 27, 200);
        site.Put(StreetProps.Sign("BLASTING", Palette.Yellow, Palette.Black), 4.5f, -20);
        // Lays four lengths of rail at z = -16, -10, -4 and 2. The cart below shares their x and
        // angle, so it stands on the line.
        for (var z = -16; z <= 2; z += 6)
            site.Put(IndustrialProps.Rails, -26, z, 90);
        site.Put(IndustrialProps.OreCart, -26, -14, 90);
        site.Rows([Rocks.CutBlock], 9, -5, (3, 2.8f), (2, 2.2f), 5);
        // Lies across two blocks of the second row: they are at x = 9 and 11.8, and 10.4 is
        // halfway between. The 1.1 lift puts it on top.
        site.Put(Rocks.CutBlock, 10.4f, -2.8f, 175, lift: 1.1f);
        LastShift(site);
        site.Keep(Arrival, -1, -16, North);
        site.Keep(AnchorKind.Campfire, -7, -16);
        site.Keep(BossArena, -2, 18, radius: 8);
        site.Patch(Palette.Dirt.Mix(Palette.Sandstone, 0.35f).Tone(0.85f), -2, 18, 6);
        // The first and last points are equal, which closes the loop around the arena. That point
        // is also the middle of the main path, so the two connect.
        site.Path(Palette.Dirt.Mix(Palette.Sandstone, 0.4f), (-2, 6), (-8, 12), (-9, 19), (-4, 25), (3, 25), (7, 19), (5, 12), (-2, 6));
        site.Keep(Generator, -6, -7);
        // Stands beyond the middle climbing wall, at the far edge of its clearing.
        site.Keep(Chest, 0, 42);
        site.Keep(Chest, 22, -6);
        site.Keep(Nest, 17, 22, radius: 2.5f);
        site.Keep(Spare, 3, -4);
        site.Area(Enemies, -12, 9, 12);
        site.Area(Enemies, 17, -1, 10);
        site.Area(Gathering, -16, -20, 8);
        site.Strew([StreetProps.BloodStain, GraveyardProps.Bones, StreetProps.OilStain, StreetProps.Planks, StreetProps.Rubble], -2, 18, 9, 36);
        site.Strew([Rocks.CutBlock, Rocks.CutBlock, Goods.RustyDrum, Goods.Pallet], 0, 2, 31, 50);
        site.Strew([Rocks.Spoil, Rocks.Spoil, Rocks.Spoil, Plants.DryTuft, Plants.DryTuft], 0, 2, 32, 220);
    }

    /// <summary>Stone on its way from the face to the lorry, all of it stopped in the same minute.</summary>
    private static void LastShift(Site site)
    {
        site.Put(QuarryProps.Conveyor, 17, 2, 55);
        site.Put(QuarryProps.Dumper, -8, 2.5f, 200);
        site.Put(QuarryProps.StoneSaw, 4.5f, -10.5f, 190);
        site.Put(QuarryProps.SpoilHeap, -17, -1.5f, 80);
        site.Put(QuarryProps.SpoilHeap, 25.5f, -1, 100, 1.1f);
        site.Put(QuarryProps.SpoilHeap, 10, 25, 20, 0.85f);
        site.Put(QuarryProps.SpoilHeap, -15.5f, -18, 150, 0.9f);
        site.Rows([Rocks.CutBlock], 17, -17, (3, 2.7f), (2, 2), 4);
        // The row below has blocks at x = 17, 19.7 and 22.4. This block and the next sit over the
        // two joints, near 18.35 and 21.05.
        site.Put(Rocks.CutBlock, 18.3f, -17, 4, lift: 1.1f);
        site.Put(Rocks.CutBlock, 21, -16.6f, 176, lift: 1.1f);
        site.Rows([Goods.RustyDrum, Goods.BlueDrum], -4.9f, -9.2f, (2, 0.8f), (2, 0.8f));
        site.Put(Goods.Tyres, -5.5f, 0.5f);
        site.Put(StreetProps.TrafficCones, 1.5f, -19, 40);
        site.Put(StreetProps.OilStain, -7, -1);
        site.Lay(QuarryProps.Pool, -0.9f, -1.2f, 95);
        site.Lay(QuarryProps.Pool, 13, -15.6f);
        // Each bracketed list is a separate track. The first passes close to the dumper and ends
        // by the loop around the arena.
        site.Ruts([(0, -13), (-2, -6), (-5, -1), (-7.5f, 5), (-8, 12), (-3, 25)], [(-1, -9), (3, -1), (3, 4), (9, 12), (12, 17)],
            [(0, -11), (6, -15), (14, -14), (20, -10), (21, -3)]);
    }
}
