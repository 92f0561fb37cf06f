namespace Verdane.Game.World;

/// <summary>Windows and signs, which shine the more the darker the sky is.</summary>
public sealed class WindowGlowData(Material material) : CycleData
{
    private const float GlowByDay = 0.15f;
    private const float GlowByNight = 1.8f;

    public override void ProcessData(in TimelineData data) => material.Glow = Scalar.Mix(GlowByDay, GlowByNight, data.SkyboxBlend);

    public override void Reset() => material.Glow = 1;
}
