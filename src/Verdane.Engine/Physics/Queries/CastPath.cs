namespace Verdane.Engine.Physics;

/// <summary>A cast's path once it has been checked: a finite start, a unit direction and a finite length.</summary>
internal readonly record struct CastPath(Vector3 Origin, Vector3 Direction, float Length)
{
    private const float Longest = 1e6f;

    public static bool TryCreate(Vector3 origin, Vector3 direction, float length, out CastPath path)
    {
        path = new CastPath(origin, direction.Normalized, MathF.Min(length, Longest));
        return Finite.Accepts(origin + direction, "path of a cast", null) && path.Direction != Vector3.Zero && length >= 0;
    }
}
