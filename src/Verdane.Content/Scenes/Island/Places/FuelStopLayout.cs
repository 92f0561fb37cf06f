/*
 * Sets out a filling station through a fixed list of placement calls on the Site it is given,
 * keeping no state of its own. Ground comes first, then the garage and props, then the anchors and
 * the enemy area, with loose litter last. Positions are offsets in the site's own frame with z
 * growing northward, so the paved forecourt lies south of the garage.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A filling station on the ring road, where the queue for the last fuel never moved again.</summary>
internal static class FuelStopLayout
{
    public static void Dress(Site site)
    {
        site.Pave(Palette.Concrete.Tone(0.9f), 0, -4.5f, 26, 14, 1.8f);
        site.Drape(4.4f, -0.6f, 0.045f, m => GroundMarkings.Bays(m, 3));
        site.Build(Houses.Garage, -3, 7);
        site.Put(StreetProps.FuelPump, -4, -5);
        site.Put(StreetProps.FuelPump, 2, -5);
        site.Put(Cars.Wrecks[0], -1.5f, -7.6f, 95);
        site.Put(Cars.Wrecks[3], 8, -3.5f, 240);
        site.Put(StreetProps.Sign("NO FUEL", Palette.White, Palette.Red), 8.5f, -10.5f);
        site.Put(StreetProps.LampPost, -12, -2, East);
        site.Put(StreetProps.LampPost, 12, -8, West);
        site.Put(Goods.Tyres, -10.5f, 3);
        site.Put(StreetProps.Skip, 6, 4);
        site.Put(Goods.Piles[1], 7, 9);
        site.Put(StreetProps.TrafficCones, 4.5f, -9.5f);
        site.Put(Goods.RustyDrum, -9.6f, 1.5f);
        site.Put(StreetProps.Dustbin, 1.6f, 1.8f);
        site.Put(Fences.Sandbags, -8, -1.8f, 170);
        site.Put(StreetProps.BusShelter, -18, -9.5f);
        // An open run, not a loop: it covers the west, north and east sides and stops at z = 4,
        // leaving the forecourt unfenced.
        site.Fence(Fences.Wire, (-13, 4), (-13, 13), (12, 13), (12, 4));
        site.Keep(Arrival, -7, -8);
        site.Keep(Person, -6.5f, 0.5f, name: "Max");
        site.Keep(Generator, 4.5f, 7, East, radius: 0.8f);
        site.Keep(Chest, 10, 2);
        site.Keep(Spare, 1, -1);
        site.Area(Enemies, 18, 4, 8);
        site.Strew([.. StreetProps.Litter, StreetProps.OilStain, Plants.FallenLeaves, Plants.Tufts[1]], 0, -1, 13, 44);
    }
}
