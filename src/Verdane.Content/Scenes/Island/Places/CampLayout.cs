/*
 * Lays out the camp in metres from its centre, with +X east and +Z north. Places.Camp carries
 * Dress as its delegate, and Dress hands the Site to one method per quarter. Put and Fence set out
 * scenery, while Keep and Area mark where the game's own things belong. Anchors are found again by
 * kind and name through Place.Anchor and Island.Anchor, so a renamed anchor makes its lookup
 * throw.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>The survivors' stockade: a fire and tents west of the track, traders and the range east of it.</summary>
internal static class CampLayout
{
    public static void Dress(Site site)
    {
        Stockade(site);
        LivingQuarter(site);
        Market(site);
        Range(site);
        // Place.Arrival looks for this anchor and throws when a place has none.
        site.Keep(Arrival, 0, -2, North);
        // Lies outside the stockade: the circle reaches north to -20, one metre short of the south
        // fence.
        site.Area(Gathering, -16, -28, 8);
        site.Strew([Plants.Twigs, Plants.Flowers[0], Plants.Flowers[1], Plants.Clover], 0, 0, 22, 60);
    }

    private static void Stockade(Site site)
    {
        // Builds one half of the stockade and mirrors it. Both halves stop 3 metres from the
        // middle, which leaves a gap 6 metres wide at each end for the gates below.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            site.Fence(Fences.Palisade, (side * 3, -19), (side * 16, -19), (side * 23, -11), (side * 23, 13),
                (side * 16, 20), (side * 3, 20));
            site.Put(Fences.Spikes, side * 6, 23, South + side * 15);
            site.Put(Fences.Sandbags, side * 5.5f, -21.5f);
            site.Put(Goods.FireDrum, side * 3.4f, -16.5f);
        }

        var gate = Landmarks.Gate("HAVEN", Palette.Bark, 5.6f);
        site.Put(gate, 0, -19);
        site.Put(gate, 0, 20);
        site.Put(CampProps.Watchtower, 6, 17);
        site.Put(CampProps.Watchtower, -18.5f, -11.5f);
        site.Keep(Person, -3.2f, 16.5f, name: "Mike");
        site.Clearing(0, 0, 21);
        site.Clearing(17, -31, 11);
    }

    private static void LivingQuarter(Site site)
    {
        // The fire at (-7, 1) is the hub of this quarter. The patch, three paths, the campfire
        // anchor and the stake further down repeat its coordinates, so they must move together.
        site.Patch(Palette.Dirt, -7, 1, 5);
        site.Path(Palette.Dirt, (0, 1), (-7, 1), (-14, 9));
        site.Path(Palette.Dirt, (-7, 1), (-16, -2));
        site.Path(Palette.Dirt, (-7, 1), (-8, -10), (0, -12));
        site.Keep(AnchorKind.Campfire, -7, 1);
        site.Put(CampProps.LogSeat, -7, 3.8f);
        site.Put(CampProps.LogSeat, -9.8f, 0.4f, 80);
        // Faces the fire: it lies 1 metre west and 2.8 north of the seat, which is a heading of
        // about 340 degrees.
        site.Keep(Seat, -6, -1.8f, 340, radius: 0.5f);
        site.Keep(Person, -3.4f, 5, 200, "Riley");
        site.Put(CampProps.FestoonLights, -7, 6);
        site.Put(CampProps.Tents[0], -6, 10);
        site.Put(CampProps.Tents[2], -19.5f, 4, 125);
        site.Put(CampProps.Tents[1], -19.5f, -3, East);
        site.Put(CampProps.Tents[3], -7.5f, 16, 170);
        site.Build(Houses.Cabin, -14.5f, 13);
        site.Put(CampProps.WashingLine, -15, 3.2f, 200);
        site.Put(Goods.Firewood, -11, 7.5f, 165);
        site.Put(CampProps.Bedroll, -11.6f, -2.6f, 50);
        site.Patch(Palette.Dirt, -11.6f, -2.6f, 1.6f);
        site.Put(CampProps.RadioTable, -4.8f, -6);
        site.Keep(Person, -3.2f, -8.2f, 150, "Camila");
        site.Put(CampProps.NoticeBoard, -3.6f, 13.2f, 160);
        site.Put(CampProps.LanternPost, -13, -5, 120);
        site.Keep(WaterBarrel, -10.5f, -6);
        site.Field(Palette.Mud, -11, -14, 8, 4);
        site.Rows([Plants.Cabbage], -14.5f, -15.2f, (4, 0.9f), (3, 1.1f));
        // The cabbages end at x = -14.5 + 3 * 0.9 = -11.8, so this circle, which starts at -10.5,
        // stays free of them.
        site.Keep(Garden, -9, -14, radius: 1.5f);
        site.Put(Trees.Apple, -20, 10);
        site.Put(Trees.Apple, -4.6f, -15.5f);
        site.Put(Furniture.DiningSet, -12.6f, -9.5f, 160);
        site.Put(Goods.Piles[2], -20, -7.5f, East);
        site.Put(Goods.Barrel, -3.6f, 8);
        site.Put(Goods.Sack, -3.3f, 7.1f);

        // Nothing grows where people sit and lie.
        site.Plan.Footprints.Stake(site.Spot(-7, 1), 4.5f, Claim.Used | Claim.Barren);
        // Same spot as the bedroll and its patch above. Spot turns camp coordinates into the
        // island's, which Footprints works in.
        site.Plan.Footprints.Stake(site.Spot(-11.6f, -2.6f), 1, Claim.Used | Claim.Barren);
    }

    private static void Market(Site site)
    {
        site.Field(Palette.Dirt, 10, 4, 16, 6);
        string[] trades = ["Goods", "Weapons", "Clothing"];
        // The index pairs a trade with its stall, and the trade becomes the merchant's anchor
        // name. Stalls stand at x = 5.5, 11.7 and 17.9; a fourth at 24.1 would be beyond the fence
        // at 23.
        for (var i = 0; i < trades.Length; i++)
        {
            site.Put(CampProps.Stalls[i], 5.5f + i * 6.2f, 8.5f);
            site.Keep(Merchant, 7 + i * 6.2f, 6.2f, name: trades[i], radius: 0.6f);
        }

        // IslandWalkMesh puts a solid box at stash and safe anchors, so moving one also changes
        // where people can walk.
        site.Keep(Stash, 5, -0.5f, radius: 1.2f);
        site.Keep(Safe, 8, -0.5f, radius: 0.5f);
        site.Keep(AnchorKind.Workbench, 9.5f, -0.5f, radius: 1.4f);
        site.Put(Goods.Piles[0], 13.5f, -0.6f);
        site.Put(CampProps.LanternPost, 2.8f, 3, West);
        site.Put(CampProps.LanternPost, 16.5f, 0, North);
        site.Keep(Generator, 20.5f, 1.5f, West);
        site.Put(Goods.Containers[3], 14, 15.5f, 100);
        site.Put(Goods.Piles[1], 19.5f, 12);
        site.Put(Goods.Pallet, 9.6f, 13, 20);
        site.Keep(Spare, 4, 12.5f);
    }

    private static void Range(Site site)
    {
        site.Field(Palette.Sand.Mix(Palette.Dirt, 0.5f), 12.5f, -9, 13, 9);
        site.Fence(Fences.Sandbags, (7.5f, -3.6f), (19.5f, -3.6f));
        site.Put(FarmProps.Bales, 22.2f, -7, East);
        site.Fence(Fences.Rail, (10, -13), (16, -13));
        site.Keep(FiringLine, 13, -15, North);
        // Targets stand at x = 10, 13.2 and 16.4, 9 metres north of the firing line. The sandbags
        // behind them run from 7.5 to 19.5, so a fourth at 19.6 would miss their cover.
        for (var i = 0; i < 3; i++)
            site.Keep(Target, 10 + i * 3.2f, -6);
        site.Keep(Dummy, 5.5f, -8);
        site.Keep(Person, 6.5f, -13, name: "Jack");
        site.Put(Goods.Crate, 8.5f, -16.5f, 170);
        site.Put(CampProps.LanternPost, 18.5f, -13, 310);
    }
}
