/*
 * Assembles a fenced power plant on the Site, working from the ground and outer wire inwards to
 * the hall, towers and tanks. Dress hands the same Site to SwitchYard and Stores partway through,
 * then adds the anchors, areas and scatter once the solid props are down. The helpers return
 * nothing and use the same site offsets as Dress, so their contents can collide with what it
 * places.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>The fenced generating plant: turbine hall, cooling towers, a switch yard and something leaking.</summary>
internal static class PowerStationLayout
{
    public static void Dress(Site site)
    {
        site.Field(Palette.Gravel.Tone(0.85f), 0, 2, 58, 52);
        // The two runs leave a gateway at x -4.5 to 4.5 in the south, in line with Arrival, and a
        // second gap at z 0 to 6 in the east.
        site.Fence(Fences.Wire, (-4.5f, -25), (-30, -25), (-30, 27), (30, 27), (30, 6));
        site.Fence(Fences.Wire, (4.5f, -25), (30, -25), (30, 0));
        site.Pave(Palette.Concrete, 0, -2, 26, 12, 2);
        site.Stain(Palette.Toxic.Mix(Palette.Mud, 0.65f), -18, -14, 10);
        site.Build(Houses.TurbineHall, 0, 10);
        site.Put(Landmarks.CoolingTower, -20.5f, 17);
        site.Put(Landmarks.CoolingTower, 20.5f, 17);
        site.Put(IndustrialProps.Tank, -22, 2);
        site.Put(IndustrialProps.Tank, -22, -6.5f);
        site.Put(IndustrialProps.Pipeline, -15.5f, 5);
        site.Put(IndustrialProps.Pipeline, -16.5f, -3, East);
        SwitchYard(site);
        Stores(site);
        site.Put(IndustrialProps.Pylon, 22, -4);
        site.Put(IndustrialProps.Pylon, 36, -14);
        site.Put(Goods.Containers[1], -12, -20, 85);
        site.Put(Cars.Wrecks[3], -7, -13, 30);
        site.Put(IndustrialProps.Floodlight, -11, 2, 150);
        site.Put(IndustrialProps.Floodlight, 7, -10, 230);
        site.Put(StreetProps.LampPost, -4.2f, -22, East);
        site.Put(StreetProps.Sign("DANGER", Palette.Yellow, Palette.Black), 7.5f, -27);
        site.Put(Fences.RoadBlock, -6.5f, -28, 165);
        site.Keep(Arrival, 0, -31, North);
        site.Keep(AnchorKind.Campfire, -12, -31);
        // The three switchboards are of one kind, so the name marks which part of the plant each
        // belongs to. The Hall one stands with the generator, lever and keypad along the front of
        // the turbine hall; move them with it.
        site.Keep(Switchboard, 5, 2.4f, name: "Hall", radius: 0.7f);
        site.Keep(Switchboard, 15, -9, name: "Yard", radius: 0.8f);
        site.Keep(Switchboard, -26.5f, -13, name: "Tanks", radius: 0.8f);
        site.Keep(Generator, -6, 2.2f, radius: 0.8f);
        site.Keep(Lever, 7.5f, 2.4f, radius: 0.6f);
        site.Keep(AnchorKind.Keypad, -3.2f, 2.6f, radius: 0.5f);
        site.Keep(BossArena, 0, -4, radius: 5);
        site.Keep(Nest, -22, -18, radius: 2.5f);
        site.Keep(Chest, 27, -22);
        site.Keep(AirDrop, 0, 22, radius: 2.5f);
        site.Keep(Spare, 10, -2);
        site.Area(Enemies, 0, -14, 13);
        site.Area(Enemies, 17, -5, 10);
        site.Area(Gathering, -36, -8, 7);
        // ToxicDrum is listed twice, filling two of the three entries. The scatter is centred
        // close to the toxic stain laid earlier.
        site.Strew([Goods.ToxicDrum, Goods.ToxicDrum, Goods.RustyDrum], -19, -15, 9, 16);
        site.Strew([Goods.BlueDrum, Goods.Pallet, Goods.ToxicDrum, Goods.Crate], 0, 0, 29, 34);
        site.Strew([.. StreetProps.Litter, StreetProps.OilStain, StreetProps.Rubble, Plants.DryTuft], 0, 0, 30, 220);
    }

    private static void SwitchYard(Site site)
    {
        site.Drape(18, -16, 0.03f, m => GroundMarkings.GravelBed(m, 19.5f, 11));
        // Gives x = 12, 18 and 24. Each pass sets a transformer on either side of a busbar, 3
        // units north and south of it, and the middle column shares its centre with the gravel
        // bed.
        for (var x = 12; x <= 24; x += 6)
        {
            site.Put(IndustrialProps.Transformer, x, -19);
            site.Put(IndustrialProps.Transformer, x, -13);
            site.Put(PowerProps.Busbar, x, -16);
        }
    }

    /// <summary>The forecourt, and what was unloaded there for repairs.</summary>
    private static void Stores(Site site)
    {
        // Positions inside the callback are relative to the drape's centre, which is also the
        // centre of the 26 by 12 concrete. Marks must stay within 13 units in x and 6 in z to lie
        // on it; the bays at -3.4 end up at site z = -5.4.
        site.Drape(0, -2, 0.045f, m =>
        {
            m.Group(() => GroundMarkings.Hatching(m, 5)).At(0, 0, 4);
            m.Group(() => GroundMarkings.Bays(m, 3)).At(-12, 0, -3.4f);
            GroundMarkings.Crack(m, new(-12.5f, 0, 1), new(-4, 0, 5));
            GroundMarkings.Crack(m, new(2, 0, -5.5f), new(12.5f, 0, 0.5f));
        });
        site.Put(IndustrialProps.CableReel, 15, 3.4f);
        site.Put(IndustrialProps.CableReel, 16.9f, 4.1f);
        // Rests on the first reel: nearly the same position, raised by 0.88.
        site.Put(IndustrialProps.CableReel, 15.2f, 3.5f, lift: 0.88f);
        site.Put(PowerProps.SpiltReel, 17.8f, 0.6f, 60);
        site.Put(PowerProps.Insulators, 26.5f, 8.5f, 20);
        site.Put(PowerProps.Insulators, 7.5f, -14.5f, 80);
        site.Put(PowerProps.Pipes, 8.5f, 23, 5);
        site.Put(PowerProps.Pipes, -26.8f, 8.2f, East);
        site.Put(PowerProps.Pipes, 9, -22.6f, 178);
        site.Put(IndustrialProps.Pipeline, -8.5f, 22.5f);
        site.Put(Goods.Piles[1], 12.5f, 10);
        // The cast gives the collection expression the type that foreach needs. The angle is
        // derived from x, so puddles differ without a random draw: 6.5 gives 195 degrees and -4
        // gives -120.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-13, -3.5f), (24, 3), (-24, -11.5f), (6.5f, -18), (-4, 20), (14, 7)])
            site.Lay(StreetProps.Puddle, x, z, x * 30);
    }
}
