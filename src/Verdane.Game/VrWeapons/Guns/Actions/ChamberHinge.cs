namespace Verdane.Game.VrWeapons;

/// <summary>A part of a weapon that swings between two turns.</summary>
internal static class ChamberHinge
{
    private const float SameTurn = 0.999999f;

    /// <summary>Turns a part by no more than some degrees, and tells whether it has arrived.</summary>
    public static bool Swing(Transform part, Quaternion goal, float mostDegrees)
    {
        part.LocalRotation = Quaternion.Approach(part.LocalRotation, goal, mostDegrees);
        return MathF.Abs(Quaternion.Dot(part.LocalRotation, goal)) > SameTurn;
    }
}
