namespace Verdane.Content.Scenes;

/// <summary>The island's named places. North is +Z, and the camp lies near the south coast.</summary>
public static class Places
{
    public static readonly Place Camp = new("Haven Camp", 0, -195, 30, CampLayout.Dress) { Level = 3.5f };
    public static readonly Place Shore = new("Castaway Shore", -45, -253, 28, ShoreLayout.Dress);
    public static readonly Place FuelStop = new("Last Stop", 8, -136, 20, FuelStopLayout.Dress) { Level = 4.2f, Bank = 12 };
    public static readonly Place Town = new("Millbrook", 100, -92, 54, TownLayout.Dress) { Level = 5 };
    public static readonly Place Farm = new("Harrow Farm", -130, -125, 44, FarmLayout.Dress) { Level = 6 };
    public static readonly Place Wreck = new("Meridian Wreck", 178, -178, 36, WreckLayout.Dress);
    public static readonly Place Lake = new("Mirror Lake", -25, 10, 24, LakeLayout.Dress) { Level = 3.7f };
    public static readonly Place RadioHill = new("Signal Hill", 45, 68, 17, RadioHillLayout.Dress) { Level = 23 };
    public static readonly Place Graveyard = new("Crow's Rest", -185, 10, 35, GraveyardLayout.Dress) { Level = 10 };
    public static readonly Place Stones = new("The Old Stones", -48, 88, 18, StonesLayout.Dress) { Level = 13 };
    public static readonly Place Lighthouse = new("Gull Point", 264, 0, 21, LighthouseLayout.Dress) { Level = 10 };
    public static readonly Place Quarry = new("Amber Quarry", 150, 110, 34, QuarryLayout.Dress) { Level = 8, Bank = 4 };
    public static readonly Place HuntingWood = new("Antler Wood", -135, 135, 40, HuntingWoodLayout.Dress) { Level = 12 };
    public static readonly Place PowerStation = new("Northlight Station", 65, 208, 42, PowerStationLayout.Dress) { Level = 13 };
    public static readonly Place Prison = new("Blackrock Prison", -55, 226, 38, PrisonLayout.Dress) { Level = 15 };

    /// <summary>Owns the anchors that lie between the places. It is not one of <see cref="All"/>.</summary>
    public static readonly Place Wilds = new("The Wilds", 0, 0, 300, Waysides.Dress);

    /// <summary>Roughly from the safest to the most dangerous.</summary>
    public static readonly IReadOnlyList<Place> All =
    [
        Camp, FuelStop, Shore, Town, Farm, Lake, Wreck, RadioHill, Graveyard, Stones, Lighthouse, Quarry, HuntingWood, PowerStation, Prison,
    ];

    /// <summary>The place that a point lies in, if any.</summary>
    public static Place? At(Vector3 position) => All.FirstOrDefault(place => Vector2.Distance(place.Spot, position.XZ) <= place.Radius);
}
