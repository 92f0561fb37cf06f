/*
 * Raises a ring of nine stones around a boss arena, over a mossy patch with ring markings. The
 * patch, markings, arena and clearing share the site's centre with the stones. Arrival comes from
 * the south, and the chest lies beyond the northern arch.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A ring of standing stones, older than anything else on the island.</summary>
internal static class StonesLayout
{
    public static void Dress(Site site)
    {
        site.Patch(Palette.Moss.Mix(Palette.Gravel, 0.5f), 0, 0, 4);
        site.Drape(0, 0, 0.03f, m => GroundMarkings.Rings(m, Palette.Rock, 4));
        site.Stain(Palette.Pine.Mix(Palette.Moss, 0.5f), 0, 0, 20);
        // Runs from 20 to 340 in steps of 40. The added 180 makes angle 0 due south, where no
        // stone stands, and 180 due north.
        for (var angle = 20; angle < 360; angle += 40)
        {
            var spot = Vector2.UnitY.Rotated(angle + 180) * 7.5f;
            var stone = angle is 100 or 180 or 260 ? Landmarks.StoneArch : Landmarks.StandingStone;
            site.Put(stone, spot.X, spot.Y, -angle, site.Random.Range(0.9f, 1.2f));
            // At 0.85 of the ring's radius the candles stand about 6.4 out, between the stones and
            // the arena's edge at 5.5.
            site.Put(GraveyardProps.Candles, spot.X * 0.85f, spot.Y * 0.85f);
        }

        site.Keep(Arrival, -2, -12, North);
        site.Keep(BossArena, 0, 0, radius: 5.5f);
        site.Keep(Chest, 0, 10);
        site.Keep(AnchorKind.Campfire, 7, -11);
        site.Keep(Spare, -3, 3);
        site.Area(Gathering, 12, 0, 7);
        site.Area(Enemies, 0, -4, 12);
        site.Strew([Plants.Flowers[2], Plants.Flowers[2], Plants.Toadstools, Rocks.Stones[0]], 0, 0, 15, 130);
        site.Clearing(0, 0, 12);
    }
}
