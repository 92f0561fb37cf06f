/*
 * Places a lighthouse and cottage inside a stone wall, then adds the anchors, outlying areas and
 * ground plants. The tower, its paved approach and the controls beside it are separate calls tied
 * only by position. Arrival is on the west and faces East, towards the yard.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>The light and its keeper's cottage, on a headland above the cliffs.</summary>
internal static class LighthouseLayout
{
    public static void Dress(Site site)
    {
        site.Patch(Palette.Gravel, -1, -3, 5);
        site.Put(Landmarks.Lighthouse, 6, 4);
        site.Build(Houses.BlueHouse, -7, 6);
        site.Pave(Palette.Rock, 6, -2, 3, 5, 1);
        // The wall runs round the south, east and north and is never closed. The open west side is
        // where visitors enter.
        site.Fence(Fences.DryStone, (-12, -11), (0, -13), (10, -10), (14, -2), (13.5f, 7), (7, 13), (-4, 14));
        site.Put(ShoreProps.Buoy, 0.5f, 4, 90);
        site.Put(ShoreProps.Rowboats[1], -6, -9, 80);
        site.Put(ShoreProps.FishRack, -14.5f, 1.5f);
        site.Put(Furniture.Bench, 10.5f, -4.5f, 120);
        site.Put(Goods.Piles[0], 0.5f, 9.5f);
        site.Put(CampProps.LanternPost, -11, -2.5f);
        site.Keep(Arrival, -14, -6, East);
        site.Keep(AnchorKind.Campfire, 3, -8);
        site.Keep(Switchboard, 1, 0.6f, radius: 0.8f);
        site.Keep(Lever, 9, -1, radius: 0.6f);
        site.Keep(Chest, 11.4f, 2, radius: 0.7f);
        site.Keep(Spare, -2, -2);
        site.Area(Enemies, -22, -4, 11);
        site.Area(Gathering, -18, 10, 7);
        site.Strew([Plants.Flowers[0], Plants.Flowers[2], Plants.DryTuft, .. Rocks.Stones], 0, 0, 17, 90);
        site.Clearing(0, 0, 15);
    }
}
