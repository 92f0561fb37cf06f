namespace Verdane.Content.Models;

/// <summary>Blackens the ground and its grass when an emitter breaks out, and lets that fade a while later.</summary>
internal sealed class BurntGround : Component
{
    private const float AppearingSeconds = 0.25f;
    private const float FadingSeconds = 2;

    /// <summary>The stain is faint towards its rim, where the grass is left alone.</summary>
    private const float ShareOfStain = 0.4f;

    private readonly SurfaceMark mark;
    private readonly BurntPatch growth;
    private readonly float seconds;
    private float age;

    /// <param name="source">What burns it.</param>
    /// <param name="mark">The stain, which stays switched off until then.</param>
    /// <param name="seconds">How long it can be seen.</param>
    public BurntGround(ParticleEmitter source, SurfaceMark mark, float seconds)
    {
        (this.mark, this.seconds) = (mark, seconds);
        growth = mark.Object.Add(new BurntPatch { Enabled = false });
        Enabled = mark.Enabled = false;
        source.Woke += () => (Enabled, age) = (true, 0);
    }

    protected override void OnEnable() => mark.Enabled = growth.Enabled = true;

    protected override void OnDisable() => mark.Enabled = growth.Enabled = false;

    protected override void OnFrame()
    {
        age += Time.Delta;
        var strength = Scalar.Smooth(0, AppearingSeconds, age) * Scalar.Smooth(seconds, seconds - FadingSeconds, age);
        mark.Tint = Color.White.WithAlpha(strength);
        growth.Radius = mark.Size.X * ShareOfStain * strength;
        Enabled = age < seconds;
    }
}
