namespace Verdane.Content.Scenes;

/// <summary>A lamp in each house. Light passes through walls, so it burns only while the player is inside.</summary>
internal static class IndoorLamps
{
    public static List<PointLight> Add(BuiltIsland island) => [.. island.Houses.Select(Lamp)];

    private static PointLight Lamp(BuiltHouse house)
    {
        var room = house.Root.Child("Lit room").OnLayer(LayerType.CollideOnlyWithPlayer);
        room.Add(new BoxCollider { Center = house.Interior.Center, Size = house.Interior.Size, IsTrigger = true });
        var visits = room.Add(new LocalPlayerTriggerEvents());
        var lamp = room.Child("Lamp").At(0, 2.6f, 0).Inactive();
        room.Add(new OnTriggerObjectsEnabler
        {
            enterTriggerEvents = visits,
            exitTriggerEvents = visits,
            timeBeforeActivateObject = 0,
            objectsList = [lamp],
        });
        return lamp.Add(new PointLight { Color = Palette.Lamplight, Range = 2 + house.Interior.HalfSize.Length(), Intensity = 1.5f });
    }
}
