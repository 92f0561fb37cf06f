/*
 * Dresses one place of the island through a Site, in metres east and north of its origin. Calls
 * write to the shared plan as they run: props and anchors claim their ground, and the strewing
 * then fills only what is left. Hand-placed pieces and anchors therefore have to come before the
 * Strew calls.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>A freighter driven high up the beach, and the cargo that looters have dragged out of it.</summary>
internal static class WreckLayout
{
    public static void Dress(Site site)
    {
        site.Put(Landmarks.Freighter, 15, 8, 252);
        site.Lay(Goods.Containers[0], -10, -9, 115);
        site.Lay(Goods.Containers[1], 15, -4, 20);
        site.Lay(Goods.Containers[2], -19, -17, 75);
        site.Lay(Goods.Containers[3], -4, 18, 100);
        site.Lay(ShoreProps.LifeRaft, 1, -14, 110);
        site.Lay(ShoreProps.Rowboats[1], -10, -24, 140);
        site.Put(Goods.Piles[0], 0.5f, -5, 150);
        site.Put(Goods.Piles[1], -15, -12.5f);
        site.Put(Goods.FireDrum, 6, -3);
        site.Put(IndustrialProps.Floodlight, -17, -3, 120);
        site.Lay(CampProps.Tents[1], -27, -9, 130);
        site.Float(ShoreProps.Buoy, 16, -17, 60);
        site.Put(StreetProps.Sign("KEEP OUT", Palette.White, Palette.Red), -16.5f, 8);
        site.Put(Fences.Spikes, -11.5f, 8.5f, 165);
        site.Keep(Arrival, -14, 3, East);
        site.Keep(AnchorKind.Campfire, -22.5f, -11);
        site.Keep(Person, -20, -8.5f, name: "Christie");
        site.Keep(Chest, 10, -2.5f);
        site.Keep(Chest, -6, -12);
        site.Keep(Nest, 8, 22, radius: 2.5f);
        site.Keep(AirDrop, -14, 16, radius: 3);
        site.Keep(Spare, -4, -6);
        // These coordinates only start a walk south-east in half-metre steps; the anchor lands on
        // the last dry ground.
        site.KeepFishingSpot(-4, -16, 135);
        site.Area(Enemies, 4, -8, 11);
        site.Area(Enemies, 0, 24, 10);
        site.Area(Gathering, -22, -21, 8);
        site.Strew([Goods.Crate, Goods.BlueDrum, Goods.RustyDrum, Goods.Pallet, Goods.Tyres], -3, -4, 24, 34);
        site.Strew([StreetProps.Planks, ShoreProps.Seaweed, Goods.Sack], 0, -3, 28, 80);
        // Follows the strewing because Strew refuses Open ground to models with marks, which an
        // earlier clearing would keep out of these 24 metres.
        site.Clearing(0, 0, 24);
    }
}
