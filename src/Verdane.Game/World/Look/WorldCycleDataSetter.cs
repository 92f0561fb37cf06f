/*
 * Passes a sampled look to the entries for materials, sky, light, lamps, grass and sounds, and
 * sets fog, ambient light and wetness itself. OnCreate registers the component with the
 * WorldCycle. UpdateData gathers the entries on its first call, then works through them in
 * rotation, while fog, ambient light and wetness are written on every call. OnDestroy resets the
 * entries, as shared materials would otherwise keep the last look.
 */
namespace Verdane.Game.World;

/// <summary>Applies the clock's look to the world, a few entries a frame.</summary>
public sealed class WorldCycleDataSetter : Component
{
    /// <summary>How the ground colours the light that it throws back up.</summary>
    private static readonly Color GroundBounce = new(0.86f, 0.73f, 0.56f);

    [Wired] internal WorldCycle worldCycle;
    internal WorldCycleDataList? worldCycleDataList;
    internal PlatformDependingScriptable? platformDependingScriptable;
    internal int dataToProcessInOneUpdate = 4;

    /// <summary>Whether the sun also brightens the ambient light from above.</summary>
    internal bool applyDirectionalLight;

    internal SkyboxData? skyboxData;
    internal DirectionalLightData? directionalLightData;
    internal LampsData? lampsData;
    internal List<GrassData> grassData = [];
    internal List<CycleData> soundsData = [];

    private List<CycleData>? allData;
    private int allDataIterator;

    /// <summary>
    /// A platform-dependent choice takes precedence over the direct reference. If it holds another
    /// type of asset, the cast gives null and no materials are gathered.
    /// </summary>
    public WorldCycleDataList? WorldCycleDataList =>
        platformDependingScriptable is null ? worldCycleDataList : platformDependingScriptable.CurrentScriptable as WorldCycleDataList;

    public void UpdateData(in TimelineData timelineData, bool updateAll)
    {
        // Gathered only once, so the entry fields and lists must be filled before the first call;
        // what is added later is not seen.
        allData ??= GatherData();
        var count = updateAll ? allData.Count : Math.Min(allData.Count, dataToProcessInOneUpdate);
        for (var done = 0; done < count; done++)
        {
            // The index moves before it is used and is kept between calls. With 10 entries and 4 a
            // call, the calls process 1 to 4, then 5 to 8, then 9, 0, 1 and 2. An empty list makes
            // the count 0, so the remainder is never taken by zero.
            allDataIterator = (allDataIterator + 1) % allData.Count;
            allData[allDataIterator].ProcessData(timelineData);
        }

        UpdateFog(timelineData);
        UpdateLightProbes(timelineData);
        Atmosphere.Current.Wetness = timelineData.Wetness;
    }

    public void UpdateSkyboxMaterials(Cycle cycle)
    {
        if (skyboxData is null || cycle.SkyboxCubemap is not { } sky)
            return;

        if (cycle.DayNightType == DayNightType.Night)
            Atmosphere.Current.NightZenith = sky.Zenith;
        else
            Atmosphere.Current.DayZenith = sky.Zenith;
    }

    protected override void OnCreate() => worldCycle.DataSetter = this;

    /// <summary>
    /// Without any UpdateData call the list is still null, and there is no look to undo.
    /// </summary>
    protected override void OnDestroy() => allData?.ForEach(entry => entry.Reset());

    private void UpdateFog(in TimelineData data)
    {
        Atmosphere.Current.FogColor = data.FogColor;
        worldCycle.runtimeValues.SetFogDistances(data.FogMaxStartDistance, data.FogMaxEndDistance);
    }

    private void UpdateLightProbes(in TimelineData data)
    {
        var ambient = data.LightProbesColor;
        // Black adds nothing to the sums below, which leaves the sky at the probe colour alone.
        var sun = applyDirectionalLight ? data.DirectionalLightColor * data.DirectionalLightIntensity : Color.Black;
        Atmosphere.Current.AmbientSky = new Color(ambient.R + sun.R, ambient.G + sun.G, ambient.B + sun.B);
        Atmosphere.Current.AmbientGround = ambient * GroundBounce;
    }

    private List<CycleData> GatherData()
    {
        CycleData?[] entries =
            [.. WorldCycleDataList?.GetCombinedList() ?? [], skyboxData, .. grassData, directionalLightData, lampsData, .. soundsData];
        // OfType also drops nulls, so the optional entries that are not set disappear here and
        // UpdateData needs no check.
        return [.. entries.OfType<CycleData>()];
    }
}
