/*
 * Draws each axis separately and emits one combined shake, so a range such as -1 to 1 can push
 * either way.
 */
namespace Verdane.Game.TopDown;

/// <summary>Shakes the camera in a random direction.</summary>
public sealed class CameraRandomImpulseSource : ShakeSource
{
    internal MinMax<float> xShake;
    internal MinMax<float> yShake;
    internal MinMax<float> zShake;

    public void GenerateRandomImpulse() => Emit(new Vector3(Draw(xShake), Draw(yShake), Draw(zShake)));

    private static float Draw(MinMax<float> range) => Rng.Range(range.Min, range.Max);
}
