namespace Verdane.Content.Scenes;

/// <summary>A lamp in each house. Light passes through walls, so it burns only while the player is inside.</summary>
internal static class IndoorLamps
{
    public static void Add(BuiltIsland island)
    {
        // The mine brings lamps of its own.
        foreach (var house in island.Houses.Where(house => house.Root.Name != AmberMine.Hill.Shell.Name))
            AddLamp(house);
    }

    private static void AddLamp(BuiltHouse house)
    {
        var visits = house.Root.AddPlayerZone(house.Interior);
        var lamp = visits.Object.Child("Lamp").At(0, 2.6f, 0).Inactive();
        visits.Object.Add(new OnTriggerObjectsEnabler
        {
            enterTriggerEvents = visits,
            exitTriggerEvents = visits,
            timeBeforeActivateObject = 0,
            objectsList = [lamp],
        });
        lamp.Add(new PointLight { Color = Palette.Lamplight, Range = 2 + house.Interior.HalfSize.Length(), Intensity = 1.5f });
    }
}
