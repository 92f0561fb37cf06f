/*
 * Sets up a radio mast and its equipment in a wire compound on a hilltop. The mast and its
 * concrete pad share one centre and must move together. The switchboard, generator, lever and
 * chest are kept inside the wire, while the campfire and gathering area lie outside it.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>The mast on the island's highest ground, still calling for help.</summary>
internal static class RadioHillLayout
{
    public static void Dress(Site site)
    {
        site.Patch(Palette.Gravel, 0, 1, 9);
        site.Pave(Palette.Concrete, 5, 5, 7, 7);
        site.Put(Landmarks.RadioMast, 5, 5);
        site.Build(Houses.Shed, -5, 5);
        site.Put(IndustrialProps.SatelliteDish, 8, -3, 200);
        site.Put(IndustrialProps.CableReel, -9, -1);
        site.Put(Goods.Piles[1], -7, -5.5f, 160);
        site.Put(IndustrialProps.Floodlight, 0, 9);
        site.Put(StreetProps.Sign("RELAY 7", Palette.Navy, Palette.White), -4.5f, -11);
        // The run starts at x = -3 and ends at x = 5 on the same side, leaving an opening 8 wide.
        // Arrival stands at its middle, x = 1.
        site.Fence(Fences.Wire, (-3, -9), (-11.5f, -9), (-11.5f, 11), (11.5f, 11), (11.5f, -9), (5, -9));
        site.Keep(Arrival, 1, -6, North);
        site.Keep(Switchboard, 0, 4, radius: 0.8f);
        site.Keep(Generator, 4, -0.8f);
        site.Keep(Lever, -1.5f, 1, radius: 0.6f);
        site.Keep(AnchorKind.Campfire, -9, -14);
        site.Keep(Chest, 9.6f, 0.5f, West, radius: 0.7f);
        site.Keep(Spare, -3, -3);
        site.Area(Enemies, 2, -3, 10);
        site.Area(Gathering, 15, -6, 7);
        site.Strew([.. StreetProps.Litter, Plants.DryTuft, Rocks.Stones[0]], 0, 0, 12, 36);
    }
}
