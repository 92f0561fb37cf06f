/*
 * Dress walks a coarse grid, shifts each point by a hash of its cell, and drops spots that lie too
 * near a place, are already taken or are not level. What remains gets one small scene, built by a
 * method that receives a Site centred on the spot and works in metres round its own zero. Near the
 * shore that is Flotsam; elsewhere the cell's row and column choose from Scenes. Each scene leaves
 * at least one anchor, such as a chest or an area for enemies, besides its props.
 */
namespace Verdane.Content.Scenes;

/// <summary>Small scenes between the places, so that any walk comes across something.</summary>
internal static class Waysides
{
    private const float Spacing = 28;
    private const float Room = 5.5f;

    /// <summary>
    /// Dress picks by position in this list, so adding, removing or moving an entry changes which
    /// scene stands at many of the inland spots.
    /// </summary>
    private static readonly Action<Site>[] Scenes =
        [LostCamp, Ruin, Loggers, Outcrop, Hayfield, LoneGrave, Outpost, Den, Plot, Burnt, Breakdown];

    public static void Dress(Site wilds)
    {
        for (var row = -10; row <= 10; row++)
        {
            for (var column = -10; column <= 10; column++)
            {
                // The shift is at most 0.55 of a cell, or 15.4 m, which leaves neighbouring spots
                // at least 0.45 * 28 = 12.6 m apart. That is more than twice Room, so two scenes
                // do not claim the same ground.
                var spot = new Vector2(column + Hash.Unit(column, row, 1) * 0.55f, row + Hash.Unit(column, row, 2) * 0.55f) * Spacing;
                var isApart = Places.All.All(place => Vector2.Distance(place.Spot, spot) > place.Radius + Room + 2);
                if (isApart && wilds.IsFree(spot.X, spot.Y, Room) && wilds.IsLevel(spot.X, spot.Y, Room))
                {
                    var site = wilds.At(spot.X, spot.Y);
                    // The 64 keeps the index from going negative: row -10 and column -10 give 24,
                    // and 24 % 11 is 2, Loggers. One column further is the next scene and one row
                    // further the third after it, so adjoining cells differ.
                    var isBeach = Landform.Inland(spot) < 28;
                    (isBeach ? Flotsam : Scenes[(column + row * 3 + 64) % Scenes.Length])(site);
                    site.Clearing(0, -1, Room);
                }
            }
        }
    }

    private static void LostCamp(Site site)
    {
        site.Keep(AnchorKind.Campfire, 0, -1);
        site.Lay(site.Random.Pick(CampProps.Tents), -1.5f, 3.4f, 165);
        site.Lay(CampProps.LogSeat, 2.4f, -0.6f, Facing.West);
        site.Put(CampProps.LanternPost, 2, 2.5f, 220);
        site.Area(AnchorKind.Enemies, 0, -4, 9);
        site.Strew([StreetProps.Luggage, StreetProps.BloodStain, Goods.Sack, .. StreetProps.Litter], 0, 0, 5, 8);
    }

    private static void Ruin(Site site)
    {
        // The paving reaches 3 m to each side and 2.5 m to front and back. The walls follow its
        // left and back edges and half of the right one, which leaves the front open towards the
        // enemies' area.
        site.Pave(Palette.Rock, 0, 0, 6, 5, 1);
        site.Fence(Fences.DryStone, (-3, -2.5f), (-3, 2.7f), (3.2f, 2.7f), (3.2f, 0));
        site.Keep(AnchorKind.Chest, -1, 1);
        site.Put(Goods.Barrel, 2.2f, 1.8f);
        site.Area(AnchorKind.Enemies, 0, -4, 9);
        site.Strew([StreetProps.Rubble, StreetProps.Planks, Plants.Fern], 0, 0, 5.5f, 14);
    }

    private static void Loggers(Site site)
    {
        site.Patch(Palette.Dirt.Mix(Palette.WoodLight, 0.4f), 0, 0, 2.5f);
        site.Lay(Goods.Firewood, -2, 2.5f, 170, 1.5f);
        site.Lay(Trees.FallenLog, 3, 1.5f, 20);
        site.Area(AnchorKind.Gathering, 0, -1, 8);
        site.Strew([Trees.Stump, Plants.Twigs, StreetProps.Planks], 0, 0, 6, 16);
    }

    private static void Outcrop(Site site)
    {
        site.Patch(Palette.Gravel, 0, 1.5f, 3.5f);
        site.Put(site.Random.Pick(Rocks.Crags), 0, 2.5f, site.Random.Range(0f, 360));
        site.Area(AnchorKind.Gathering, 0, -3.5f, 8);
        site.Strew([.. Rocks.Boulders, .. Rocks.Stones, Rocks.Pebbles], 0, 0, 6, 20);
    }

    private static void Hayfield(Site site)
    {
        site.Fence(Fences.Rail, (-5.5f, 0), (-4, 3.5f), (5, 4));
        site.Lay(FarmProps.RoundBale, -2, 1.8f, 60);
        site.Lay(site.Random.Pick([FarmProps.Cart, FarmProps.Trough, FarmProps.Scarecrow]), 2.5f, 1.2f, 160);
        site.Area(AnchorKind.Animals, 0, -3, 12);
    }

    private static void LoneGrave(Site site)
    {
        site.Put(site.Random.Pick(Trees.Maples), -2.5f, 3.5f, 0, 1.25f);
        site.Lay(GraveyardProps.Graves[4], 0.5f, 1);
        site.Lay(GraveyardProps.Graves[3], 2.4f, 1.4f, 190);
        site.Area(AnchorKind.Animals, 0, -3, 12);
        site.Strew([Plants.Flowers[3], Plants.FallenLeaves], 0, 0, 5, 26);
    }

    private static void Outpost(Site site)
    {
        site.Patch(Palette.Dirt, 0, 0, 3.5f);
        // The sandbags bend round the back and sides, with the chest inside the curve and the open
        // side towards -Z, where the enemies' area lies.
        site.Fence(Fences.Sandbags, (-3.8f, -1), (-2.8f, 2), (0, 3.2f), (3, 2.4f));
        site.Put(Goods.FireDrum, 2.6f, 0.4f);
        site.Lay(Fences.Spikes, 4, -3, 150);
        site.Keep(AnchorKind.Chest, -0.8f, 1);
        site.Area(AnchorKind.Enemies, 0, -3, 9);
        site.Strew([GraveyardProps.Bones, StreetProps.BloodStain, Goods.Crate], 0, 0, 5.5f, 7);
    }

    private static void Den(Site site)
    {
        // The nest takes a radius of 2.5 m, and both dead trees stand nearly 5 m from its middle,
        // so they frame it without reaching into it.
        site.Keep(AnchorKind.Nest, 0, 0, radius: 2.5f);
        site.Put(Trees.Dead[0], -3.8f, 3.2f);
        site.Put(Trees.Dead[1], 4.2f, 2.5f);
        site.Strew([GraveyardProps.Bones, StreetProps.BloodStain, Plants.Toadstools], 0, 0, 6, 14);
    }

    private static void Plot(Site site)
    {
        site.Field(Palette.Mud, 0, 0.5f, 8, 5);
        site.Drape(0, 0.5f, 0, m => GroundMarkings.Furrows(m, 7.5f, 4, 1.2f));
        // Picks a whole crop, not single plants, which is why the type is spelled out. Seven
        // plants 1 m apart run from -3 to 3, and four rows 1.2 m apart from -1.3 to 2.3, so their
        // middle is 0.5, that of the field and the furrows.
        site.Rows(site.Random.Pick<Model[]>([[Plants.Maize], [Plants.Cabbage], [HalloweenProps.Pumpkin, Plants.Fern]]),
            -3, -1.3f, (7, 1), (4, 1.2f));
        site.Fence(Fences.Picket, (-5, -2), (-5, 4), (5, 4));
        site.Area(AnchorKind.Gathering, 0, -4, 7);
    }

    private static void Burnt(Site site)
    {
        site.Stain(Palette.Gunmetal.Mix(Palette.Mud, 0.5f), 0, 0, 9);
        site.Field(Palette.Gunmetal.Mix(Palette.Mud, 0.6f), 0, 0, 10, 8);
        site.Lay(StreetProps.BurntHouse, 0, 0);
        site.Put(StreetProps.Mailbox, 2, -5);
        site.Area(AnchorKind.Enemies, 0, -5, 9);
    }

    private static void Breakdown(Site site)
    {
        site.Patch(Palette.Dirt, 0, 0, 2.5f);
        site.Lay(site.Random.Pick([.. Cars.Wrecks, Cars.Tractor]), -1, 1.5f, site.Random.Range(100f, 140));
        site.Keep(AnchorKind.Chest, 3, -2);
        site.Strew([Goods.Tyres, StreetProps.Luggage, GraveyardProps.Bones, .. StreetProps.Litter], 0, 0, 5.5f, 9);
    }

    private static void Flotsam(Site site)
    {
        site.Lay(site.Random.Pick([.. ShoreProps.Rowboats, ShoreProps.Buoy, Goods.Containers[0]]), -2, 2, site.Random.Range(40f, 130));
        site.Keep(AnchorKind.Chest, 2, -2.5f);
        // Planks are listed twice to weigh the mix towards them.
        site.Strew([StreetProps.Planks, StreetProps.Planks, Goods.Barrel, Goods.Crate, ShoreProps.Seaweed], 0, 0, 6, 14);
    }
}
