/*
 * Turns a world-to-clip matrix into planes, one per vector lane, and compares a box's centre
 * distance with its reach along each normal. Both scale alike, so the planes need no normalizing.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Verdane.Engine.Rendering;

/// <summary>The six planes around what a projection sees, laid side by side so that a box is tested against all at once.</summary>
internal readonly struct Frustum
{
    private readonly Vector256<float> x;
    private readonly Vector256<float> y;
    private readonly Vector256<float> z;
    private readonly Vector256<float> offset;

    public Frustum(in Matrix4x4 worldToClip)
    {
        x = Planes(worldToClip.X);
        y = Planes(worldToClip.Y);
        z = Planes(worldToClip.Z);
        offset = Planes(worldToClip.W);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Touches(in Bounds box) => IsInside(box.Center, box.HalfSize);

    /// <summary>
    /// Negated half-sizes demand that even the outermost corner is inside. Under an identity
    /// matrix, centre x 1.5 and half-size 1 give -0.5 + 1 at the right plane, which touches, but
    /// -0.5 - 1 here.
    /// </summary>
    public bool Encloses(in Bounds box) => IsInside(box.Center, -box.HalfSize);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool IsInside(Vector3 center, Vector3 extents)
    {
        var distance = x * center.X + y * center.Y + z * center.Z + offset;
        var reach = Vector256.Abs(x) * extents.X + Vector256.Abs(y) * extents.Y + Vector256.Abs(z) * extents.Z;
        return Vector256.GreaterThanOrEqualAll(distance + reach, Vector256<float>.Zero);
    }

    /// <summary>
    /// Inside means -w &lt;= x, y, z &lt;= w. The two spare lanes stay zero, which passes the test.
    /// </summary>
    private static Vector256<float> Planes(Vector4 row) =>
        Vector256.Create(row.W + row.X, row.W - row.X, row.W + row.Y, row.W - row.Y, row.W + row.Z, row.W - row.Z, 0, 0);
}
