/*
 * Casts lines of sight at the mine's hill from all round and fails if one enters it through a gap.
 * The test places an eye near the foot for each direction and tilts its view upwards, while
 * IsRockAhead compares the nearest triangle facing the eye with the nearest facing away.
 */
namespace Verdane.Content.Tests;

public sealed class HollowRockTests
{
    private const float EyeHeight = 1.6f;

    /// <summary>The hill is two models, one on top of the other. Whoever stands close looks up at the seam.</summary>
    [Fact]
    public void NobodySeesThroughTheMinesHill()
    {
        var corners = new[] { AmberMine.Hill.Shell, AmberMine.Hill.Roof }.SelectMany(part => part.Source.Corners)
            .Select(corner => corner.Position).ToArray();
        for (var side = 0; side < 360; side += 2)
        {
            var way = Quaternion.FromYaw(side) * Vector3.Forward;
            // A dot product above 0.998 keeps corners within about 3.6 degrees of the direction.
            // Max throws if there are none.
            var foot = corners.Where(corner => corner.Y < EyeHeight && Vector3.Dot(corner.Flat.Normalized, way) > 0.998f)
                .Max(corner => corner.Flat.Length());
            var eye = way * (foot + 1) + Vector3.Up * EyeHeight;
            for (var rise = 0.2f; rise < 2; rise += 0.2f)
                Assert.True(IsRockAhead(corners, eye, Vector3.Up * rise - way), $"One sees into the hill from {eye}, looking up by {rise}.");
        }
    }

    /// <summary>False if the way leads past the surface and then on behind it. Faces that look away are not drawn.</summary>
    private static bool IsRockAhead(Vector3[] corners, Vector3 from, Vector3 way)
    {
        var (front, back) = (float.MaxValue, float.MaxValue);
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i] - from, corners[i + 1] - from, corners[i + 2] - from);
            var (ab, bc, ca) = (
                Vector3.Dot(way, Vector3.Cross(a, b)), Vector3.Dot(way, Vector3.Cross(b, c)), Vector3.Dot(way, Vector3.Cross(c, a)));
            // Mixed signs mean that the line passes outside the triangle.
            if (MathF.Min(ab, MathF.Min(bc, ca)) < 0 && MathF.Max(ab, MathF.Max(bc, ca)) > 0)
                continue;

            var normal = Vector3.Cross(b - a, c - a);
            var distance = Vector3.Dot(normal, a) / Vector3.Dot(normal, way);
            if (distance < 0)
                continue;

            ref var nearest = ref Vector3.Dot(normal, way) < 0 ? ref front : ref back;
            nearest = MathF.Min(nearest, distance);
        }

        // The distances are multiples of way. A front at 5 hides a back at 6, but a back at 3
        // before a front at 9 is a hole. Hitting nothing counts as fine.
        return front < back + 0.2f || back == float.MaxValue;
    }
}
