namespace Verdane.Content.Scenes;

/// <summary>The island's clock, and the sun, sky and lamps that show it.</summary>
internal static class ClockRig
{
    /// <summary>Turns the sun's daily round so that it rises in the east and lights what the camera faces at noon.</summary>
    private const float SunRoundYaw = 205;

    public static void Add(SceneDraft scene, BuiltIsland island)
    {
        var clock = scene.Child("Clock");
        clock.Add(new NetObject());
        clock.Add(new TakeoverAuthoritySetter());
        clock.Add(new WorldCycle
        {
            cycles = [.. Cycles.All],
            currentDayCycle = Cycles.Fair(DayNightType.Day),
            currentNightCycle = Cycles.Fair(DayNightType.Night),
            nightStartTime = 21,
            nightEndTime = 5,
            updateAllOnStart = true,
        });

        var sun = scene.Child("Sky").Turned(SunRoundYaw).Child("Sun").Add(new SunLight());
        clock.Add(new WorldCycleDataSetter
        {
            worldCycleDataList = new WorldCycleDataList
            {
                terrainMaterials = [new(island.Terrain.Material)],
                treesBranchesMaterials = [new(Finishes.Canopy)],
                propsMaterials = [new(Finishes.Structure), new(Finishes.Paving), new(Finishes.Litter)],
                bushesMaterials = [new(Finishes.Foliage)],
                windowMaterials = [new(Finishes.Structure)],
                waterMaterials = [.. island.Waters.Select(water => new WaterData(water))],
            },
            skyboxData = new SkyboxData(),
            grassData = [new(island.Terrain)],
            directionalLightData = new DirectionalLightData(sun),
            lampsData = new LampsData([.. island.Lamps, NightSight.Add(scene)]),
        });
    }
}
