namespace Verdane.Game.Hud;

/// <summary>What hangs over somebody's head would be above the view of whoever stands before them, and so hangs lower there.</summary>
public static class OverHeads
{
    private const float Near = 3.5f;
    private const float DeepestDrop = 0.4f;

    public static Vector3 KeepInView(Vector3 place, Camera eyes)
    {
        var way = place - eyes.Transform.Position;
        return way.Y > 0 ? place + Vector3.Down * MathF.Min(way.Y, DeepestDrop * Scalar.Clamp01(1 - way.Flat.Length() / Near)) : place;
    }
}
