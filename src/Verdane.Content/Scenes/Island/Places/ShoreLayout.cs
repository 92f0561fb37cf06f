/*
 * Stages the landing beach and the first steps inland. The waterline is looked up first, and the
 * raft, arrival, wreckage and yacht are offset from it, so the landing scene follows the coast.
 * The campfire, workbench, dummy and target are at fixed offsets around the site's centre, as is
 * the sign farther inland. Scatter and the central clearing come last.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>Where the newcomer is washed up, with the first things to learn laid out along the way to the camp track.</summary>
internal static class ShoreLayout
{
    public static void Dress(Site site)
    {
        var (x, z) = site.Waterline(-6, 0, South);
        site.Lay(ShoreProps.LifeRaft, x - 3, z + 1.5f, 35);
        // Stands 3.5 units inland with the sea behind. The spot staked next must keep the same x
        // and lie 1.5 units farther north, so change both together.
        site.Keep(Arrival, x, z + 3.5f, North);

        // Seen from above, a leaf behind the newcomer would grow from their head.
        site.Plan.Footprints.Stake(site.Spot(x, z + 5), 1.3f, Claim.Used);
        site.Lay(ShoreProps.DistressSign, x + 7, z + 6);
        site.Lay(StreetProps.Luggage, x - 3.5f, z + 5.5f, 120);
        // Subtracting from z goes out to sea, and adding to it goes up the beach.
        site.Float(ShoreProps.Buoy, x + 9, z - 4, 0);
        site.KeepFishingSpot(12, 0, South);

        site.Keep(AnchorKind.Campfire, -3, 1);
        site.Lay(CampProps.Tents[3], -7, 5, 150);
        site.Lay(ShoreProps.Driftlog, -2.5f, 3.6f, 10);
        site.Put(ShoreProps.FishRack, -11, 0.5f, 160);
        site.Put(CampProps.LanternPost, -3.6f, 6);
        site.Keep(Person, -0.5f, 2.5f, 200, "Survivor");
        site.Keep(Chest, -8, -3);
        site.Keep(AnchorKind.Workbench, 3, 7, radius: 1.4f);
        site.Keep(Dummy, 7, 1);
        site.Keep(Target, 12, 3);
        // Two spares of one kind without names, so only their order and position tell them apart.
        site.Keep(Spare, 2, -4);
        site.Keep(Spare, -14, 6);
        site.Area(Gathering, -17, 11, 7);
        site.Area(Enemies, 18, 8, 6);
        site.Put(StreetProps.Sign("HAVEN", Palette.Wood, Palette.Cream), 9, 13, 170);
        site.Put(Goods.Piles[2], 15, -4, 200);
        site.Put(Trees.Palms[0], -11, 8, 40);
        site.Put(Trees.Palms[1], 0, 10, 200);
        site.Put(Trees.Palms[0], 18, -1, 100);
        site.Put(Rocks.Crags[0], -24, -6);
        site.Put(ShoreProps.Yacht, x - 10, z + 1, 75);
        site.Put(Rocks.Boulders[0], x + 14, z + 1);
        site.Put(CampProps.WashingLine, -13, 3.5f, 160);
        site.Put(Goods.Firewood, -6.5f, 0.4f, 120, 0.8f);
        site.Put(Goods.Piles[0], 6.5f, 7.5f);
        site.Put(FarmProps.Bales, 12.5f, 5.5f);
        site.Strew([StreetProps.Planks, ShoreProps.Driftlog, Goods.Crate, Goods.Barrel, ShoreProps.Seaweed, Rocks.Shells], 0, -4, 20, 46);
        site.Clearing(0, 0, 14);
    }
}
