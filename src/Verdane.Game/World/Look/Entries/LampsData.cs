/*
 * Scales each lamp's intensity by a brightness derived from SkyboxBlend, and touches the lamps
 * only when that brightness changes.
 */
namespace Verdane.Game.World;

/// <summary>Lamps that come on as the sky darkens.</summary>
public sealed class LampsData(IReadOnlyList<PointLight> lamps) : CycleData
{
    private const float DarknessAtFirstLight = 0.15f;
    private const float DarknessAtFullLight = 0.55f;

    /// <summary>
    /// Read before ProcessData first dims the lamps; scaling their current intensity instead would
    /// compound with each change.
    /// </summary>
    private readonly float[] fullIntensities = [.. lamps.Select(lamp => lamp.Intensity)];
    /// <summary>
    /// Matches no real brightness, so the first call always writes.
    /// </summary>
    private float shownBrightness = -1;

    public override void ProcessData(in TimelineData data)
    {
        var brightness = Scalar.Smooth(DarknessAtFirstLight, DarknessAtFullLight, data.SkyboxBlend);
        if (brightness == shownBrightness)
            return;

        shownBrightness = brightness;
        for (var index = 0; index < lamps.Count; index++)
        {
            lamps[index].Intensity = fullIntensities[index] * brightness;
            lamps[index].Enabled = brightness > 0;
        }
    }
}
