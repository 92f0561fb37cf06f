/*
 * Runs the fanfare as routines that Restart launches for both public methods. Celebrate plays the
 * sound, waits for the sparks, and then starts Climb and, if asked, FadeLight, which run side by
 * side. Apart from these, OnFrame keeps the ground glow aligned with the ground.
 */
namespace Verdane.Game.Combat;

/// <summary>The fanfare of a new level: sparks fall, then a spiral climbs the player while a light fades.</summary>
public sealed class LevelUpEffect : EffectBase
{
    /// <summary>
    /// Sets the pace of the spiral's texture, not of the light: at 0.4 per second, the offset goes
    /// from 0 to 1 in 2.5 seconds.
    /// </summary>
    private const float LightSpeedMultiplier = 0.4f;
    private const float RaycastDistance = 0.5f;

    internal Visual? spiralRenderer;
    [Wired] internal PointLight effectLight;
    [Wired] internal SoundSource audioSource;
    [Wired] internal Transform groundGlow;
    internal float fallingDownParticlesTime = 0.47f;
    internal float fadeValueStart = 5;
    internal float fadeValueEnd;
    internal float fadeTime = 2;

    public void StartLevelUpEffectWithLight() => Restart(withLight: true);

    public void StartLevelUpEffectWithoutLight() => Restart(withLight: false);

    protected override void OnFrame()
    {
        // With no ground within reach, the glow keeps its last rotation.
        if (Probe.CastRay(Transform.Position, Vector3.Down, out var ground, RaycastDistance, LayerMask.All, triggers: false))
            groundGlow.Rotation = Quaternion.Look(ground.Normal);
    }

    private void Restart(bool withLight)
    {
        StopRoutines();
        // A stopped routine never reaches its own last lines, so the light and the spiral are put
        // out here. Otherwise a restart midway would leave them showing while the sparks fall.
        effectLight.Intensity = 0;
        spiralRenderer?.Enabled = false;
        StartRoutine(Celebrate(withLight));
    }

    private IEnumerator<Wait> Celebrate(bool withLight)
    {
        audioSource.Play();
        yield return Wait.Seconds(fallingDownParticlesTime);
        if (spiralRenderer is not null)
            StartRoutine(Climb(spiralRenderer));
        if (withLight)
            StartRoutine(FadeLight());
    }

    private static IEnumerator<Wait> Climb(Visual spiral)
    {
        var material = spiral.OwnMaterial();
        spiral.Enabled = true;
        for (var offset = 0f; offset < 1; offset += LightSpeedMultiplier * Time.Delta)
        {
            material.TextureOffset = new Vector2(0, -offset);
            yield return Wait.Frame;
        }

        spiral.Enabled = false;
    }

    private IEnumerator<Wait> FadeLight()
    {
        for (var passed = 0f; passed < fadeTime; passed += Time.Delta)
        {
            // With the default values, the light stands at 2.5 after one of its two seconds.
            effectLight.Intensity = Scalar.Mix(fadeValueStart, fadeValueEnd, passed / fadeTime);
            yield return Wait.Frame;
        }

        // The loop stops short of the exact end, so the last value is set here. A fadeTime of zero
        // skips the loop and comes straight to this line.
        effectLight.Intensity = fadeValueEnd;
    }
}
