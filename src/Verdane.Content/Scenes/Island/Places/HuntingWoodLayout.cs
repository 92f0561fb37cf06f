/*
 * Arranges a cabin yard in the middle of a wood and ties it to the animal areas around it. Props
 * and paths go in first, then the anchors, the areas, and finally the clearings. Nothing links a
 * glade's path, props, area and clearing except their coordinates, so moving one means moving the
 * others by hand.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A trapper's cabin and the glades where game comes to graze.</summary>
internal static class HuntingWoodLayout
{
    public static void Dress(Site site)
    {
        site.Patch(Palette.Dirt.Mix(Palette.Mud, 0.4f), 0, -2, 4.5f);
        site.Build(Houses.Cabin, -2, 5);
        site.Put(Goods.Firewood, 3.2f, 4.5f, 170, 1.2f);
        site.Put(ShoreProps.FishRack, -7.5f, 0.5f, 150);
        site.Put(CampProps.LogSeat, 4.5f, 1, 200);
        site.Put(Trees.Stump, 7, 3);
        site.Put(Targets.Bullseye, 10, 0, 215);
        site.Put(CampProps.LanternPost, -4.5f, -4, East);
        site.Put(StreetProps.Sign("BEARS!", Palette.WoodLight, Palette.Blood), 6.5f, -12);
        site.Put(CampProps.Watchtower, 19, 20);
        site.Put(FarmProps.Trough, 14, 13, 30);
        site.Put(Rocks.Crags[1], -22, 24);
        site.Put(Rocks.Crags[2], -16.5f, 25.5f, 70);
        site.Strew([GraveyardProps.Bones], -19, 19, 4, 6);
        // Both paths start inside the dirt patch, whose radius is 4.5, so they join the yard
        // without a gap. They end within the Glade and the Den.
        site.Path(Palette.Mud.Mix(Palette.Dirt, 0.5f), (2, -2), (9, 7), (18, 13));
        site.Path(Palette.Mud.Mix(Palette.Dirt, 0.5f), (-3, -2), (-12, 4), (-18, 17));
        site.Keep(Arrival, 0, -7, North);
        site.Keep(AnchorKind.Campfire, 3.5f, -1.5f);
        site.Keep(Merchant, -4.6f, 0, name: "Hunter", radius: 0.6f);
        site.Keep(Chest, -19.5f, 20.5f);
        site.Keep(Spare, -4, -8);
        // Three areas share the Animals kind, and only the name tells them apart.
        site.Area(Animals, 20, 11, 12, "Glade");
        site.Area(Animals, -18, 16, 9, "Den");
        site.Area(Animals, -22, -14, 12, "Thicket");
        site.Area(Gathering, 12, -20, 10);
        site.Area(Gathering, 0, 24, 10);
        site.Clearing(0, -2, 10);
        site.Clearing(19, 12, 9);
        site.Clearing(-22, -14, 7);
    }
}
