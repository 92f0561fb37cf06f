/*
 * Gives each place in Places.All a zone controller that is told when the player crosses a border
 * around the place. Zone gathers what it controls: the flowers, the season's dressing and the
 * lake's sound under Life, and the birds' landing spots under Perches. Add has to make all the
 * zones before it links neighbours, since a link needs both ends. The mist and the campfires are
 * added after that and belong to no zone.
 */
namespace Verdane.Content.Scenes;

/// <summary>
/// The small life of each place, which runs only while the player is around: fires, perches, flowers and the season's dressing.
/// </summary>
internal static class PlaceZones
{
    private const float ZoneMargin = 35;
    private const float LegLength = 0.13f;
    private const int PerchSeed = 71;
    private const int FlowerSeed = 72;

    public static void Add(SceneDraft scene, BuiltIsland island)
    {
        var root = scene.Child("Zones");
        var zones = Places.All.ToDictionary(place => place, place => Zone(root.Child(place.Name).At(place.Center), place));
        foreach (var (place, zone) in zones)
            zone.adjacentZones = [.. zones.Where(other => other.Key != place && Overlap(place, other.Key)).Select(other => other.Value)];

        AddMist(root.Child("Mist").At(Places.Graveyard.Center), Places.Graveyard.Radius);
        foreach (var flame in island.Flames)
            FireEffects.Campfire(flame);
    }

    /// <summary>Drawing less far brings the fog close enough to be seen from above.</summary>
    private static void AddMist(SceneObject area, float radius)
    {
        area.OnLayer(LayerType.CollideOnlyWithPlayer).AddTrigger(radius);
        area.Add(new ReducedRenderingArea { qualityMultiplier = 0.27f, shouldChangeFogStartDistance = true, fadeTime = 4 });
    }

    /// <summary>
    /// The margin counts once, so places are neighbours when the border of one reaches the other's
    /// own circle. Two places of radius 30 are linked when less than 95 apart, though their
    /// borders, each of radius 65, already touch at 130.
    /// </summary>
    private static bool Overlap(Place one, Place other) =>
        Vector3.Distance(one.Center, other.Center) < one.Radius + other.Radius + ZoneMargin;

    private static ZoneController Zone(SceneObject root, Place place)
    {
        var life = root.Child("Life");
        AddFlowers(life, place);
        HalloweenDressing.Add(life, place);
        if (place == Places.Lake)
            AddLapping(life);

        var zone = root.Add(new ZoneController
        {
            controlledGameObjects = [life.Add(new ZoneObjectDisabler()), Perches(root.Child("Perches"), place)],
        });
        var border = root.AddPlayerZone(place.Radius + ZoneMargin);
        border.onTriggerEnter += _ => zone.SetPlayerInRange(true);
        border.onTriggerExit += _ => zone.SetPlayerInRange(false);
        return zone;
    }

    private static BirdsLandingZoneObjectDisabler Perches(SceneObject root, Place place)
    {
        // The query is lazy: nothing is marked until the list for Init is filled, and going
        // through it twice would make a second set of perches. The turns run 0, 137, 274 and then
        // 411, which is 51 again, so perches in a row face different ways.
        var spots = Island.ClearSpots(place.Center, place.Radius, count: 40, PerchSeed)
            .Select((spot, index) => SpawnZones.Mark(root, "Perch", new Pose(spot + Vector3.Up * LegLength, index * 137)).Add(new LandingSpot()));
        // The box is disabled and so collides with nothing; it only carries a size, a cube as wide
        // as the place.
        var zone = root.Add(new BirdsLandingZoneObjectDisabler
        {
            boxCollider = root.Add(new BoxCollider { Size = new Vector3(2 * place.Radius), Enabled = false }),
            landingSpotController = root.Add(new LandingSpotGroup { secondsBetweenVisits = (0.2f, 0.9f), callingDistance = 12 }),
        });
        zone.Init([.. spots]);
        return zone;
    }

    private static void AddFlowers(SceneObject root, Place place)
    {
        if (place != Places.Stones && place != Places.Graveyard)
            return;
        // The kinds of flower take turns by index, so a place gets an even mix.
        foreach (var (index, spot) in Island.ClearSpots(place.Center, place.Radius, count: 12, FlowerSeed).Index())
        {
            var flower = SpawnZones.Mark(root, "Flower", new Pose(spot));
            flower.Add(Plants.Flowers[index % Plants.Flowers.Length]).CastsShadows = false;
            flower.Add(new FlowerMovement());
        }
    }

    private static void AddLapping(SceneObject root) =>
        SpawnZones.Mark(root, "Lapping water", new Pose(Landform.LakeCenter.OnGround(Landform.LakeLevel))).Add(new SoundSource
        {
            Clip = AmbientSounds.Lake,
            Loop = true,
            PlaysOnEnable = true,
            Positional = 1,
            Spread = 140,
            NearDistance = Landform.LakeReach * 0.7f,
            FarDistance = Landform.LakeReach + 15,
        });
}
