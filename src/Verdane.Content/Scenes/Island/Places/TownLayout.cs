/*
 * Composes a town from four helpers that all draw on the same Site: the high street, the blocked
 * junction, the square and the homes. The street runs east to west near z = -3 and a side road
 * crosses it at x = 0; the helpers agree on these lines only through their numbers. Dress calls
 * them in a fixed order, then adds the town-wide anchors, enemies and scatter. Homes calls Home
 * once for each plot, with a Site moved to that plot.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A market town that was evacuated too late: shops on the high street, a square, and homes behind.</summary>
internal static class TownLayout
{
    public static void Dress(Site site)
    {
        HighStreet(site);
        Junction(site);
        Square(site);
        Homes(site);
        site.Put(Landmarks.WaterTower, 30, 38);
        site.Keep(Arrival, -42, 3, East);
        site.Keep(Nest, -30, 39, radius: 2.5f);

        // After the one in the square, which is the town's first.
        site.Keep(Spare, -39.4f, 11.5f, name: "Cold store");
        site.Area(Enemies, -20, -3, 12);
        site.Area(Enemies, 24, -3, 12);
        site.Area(Enemies, 0, 22, 12);
        site.Area(Enemies, 0, -30, 12);
        site.Area(Gathering, 42, 20, 8);
        // Spreading the litter in twice doubles its entries against the single stain, rubble and
        // leaves.
        site.Strew([.. StreetProps.Litter, .. StreetProps.Litter, StreetProps.BloodStain, StreetProps.Rubble, Plants.FallenLeaves],
            0, 0, 46, 300);
        // Comes last, after the street, square and homes have made their Clearing calls.
        site.Strew([.. Trees.Maples, .. Trees.Birches, .. Trees.Oaks], 0, 0, 56, 110);
    }

    private static void HighStreet(Site site)
    {
        // Four strips of pavement line the street. Each runs from 3.2 to 39.2 on its side of x =
        // 0, leaving 6.4 for the side road, and the carriageway lies between z = -6.5 and 0.55.
        site.Pave(Palette.Concrete, 1.5f, (-21.2f, 2.8f, 36, 4.5f), (21.2f, 2.8f, 36, 4.5f), (-21.2f, -8, 36, 3), (21.2f, -8, 36, 3));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Gives 4.5, 18.5 and 32.5, since the next step, 46.5, is past the limit. Mirrored by
            // side, that makes six lamps, each with a clearing over the road.
            for (var x = 4.5f; x < 40; x += 14)
            {
                site.Put(StreetProps.LampPost, side * x, 1.2f);
                site.Clearing(side * x, -2, 11);
            }
        }

        site.Put(StreetProps.BusShelter, -38, 4.6f);
        site.Put(StreetProps.Luggage, -36.5f, 2.6f);
        site.Put(Goods.Piles[2], -30, 4.2f);
        site.Put(StreetProps.RubbishBags, -15.5f, 4.3f);
        site.Build(Houses.Diner, -11, 9.5f);
        site.Build(Houses.Store, -26, 9.5f);
        site.Build(Houses.Clinic, 11, 9.5f);
        site.Build(Houses.PoliceStation, 26, 9.5f);
        site.Put(StreetProps.Skip, -18.5f, 9, East);
        site.Put(StreetProps.Dustbin, 18.2f, 5.5f);
        site.Put(StreetProps.Hydrant, -6.5f, 1.4f);
        site.Put(Furniture.Bench, -22, 4.2f);
        site.Put(Furniture.Bench, 7.5f, 4.2f);
        site.Put(Cars.Wrecks[5], 15, 2.2f, 96);
        site.Put(Cars.Wrecks[4], 36, 4, 150);
        // This pair flanks the police station, 3.5 units to each side of its centre at x = 26.
        site.Put(Fences.Sandbags, 22.5f, 3);
        site.Put(Fences.Sandbags, 29.5f, 3);
        site.Put(Cars.Wrecks[1], -15, -8.4f, 265);
        site.Put(Cars.Bus, -30, -10, 80);
        site.Put(StreetProps.TrafficCones, -23, -7.8f);
        site.Put(Goods.FireDrum, -34, 3);
        site.Put(StreetProps.Sign("MILLBROOK", Palette.Green, Palette.White), -46, 1);
        site.Keep(Person, 8.5f, 2.2f, name: "Madison", radius: 0.6f);
        site.Keep(Switchboard, 33.5f, 7, radius: 0.8f);
        // The keypad below and the Spare named Cold store in Dress are placed by hand to suit this
        // building, so they must move with it.
        site.Build(Houses.ColdStore, -38, 12);
        site.Keep(AnchorKind.Keypad, -36, 8.8f, radius: 0.5f);
    }

    /// <summary>A bus that was to take people to the refuge broke through its barrier instead. There is a way past on its right.</summary>
    private static void Junction(Site site)
    {
        // Centred where the two roads cross. FailedRefuge is handed over as the drawing method
        // itself, since it needs nothing but the model.
        site.Drape(0, -3, 0.08f, GroundMarkings.FailedRefuge);
        site.Put(Cars.OverturnedBus, -1.9f, 8.6f, 168);
        site.Put(Fences.RoadBlock, 3.4f, 14.5f, 125);
        site.Put(Fences.Sandbags, 4, 2.2f, 150);
        site.Put(Cars.Wrecks[3], -1.6f, 19, 200);
        site.Put(StreetProps.Luggage, 1.4f, 3.2f, 70);
        site.Put(StreetProps.Luggage, 0.8f, 11.5f, 200);
        site.Put(StreetProps.TrafficCones, 2.4f, 1.3f, 30);
        // The listed points follow the free side of the bus. Angles come from x, so 1.6 gives 144
        // degrees.
        foreach (var (x, z) in ((float, float)[])[(1.6f, 6), (2.2f, 9), (-0.4f, 1.2f)])
            site.Put(StreetProps.BloodStain, x, z, x * 90);
    }

    private static void Square(Site site)
    {
        // Covers x 5 to 27 and z -28.3 to -9.7, so its north edge nearly touches the street's
        // southern pavement.
        site.Pave(Palette.Sandstone, 16, -19, 22, 18.6f, 1.2f);
        site.Put(StreetProps.Fountain, 16, -17);
        site.Put(Furniture.Bench, 10.2f, -13.8f, 140);
        site.Put(Furniture.Bench, 21.8f, -13.8f, 220);
        site.Put(CampProps.Stalls[0], 24, -21, 215);
        site.Put(CampProps.NoticeBoard, 7.5f, -16, 150);
        site.Put(StreetProps.LampPost, 6, -22, East);
        site.Put(StreetProps.EvacuationDesk, 8.4f, -20.6f, 65);
        foreach (var (x, z) in ((float, float)[])[(12.9f, -11.2f), (19.1f, -11.2f), (21, -17)])
            site.Put(StreetProps.Planter, x, z, x * 30);
        site.Put(Trees.Maples[0], 29, -13);
        site.Put(Trees.Maples[1], 30, -27);
        // Closes the side road at the southern end of town, across the same 6 units that the
        // gravel paths leave open.
        site.Fence(Fences.RoadBlock, (-3, -36), (3, -36));
        site.Keep(AnchorKind.Campfire, 10, -25.5f);
        site.Keep(Person, 13, -24.5f, name: "Antonio");
        site.Keep(AirDrop, 19, -25, radius: 2.5f);
        site.Keep(Chest, 25, -16);
        // Must be kept before the cold store's Spare, because the order of spares matters. Dress
        // ensures this by calling Square first.
        site.Keep(Spare, 16, -12);
        site.Clearing(16, -19, 12);
    }

    private static void Homes(Site site)
    {
        // At returns a site whose origin is the given point, so Home can use the same offsets for
        // each plot. Every front gate faces south.
        Home(site.At(-12, 30), Houses.BlueHouse, Gardens.Playground, Fences.Picket, Palette.Blue.Mix(Palette.White, 0.55f));
        Home(site.At(-29, 28), Houses.Cottage, Gardens.Vegetables, Fences.Rail, Color.White);
        Home(site.At(12, 30), Houses.Townhouse, Gardens.Lunch, Fences.Railings, Color.White);
        Home(site.At(29, 26), Houses.GreenHouse, Gardens.Kennel, Fences.Picket, Palette.Green.Mix(Palette.Cream, 0.45f));
        Home(site.At(-12, -20), Houses.Cottage, Gardens.Graves, Fences.Picket, Color.White);
        Home(site.At(-29, -22), Houses.GreenHouse, Gardens.Lunch, Fences.DryStone, Color.White);
        Home(site.At(14, -38), Houses.BlueHouse, Gardens.Vegetables, Fences.Picket, Palette.WoodLight);
        // The burnt plot has no Home call: scorched ground, field and ruin are placed directly and
        // share one centre.
        site.Stain(Palette.Gunmetal.Mix(Palette.Mud, 0.5f), -13, -39, 9);
        site.Field(Palette.Gunmetal.Mix(Palette.Mud, 0.6f), -13, -39, 10, 8);
        site.Put(StreetProps.BurntHouse, -13, -39);
        // The paths stop 3 units short of x = 0 on either side, leaving the side road clear.
        site.Path(Palette.Gravel, (-36, 18), (-3, 20));
        site.Path(Palette.Gravel, (3, 20), (36, 17));
        site.Path(Palette.Gravel, (-36, -32), (-3, -30));
        site.Put(StreetProps.LampPost, 4, 24, West);
        site.Put(StreetProps.LampPost, -4, -32, East);
        site.Put(Cars.Wrecks[2], 0.8f, 33, 20);
        site.Put(CampProps.WashingLine, -12, 38);
    }

    /// <summary>
    /// Works in the plot's own frame, with the house at the origin and the garden in front at
    /// negative z. The caller chooses the house, garden, fence and paint; the rest is common to all
    /// plots.
    /// </summary>
    private static void Home(Site plot, Building house, Model garden, Model fence, Color paint)
    {
        plot.Build(house, 0, 0);
        plot.Pave(Palette.Concrete, 0, -6.5f, 1.6f, 3.6f, 0.8f);
        // The two fence runs leave a gate from x = -1.4 to 1.4, wide enough for the 1.6 path. They
        // end beside the house at z = 1, so the back stays open.
        plot.Fence(fence, paint, (-1.4f, -7.5f), (-7, -7.5f), (-7, 1));
        plot.Fence(fence, paint, (1.4f, -7.5f), (7, -7.5f), (7, 1));
        plot.Put(StreetProps.Mailbox, 2, -8);
        plot.Put(StreetProps.Dustbin, 5.9f, -1, East);
        // An even chance decides which side of the path the garden model takes; the flower bed
        // goes on the other.
        var side = plot.Random.Chance(0.5f) ? 1 : -1;
        plot.Put(garden, side * 4.1f, -5.7f);
        // Rows starts from its first column, so the extra -1 centres three plants 1 apart on the
        // bed. With side 1 they stand at -4.5, -3.5 and -2.5; with side -1 at 2.5, 3.5 and 4.5.
        plot.Rows([.. Plants.Flowers, Plants.Bushes[1]], side * -3.5f - 1, -4.9f, (3, 1), (1, 1));
        plot.Clearing(0, -4, 8);
    }
}
