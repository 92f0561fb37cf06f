namespace Verdane.Engine.Physics;

/// <summary>Rotations as an axis scaled by an angle in radians.</summary>
internal static class Arcs
{
    /// <summary>The shortest turn that carries one rotation onto another.</summary>
    public static Vector3 Between(Quaternion from, Quaternion to)
    {
        var turn = to * Quaternion.Conjugate(from);
        var axis = new Vector3(turn.X, turn.Y, turn.Z) * (turn.W < 0 ? -1 : 1);
        var sine = axis.Length();
        return sine < 1e-7f ? Vector3.Zero : axis * (2 * MathF.Atan2(sine, MathF.Abs(turn.W)) / sine);
    }
}
