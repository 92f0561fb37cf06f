/*
 * Builds the finished buildings once, as the class is initialised, from plain descriptions. Three
 * base designs hold what homes, shops and huts share. All but the barn and the chapel copy one of
 * them using a with expression, which leaves the base as it was, and Build turns the copy into a
 * shell and a roof. What a copy doesn't set comes from its base, furniture included, and furniture
 * is placed in metres for one size of room.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Every building that can be entered.</summary>
public static class Houses
{
    /// <summary>
    /// Static fields are set in the order they are written, so the three bases must stay above the
    /// buildings: a with expression on one that is still null would throw. The size here is the one
    /// that the homes' furniture is laid out for.
    /// </summary>
    private static readonly BuildingDesign Home = new("Cottage", 9, 7) { HasChimney = true, HasCurtains = true, Furnish = Interiors.Home };

    /// <summary>
    /// With masonry but no sign, this is not yet public by IsPublic; each copy below adds the sign
    /// that makes it so. None of them sets Rise, so they all keep the flat roof.
    /// </summary>
    private static readonly BuildingDesign Shop = new("Store", 11, 8)
    {
        Height = 3.3f,
        Rise = 0,
        Cladding = Cladding.Masonry,
        WallColor = Brick,
        TrimColor = Plaster,
        RoofColor = Slate.Mix(Gravel, 0.3f),
        FloorColor = Concrete,
        Furnish = Interiors.Shop,
    };

    private static readonly BuildingDesign Hut = new("Hut", 6, 5) { Height = 2.8f, Rise = 1.5f, Furnish = Interiors.Hut };

    public static readonly Building Cottage = (Home with { WallColor = Cream }).Build();

    public static readonly Building BlueHouse = (Home with
    {
        Name = "Blue house",
        WallColor = Blue.Mix(White, 0.45f),
        RoofColor = Slate,
        Door = new(Doors.Panelled, Red.Tone(0.85f)),
        IsGableFronted = true,
        Rise = 2.6f,
        Furnish = Interiors.Parlour,
    }).Build();

    /// <summary>
    /// Kitchen needs a second argument, the scene in the middle, so a lambda fits it to Furnish.
    /// The farmhouse has the same room with another scene.
    /// </summary>
    public static readonly Building GreenHouse = (Home with
    {
        Name = "Green house",
        WallColor = Green.Mix(Cream, 0.55f),
        RoofColor = Leather.Tone(1.15f),
        Door = new(Doors.Panelled, Straw),
        Furnish = m => Interiors.Kitchen(m, Aftermaths.Surgery),
    }).Build();

    /// <summary>
    /// Masonry without a sign, so IsPublic stays false and it counts as a home.
    /// </summary>
    public static readonly Building Townhouse = (Home with
    {
        Name = "Townhouse",
        Cladding = Cladding.Masonry,
        WallColor = Brick.Tone(1.1f),
        RoofColor = Slate,
        Door = new(Doors.Panelled, Navy.Mix(Denim, 0.4f)),
        HasUpperStorey = true,
        Furnish = Interiors.Study,
    }).Build();

    public static readonly Building Farmhouse = (Home with
    {
        Name = "Farmhouse",
        WallColor = White,
        TrimColor = Wood,
        RoofColor = Pine.Tone(1.2f),
        Door = new(Doors.Panelled, Pine.Tone(1.3f)),
        HasUpperStorey = true,
        Furnish = m => Interiors.Kitchen(m, Aftermaths.BoardingUp),
    }).Build();

    public static readonly Building Store = (Shop with
    {
        Door = new(Doors.Glazed, Green.Tone(0.8f)),
        Sign = "MARKET",
        Crown = m => Awning(m, Green),
    }).Build();

    public static readonly Building Clinic = (Shop with
    {
        Name = "Clinic",
        Sign = "CLINIC",
        WallColor = White,
        TrimColor = Teal,
        Door = new(Doors.Glazed, Snow),
        Furnish = Interiors.Ward,
    }).Build();

    public static readonly Building PoliceStation = (Shop with
    {
        Name = "Police station",
        Sign = "POLICE",
        WallColor = Sandstone,
        TrimColor = Denim,
        Door = new(Doors.Plated, Denim),
        HasUpperStorey = true,
        Furnish = Interiors.Office,
    }).Build();

    public static readonly Building Diner = (Shop with
    {
        Name = "Diner",
        Sign = "DINER",
        WallColor = Cream,
        TrimColor = Red,
        Door = new(Doors.Glazed, Red),
        HasCurtains = true,
        Furnish = Interiors.Diner,
        Crown = m => Awning(m, Red),
    }).Build();

    public static readonly Building Garage = (Shop with
    {
        Name = "Garage",
        Sign = "FUEL",
        WallColor = Plaster,
        TrimColor = Orange.Mix(Rust, 0.4f),
        Door = new(Doors.Plated, Orange.Mix(Rust, 0.4f)),
        Furnish = Interiors.Workshop,
    }).Build();

    public static readonly Building Cabin = (Hut with
    {
        Name = "Cabin",
        Cladding = Cladding.Logs,
        WallColor = Wood,
        TrimColor = WoodDark,
        RoofColor = Moss.Mix(Bark, 0.4f),
        Door = new(Doors.Planked, Wood.Tone(1.1f)),
        HasChimney = true,
    }).Build();

    /// <summary>
    /// The sign doesn't make it public, since its cladding is left at Boards, the enum's zero.
    /// </summary>
    public static readonly Building Boathouse = (Hut with
    {
        Name = "Boathouse",
        WallColor = Red.Tone(0.85f),
        RoofColor = Slate,
        Door = new(Doors.Planked, Cream),
        IsGableFronted = true,
        Sign = "BAIT",
    }).Build();

    public static readonly Building Shed = (Hut with
    {
        Name = "Shed",
        Cladding = Cladding.Sheeting,
        WallColor = Teal.Mix(Steel, 0.5f),
        TrimColor = Iron,
        RoofColor = Steel,
        Door = new(Doors.Planked, Driftwood),
        Rise = 0.8f,
    }).Build();

    public static readonly Building ColdStore = (Hut with
    {
        Name = "Cold store",
        Cladding = Cladding.Sheeting,
        WallColor = Snow,
        TrimColor = Teal,
        RoofColor = Steel,
        FloorColor = Glass.Mix(Snow, 0.6f),
        Door = new(Doors.Plated, Snow),
        Rise = 0,
        Sign = "COLD STORE",
        Furnish = Interiors.ColdRoom,
    }).Build();

    public static readonly Building Barn = new BuildingDesign("Barn", 10, 12)
    {
        Height = 4,
        Rise = 3.2f,
        IsGableFronted = true,
        Gateway = 4,
        Cladding = Cladding.Sheeting,
        WallColor = Red.Tone(0.85f),
        RoofColor = Slate.Tone(1.3f),
        FloorColor = Straw.Tone(0.7f),
        Furnish = Interiors.Barn,
    }.Build();

    public static readonly Building Chapel = new BuildingDesign("Chapel", 8, 12)
    {
        Height = 3.8f,
        Rise = 3.4f,
        IsGableFronted = true,
        Cladding = Cladding.Masonry,
        WallColor = Concrete,
        TrimColor = Rock,
        RoofColor = Slate.Mix(Purple, 0.15f),
        FloorColor = Rock,
        Door = new(Doors.Planked, WoodDark.Mix(Wood, 0.4f)),
        HasStainedGlass = true,
        Furnish = Interiors.Chapel,
        Crown = Steeple,
    }.Build();

    /// <summary>
    /// A new width or depth needs furniture of its own: the shop's is placed for eleven metres by
    /// eight.
    /// </summary>
    public static readonly Building TurbineHall = (Shop with
    {
        Name = "Turbine hall",
        Width = 18,
        Depth = 12,
        Height = 5,
        Gateway = 4,
        Sign = "POWER",
        Furnish = Interiors.TurbineHall,
    }).Build();

    public static readonly Building CellBlock = (Shop with
    {
        Name = "Cell block",
        Width = 20,
        Depth = 10,
        WallColor = Concrete,
        TrimColor = RockDark,
        Door = new(Doors.Plated, Iron.Mix(Rust, 0.3f)),
        HasUpperStorey = true,
        Sign = "BLOCK A",
        Furnish = Interiors.CellBlock,
    }).Build();

    private static void Awning(MeshBuilder m, Color stripe)
    {
        for (var i = 0; i < 18; i++)
        {
            // The points are distance from the room's centre and height. The cloth starts at 4.1,
            // just outside the front wall at 8 / 2 = 4, falls from 2.9 to 2.55 at 5.3, and ends in
            // a lip down to 2.35. Eighteen strips of 0.6 make 10.8, just within the shop's eleven
            // metres. A building of another size needs other numbers.
            m.Profile([(4.1f, 2.9f), (5.3f, 2.55f), (5.3f, 2.35f), (5.26f, 2.52f)], 0.6f, i % 2 == 0 ? stripe : Cream)
                .At((i - 8.5f) * 0.6f, 0, 0);
        }
    }

    /// <summary>
    /// The ridge is 3.8 + 3.4 = 7.2 up, so a base at 5.6 sinks into the roof, even at its sides:
    /// 1.1 from the ridge the slope is still at about 6.3. Interiors.Chapel puts a barrier at the
    /// same place, as part of the shell, so the two must be moved together.
    /// </summary>
    private static void Steeple(MeshBuilder m) => m.Group(() =>
    {
        m.Block(2.2f, 2.4f, 2.2f, Concrete).Shade();
        m.Block(0.35f, 1.5f, 0.35f, Concrete).At(0.92f, 2.4f, 0.92f).Around(4);
        m.Lathe([(0.5f, 2.7f), (0.33f, 3), (0.25f, 3.5f), (0, 3.7f)], Brass);
        m.Cone(1.9f, 3.2f, Slate, 4).At(0, 3.9f, 0);
        m.Block(0.1f, 1.2f, 0.1f, Gold).At(0, 7, 0);
        m.Block(0.6f, 0.1f, 0.1f, Gold).At(0, 7.7f, 0);
    }).At(0, 5.6f, 4.7f);
}
