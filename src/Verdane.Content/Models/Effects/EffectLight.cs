namespace Verdane.Content.Models;

/// <summary>Keeps a light flickering while an emitter has particles. That of a burst dies down with them.</summary>
internal sealed class EffectLight(ParticleEmitter source, PointLight light, float intensity) : Component
{
    private const float FadeSeconds = 0.08f;

    /// <summary>At full strength the light would bleach sunlit ground until the flames were lost against it.</summary>
    private const float DaylightShare = 0.3f;

    private float Strength => source.IsEmitting ? 1 : MathF.Min(1, source.ParticleCount / MathF.Max(1, source.Style.Burst));

    protected override void OnCreate() => source.Woke += () => Enabled = true;

    protected override void OnBeforeRender()
    {
        var darkness = float.Lerp(DaylightShare, 1, Atmosphere.Current.Night);
        var phase = Time.Now * 11 + Transform.Position.X;
        light.Intensity = source.ParticleCount > 0
            ? intensity * darkness * Strength * (1 + 0.09f * MathF.Sin(phase) + 0.06f * MathF.Sin(phase * 2.3f))
            : MathF.Max(0, light.Intensity - intensity * Time.Delta / FadeSeconds);
        light.Enabled = light.Intensity > 0;
        Enabled = light.Enabled || source.IsEmitting || source.ParticleCount > 0;
    }
}
