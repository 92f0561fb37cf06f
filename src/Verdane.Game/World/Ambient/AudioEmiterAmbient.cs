/*
 * Hands each call to the emitter with ranges for volume and pitch, and the emitter's Loop setting
 * decides whether it is ready once or after each cooldown.
 */
namespace Verdane.Game.World;

/// <summary>A layer of single calls, each a little different.</summary>
public sealed class AudioEmiterAmbient : Ambient
{
    [Wired] internal AudioEmiter audioEmiter;
    internal MinMax<float> minMaxVolume;
    internal MinMax<float> minMaxPitch;

    public override void Setup(List<Transform>? spatialLocations = null)
    {
        base.Setup(spatialLocations);
        PrepareReset(audioEmiter.AudioSettings.Loop);
    }

    protected override void PlayAt(Transform location) => audioEmiter.Play(location, minMaxVolume, minMaxPitch);
}
