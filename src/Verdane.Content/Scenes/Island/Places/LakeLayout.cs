/*
 * Builds a landing stage around the point where the site meets the lake. Waterline supplies that
 * point first, and the jetty, boats, lantern and path are offset from it, so they follow the
 * shore. The boathouse, camp and anchors use fixed site offsets instead and stay put if the
 * waterline moves.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>An angler's landing on the north bank of the lake.</summary>
internal static class LakeLayout
{
    public static void Dress(Site site)
    {
        var (x, z) = site.Waterline(0, 6, South);
        site.Float(ShoreProps.Jetty, x, z + 2, South, 0.45f);
        site.Float(ShoreProps.Rowboats[0], x + 2.7f, z - 7, 170, -0.15f);
        site.Put(CampProps.LanternPost, x - 2, z + 2.2f, 120);
        site.Lay(ShoreProps.Rowboats[1], x - 7, z + 2, 220);
        site.Path(Palette.Dirt, (-17, 2), (-6, 1), (x, z + 2), (6, 3));
        site.Build(Houses.Boathouse, 6, 7.5f);
        site.Put(ShoreProps.FishRack, 12, 2.5f, 200);
        site.Put(Goods.Piles[0], 12, 7);
        site.Put(CampProps.Tents[2], -7, 10, 165);
        site.Put(CampProps.LogSeat, -3.5f, 7.4f, 200);
        site.Put(Furniture.Bench, -11, -0.5f);
        site.Put(Trees.Birches[0], -1, 12);
        site.Put(Trees.Maples[1], 17, 6);
        site.Keep(Arrival, -14, 2, East);
        site.Keep(AnchorKind.Campfire, -4.5f, 4.8f);
        site.Keep(Person, 2.5f, 1.5f, name: "Nathan");
        site.Keep(Spare, -11, 6);
        site.KeepFishingSpot(6, 2, South);
        site.KeepFishingSpot(-13, 2, South);
        // This spot starts 100 units to the south and faces North, the reverse of the two above,
        // so it looks back from the far side.
        site.KeepFishingSpot(0, -100, North);
        site.Area(Gathering, 18, 14, 8);
        site.Area(Animals, -16, 18, 12);
        site.Area(Enemies, 34, -6, 10);
        site.Clearing(0, 2, 11);
    }
}
