/*
 * Lays out a walled prison with a gate in the south, a breach in the east and a cell block in the
 * north. Dress sets the ground, walls, buildings and paving, calls Yard for the painted court and
 * its props, then adds the surroundings, anchors and scatter. Yard relies on the paving being
 * centred on (0, -2), and the boss arena uses that centre too.
 */
using static Verdane.Content.Scenes.AnchorKind;
using static Verdane.Content.Scenes.Facing;

namespace Verdane.Content.Scenes;

/// <summary>The gaol where the outbreak began. Its wall was breached from the inside, and then wired up from the outside.</summary>
internal static class PrisonLayout
{
    public static void Dress(Site site)
    {
        site.Field(Palette.Gravel.Mix(Palette.Mud, 0.4f), 0, 1, 46, 44);
        site.Fence(Fences.PrisonWall, (-4, -21), (-24, -21), (-24, 24), (24, 24), (24, 3));
        site.Fence(Fences.PrisonWall, (4, -21), (24, -21), (24, -4));
        // The two wall runs above stop at z = -4 and 3, leaving the breach. This wire closes it
        // from one unit outside and overlaps both ends by a unit.
        site.Fence(Fences.Wire, (25, -5), (25, 4));
        site.Put(Landmarks.Gate("BLACKROCK", Palette.RockDark, 7.4f), 0, -21);
        // These are the corner points of the wall runs, so a change to the outline must be
        // repeated here.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-24, -21), (24, -21), (-24, 24), (24, 24)])
            site.Put(Landmarks.GuardTower, x, z);
        site.Build(Houses.CellBlock, 0, 16);
        site.Build(Houses.Shed, -17.5f, 17);
        // Two slabs that meet exactly: the yard covers z -13 to 9, and the narrower approach runs
        // from -20.2 to -13, almost to the gate.
        site.Pave(Palette.Concrete.Tone(0.85f), 2, (0, -2, 24, 22), (0, -16.6f, 10, 7.2f));
        Yard(site);
        site.Put(Aircraft.DownedHelicopter, -17, -31, 115);
        site.Stain(Palette.Gunmetal, -17, -31, 7);
        // Together with the second run below, this fences off a western strip. The wire is missing
        // between z = -8 and 1, where the two fallen pieces lie.
        site.Fence(Fences.Wire, (-14, -14), (-14, -8));
        site.Put(Fences.FallenWire, -14.2f, -6.4f, East + 4);
        site.Put(Fences.FallenWire, -13.6f, -3.2f, West + 9);
        site.Fence(Fences.Wire, (-14, 1), (-14, 9), (-23, 9));
        site.Put(Cars.Bus, 17, -13, 25);
        site.Put(Cars.Wrecks[4], -8, -26, 60);
        site.Put(Fences.Sandbags, 6.5f, -25);
        site.Put(Fences.Spikes, 10.5f, -26.5f, 160);
        site.Put(Furniture.Bench, -7, 8.5f);
        site.Put(Furniture.Bench, 7, 8.5f);
        site.Rows([Furniture.DiningSet], -19, -12, (1, 1), (4, 5), 30);
        site.Put(IndustrialProps.Floodlight, -11, 7, 140);
        site.Put(IndustrialProps.Floodlight, 11.5f, 7, 220);
        site.Put(Goods.FireDrum, -9, -11);
        site.Put(Goods.FireDrum, 10, -8);
        site.Put(Goods.Piles[1], 17, 18);
        site.Keep(Arrival, 0, -29, North);
        site.Keep(AnchorKind.Campfire, 15, -31);
        // A radius of 9 around the court's centre keeps the arena just inside the hoops at x =
        // -9.9 and 9.9.
        site.Keep(BossArena, 0, -2, radius: 9);
        site.Keep(AnchorKind.Keypad, 2.4f, 9.6f, radius: 0.5f);
        site.Keep(Lever, -5.4f, -23, radius: 0.6f);
        site.Keep(Switchboard, 13, 14, radius: 0.8f);
        site.Keep(Nest, 18, 9, radius: 2.5f);
        site.Keep(Chest, -21, -17);
        site.Keep(Spare, 6, -16);
        // The names set these two apart from the plain Spare before them. Infirmary lies 2 units
        // from the cell block's centre.
        site.Keep(Spare, 0, -20.4f, name: "Gateway");
        site.Keep(Spare, 0, 14, name: "Infirmary");
        site.Area(Enemies, 0, -14, 10);
        site.Area(Enemies, 17, 0, 9);
        site.Area(Gathering, -30, -8, 6);
        // Centred on the breach: -0.5 is halfway between the broken wall ends at -4 and 3.
        site.Strew([StreetProps.Rubble, .. Rocks.Stones], 25, -0.5f, 5, 24);
        site.Strew([StreetProps.BloodStain, GraveyardProps.Bones, StreetProps.Rubble, .. StreetProps.Litter, Plants.DryTuft],
            0, 0, 25, 190);
    }

    /// <summary>Where the inmates were counted, played ball, and in the end held out for a night.</summary>
    private static void Yard(Site site)
    {
        // Coordinates in the callback are relative to the yard's centre. The roll-call marks at
        // -13.4 therefore fall at site z = -15.4, beyond the main slab and on the approach to the
        // gate.
        site.Drape(0, -2, 0.045f, m =>
        {
            GroundMarkings.Court(m);
            m.Group(() => GroundMarkings.RollCall(m)).At(0, 0, -13.4f);
            GroundMarkings.Crack(m, new(-11.5f, 0, 3), new(-2, 0, 10));
            GroundMarkings.Crack(m, new(-10, 0, -9), new(-3.5f, 0, -3));
            GroundMarkings.Crack(m, new(2, 0, -10.5f), new(11.5f, 0, -4.5f));
            GroundMarkings.Crack(m, new(3.5f, 0, 9), new(10, 0, 2));
        });
        site.Put(PrisonProps.Hoop, -9.9f, -2, East);
        site.Put(PrisonProps.Hoop, 9.9f, -2, West);
        site.Put(PrisonProps.Gym, 16.5f, -5, 265);
        site.Put(PrisonProps.Barricade, -9, -16.5f, 200);
        site.Put(PrisonProps.Barricade, 10.5f, -16.5f, 165);
        site.Put(Furniture.Bench, -11.2f, 4.5f, East);
        site.Put(Furniture.Bench, 11.2f, 2.5f, West);
        // The angle comes from x, so the garments lie at differing angles that are the same on
        // each run; -2.5 gives -100 degrees.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-17, -5), (-5, -9), (7, 6), (14.5f, 3), (-2.5f, -15), (19, 15), (-11, 13)])
            site.Put(PrisonProps.Overalls, x, z, x * 40);
    }
}
