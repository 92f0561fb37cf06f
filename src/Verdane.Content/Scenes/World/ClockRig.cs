namespace Verdane.Content.Scenes;

/// <summary>The island's clock, and the sun, sky, lamps and sounds that tell it.</summary>
internal static class ClockRig
{
    /// <summary>Left out by the cameras of films, which bring a sun of their own.</summary>
    public const LayerType SunLayer = LayerType.GameLogic;

    /// <summary>However low the sun or the moon stands, the ground has its light and shadows of a bearable length.</summary>
    private const float LowestShine = 27;

    /// <summary>Turns the sun's daily round so that it rises in the east, and lights what the camera faces until it sets.</summary>
    private const float SunRoundYaw = 150;

    public static void Add(SceneDraft scene, BuiltIsland island, IEnumerable<PointLight> moreLamps)
    {
        var clock = scene.Child("Clock");
        clock.RunByMaster();
        var cycle = clock.Add(new WorldCycle
        {
            cycles = [.. Cycles.All],
            currentDayCycle = Cycles.Fair(DayNightType.Day),
            currentNightCycle = Cycles.Fair(DayNightType.Night),
            runtimeValues = scene.Add(new RuntimeValuesGetter()),
            nightStartTime = 21,
            nightEndTime = 5,
            updateAllOnStart = true,
        });
        clock.Add(new SeasonEventCycleTimeChanger
        {
            worldCycle = cycle,
            eventCycleTimeInfos = [new(SeasonEventType.None, WorldCycle.Noon), new(SeasonEventType.Halloween, 18)],
        });

        var sun = scene.Child("Sky").Turned(SunRoundYaw).Child("Sun").OnLayer(SunLayer).Add(new SunLight { LowestShine = LowestShine });
        var lists = clock.Add(new PlatformDependingScriptable
        {
            platforms = [new(GraphicPlatform.PC, AllMaterials(island)), new(GraphicPlatform.Android, LargeSurfaces(island))],
        });
        lists.ChangeGraphicPlatform(scene.FrontEnd.Graphics);
        clock.Add(new WorldCycleDataSetter
        {
            worldCycle = cycle,
            platformDependingScriptable = lists,
            skyboxData = new SkyboxData(),
            grassData = [new(island.Terrain)],
            directionalLightData = new DirectionalLightData(sun),
            lampsData = new LampsData([.. island.Lamps, .. moreLamps, NightSight.Add(scene)]),
            soundsData =
            [
                Hourly(clock, AmbientSounds.Dawn, (4.5f, 0), (5.5f, 1), (7, 1), (8.5f, 0)),
                Hourly(clock, AmbientSounds.Dusk, (17.5f, 0), (18.5f, 1), (20.5f, 1), (21.5f, 0)),
                Hourly(clock, AmbientSounds.Night, (4.5f, 1), (5.5f, 0), (20, 0), (21.5f, 1)),
            ],
        });
    }

    /// <summary>Has the birds fall silent at night. It comes after the island's ambience, which they are part of.</summary>
    public static void SilenceBirdsAtNight(SceneDraft scene) => scene.Find<WorldCycleDataSetter>().soundsData
        .Add(new DaylightSoundData(scene.FindAll<SoundSource>().Single(source => source.Clip == AmbientSounds.Birds)));

    private static HourlySoundData Hourly(SceneObject clock, SoundClip clip, params (float Hour, float Volume)[] volumes) =>
        new(clock.Child(clip.Name).Add(new SoundSource { Clip = clip, Bus = GameAudio.Outdoors, Loop = true, Volume = 0 }), Curve.Linear(volumes));

    private static WorldCycleDataList LargeSurfaces(BuiltIsland island) => new()
    {
        terrainMaterials = [new(island.Terrain.Material)],
        rocksMaterials = [new(Finishes.Stone)],
        backgroundTreesMaterials = [new(Finishes.Needles)],
        treesBranchesMaterials = [new(Finishes.Canopy)],
        waterMaterials = [.. island.Waters.Select(water => new WaterData(water))],
        propsMaterials = [new(Finishes.Structure), new(Finishes.Paving)],
        windowMaterials = [new(Finishes.Structure)],
        bushesMaterials = [new(Finishes.Foliage)],
    };

    private static WorldCycleDataList AllMaterials(BuiltIsland island)
    {
        var list = LargeSurfaces(island);
        list.propsMaterials.Add(new(Finishes.Litter));
        list.barrelWaterMaterials.Add(new(Finishes.StillWater));
        list.itemsExceptionsMaterials.Add(new(Finishes.Glossy));
        return list;
    }
}
