/*
 * Takes the starting scale and random pace values once, then computes the scale anew from the
 * clock in each frame, so no error builds up.
 */
namespace Verdane.Game.World;

/// <summary>Lets a flower swell and shrink slowly, each at its own pace.</summary>
public sealed class FlowerMovement : Component
{
    private Vector3 initScale;
    private float amplitude;
    private float phase;

    protected override void OnStart()
    {
        initScale = Transform.LocalScale;
        var random = new RandomStream(Rng.Range(0, 10000));
        amplitude = random.Range(0.25f, 0.5f);
        phase = random.Range(1f, 100f);
    }

    protected override void OnFrame()
    {
        // Each wave runs from -1 to 1, so the bracket below runs from 0.5 to 1.5. An amplitude of
        // 0.5 thus adds 0.25 to 0.75 per axis, never less than the starting scale.
        var sway = new Vector3(MathF.Sin(Time.Now / 3 + phase), MathF.Sin(Time.Now / 4 + phase), MathF.Cos(Time.Now / 3 + phase));
        Transform.LocalScale = initScale + amplitude * (sway / 2 + Vector3.One);
    }
}
