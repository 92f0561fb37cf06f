namespace Verdane.Content.Models;

/// <summary>Blackens the ground when an emitter breaks out, and lets that fade a while later.</summary>
internal sealed class BurntGround : Component
{
    private const float AppearingSeconds = 0.25f;
    private const float FadingSeconds = 2;

    private readonly SurfaceMark mark;
    private readonly float seconds;
    private float age;

    /// <param name="source">What burns it.</param>
    /// <param name="mark">The stain, which stays switched off until then.</param>
    /// <param name="seconds">How long it can be seen.</param>
    public BurntGround(ParticleEmitter source, SurfaceMark mark, float seconds)
    {
        (this.mark, this.seconds) = (mark, seconds);
        Enabled = mark.Enabled = false;
        source.Woke += () => (Enabled, age) = (true, 0);
    }

    protected override void OnEnable() => mark.Enabled = true;

    protected override void OnDisable() => mark.Enabled = false;

    protected override void OnFrame()
    {
        age += Time.Delta;
        mark.Tint = Color.White.WithAlpha(Scalar.Smooth(0, AppearingSeconds, age) * Scalar.Smooth(seconds, seconds - FadingSeconds, age));
        Enabled = age < seconds;
    }
}
