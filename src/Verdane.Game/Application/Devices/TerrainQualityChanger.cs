/*
 * Sets grass distance and density on the listed terrains, once at creation and again whenever the
 * game manager reports a new quality level.
 */
namespace Verdane.Game.Application;

/// <summary>Thins out and shortens the terrain's grass by quality level.</summary>
public sealed class TerrainQualityChanger : Component
{
    internal DeviceType deviceType = DeviceType.PC;
    internal List<QualitySettingsData> qualitySettingsDataList = [];
    internal List<TerrainVisual> terrains = [];

    public void SetQuality(int quality)
    {
        // A level without an entry leaves the grass as it is.
        if (qualitySettingsDataList.Find(entry => entry.QualityLevel == quality) is not { } detail)
            return;
        foreach (var terrain in terrains)
        {
            terrain.Grass?.Distance = detail.DetailDistance;
            terrain.Grass?.Share = detail.DetailDensity;
        }
    }

    protected override void OnCreate()
    {
        // One device bit outside deviceType is enough to stop here, before the subscription too.
        if ((DeviceDetector.CurrentDevice & ~deviceType) != 0)
            return;
        SetQuality(UserGameSettings.Settings.qualityLevel);
        GameManager.Instance.OnQualityChanged += SetQuality;
    }

    /// <summary>
    /// Removing a handler that was not added does nothing, so skipped devices need no check.
    /// </summary>
    protected override void OnDestroy() => GameManager.Current?.OnQualityChanged -= SetQuality;

    public sealed record QualitySettingsData(int QualityLevel, int DetailDistance, float DetailDensity);
}
