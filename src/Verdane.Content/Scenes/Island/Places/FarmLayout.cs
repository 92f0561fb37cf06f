/*
 * Lays out the farm in metres from its centre, with +X east and +Z north. Dress, which Places.Farm
 * carries as its delegate, sets out the yard and its anchors, and Fields adds the crops, orchard
 * and enemy areas around it. The fences stay inside the 44 metres that Landform levels; their
 * farthest corner is 40.7 metres out.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A farmyard among its fields, with the harvest still standing.</summary>
internal static class FarmLayout
{
    public static void Dress(Site site)
    {
        site.Patch(Palette.Dirt, 0, -3, 7);
        site.Build(Houses.Barn, -8, 9);
        site.Build(Houses.Farmhouse, 10, 7);
        site.Put(FarmProps.Silo, -17.5f, 11);
        site.Put(FarmProps.WindPump, 1, 13);
        site.Put(FarmProps.Well, 4, 0.5f);
        site.Put(Cars.Tractor, -6, -4, 125);
        site.Put(FarmProps.Bales, -12.5f, 0.8f);
        site.Put(Goods.Piles[2], -1, 6);
        site.Put(CampProps.WashingLine, 19, 4, 170);
        site.Put(Cars.Wrecks[3], 15, -0.5f, 70);
        site.Put(CampProps.LanternPost, -2.5f, 1.5f);
        site.Put(StreetProps.Sign("HARROW FARM", Palette.Wood, Palette.Cream), 28, 0.5f);
        site.Keep(Arrival, 22, -4.5f, West);
        site.Keep(Person, 7.5f, -1, name: "Bill");
        // The fire and the water barrel below also become solid boxes in the walk mesh, through
        // their anchor kinds.
        site.Keep(AnchorKind.Campfire, 0, -8);
        site.Keep(WaterBarrel, 2.1f, 0.8f, radius: 0.8f);
        site.Keep(Generator, -15.5f, 4.5f);
        site.Keep(Spare, 1, -2.5f);
        site.Keep(Nest, -8, 26, radius: 2.5f);
        site.Keep(AirDrop, -26, 16, radius: 3);
        site.Clearing(0, 0, 20);
        Fields(site);
        site.Strew([FarmProps.RoundBale], -24, 22, 12, 9);
        site.Strew([Plants.DryTuft, StreetProps.Planks, Goods.Sack], 0, 0, 16, 30);
    }

    private static void Fields(Site site)
    {
        site.Field(Palette.Straw.Mix(Palette.Dirt, 0.55f), -12, -23, 22, 16);
        site.Put(FarmProps.Scarecrow, -12, -21);
        site.Area(Enemies, -8, -24, 11);
        // A corner, then count and spacing along X and Z: 23 plants 0.9 apart run from -22 to
        // -2.2, just inside the field's -23 to -1.
        site.Rows([Plants.Wheat], -22, -30, (23, 0.9f), (17, 0.9f), 15);
        site.Fence(Fences.Rail, (-15, -13.5f), (-24.5f, -13.5f), (-24.5f, -32.5f), (0.5f, -32.5f), (0.5f, -18));

        site.Field(Palette.Mud, 14, -20, 18, 14);
        // Seven furrows 1.6 apart around z = -20.6 run from -25.4 to -15.8. The four pumpkin rows
        // and three cabbage rows below stand on those same lines, so change them together.
        site.Drape(14, -20.6f, 0, m => GroundMarkings.Furrows(m, 16.5f, 7, 1.6f));
        site.Keep(Garden, 7, -15.5f, radius: 1.5f);
        site.Rows([Plants.Cabbage], 6.5f, -19, (16, 1), (3, 1.6f));
        site.Rows([HalloweenProps.Pumpkin, Plants.Fern], 6.5f, -25.4f, (12, 1.35f), (4, 1.6f));
        site.Area(Gathering, 14, -20, 8);
        site.Fence(Fences.DryStone, (12, -11), (25, -11), (25, -29), (12, -29));

        site.Field(Palette.Mud.Mix(Palette.Dirt, 0.5f), -30, -2, 14, 15);
        site.Rows([Plants.Maize], -36, -8.5f, (13, 1), (10, 1.45f));
        // Covers the eastern maize and the open ground beside it, and ends about 11 metres short
        // of the campfire.
        site.Area(Enemies, -21, -4, 10);
        site.Put(FarmProps.Trough, -18, -8, 20);

        site.Rows([FarmProps.Beehive], 18, 14, (3, 2), (1, 1), 15);
        site.Rows([Trees.Apple], 8, 19, (4, 6), (3, 6));
        site.Area(Animals, 17, 22, 12);
    }
}
