namespace Verdane.Content.Models;

/// <summary>Works out the normals of finished corners.</summary>
internal static class Normals
{
    public static Vector3 OfTriangle(ReadOnlySpan<Corner> corners, int first)
    {
        var origin = corners[first].Position;
        var cross = Vector3.Cross(corners[first + 1].Position - origin, corners[first + 2].Position - origin);

        // The faces of a screw head are far smaller than what Normalized treats as zero.
        var length = cross.Length();
        return length > 0 ? cross / length : Vector3.UnitY;
    }

    public static Vector3[] Of(ReadOnlySpan<Corner> corners)
    {
        var normals = new Vector3[corners.Length];
        var sums = new Dictionary<Vector3, Vector3>();
        for (var i = 0; i < corners.Length; i++)
        {
            normals[i] = i % 3 == 0 ? OfTriangle(corners, i) : normals[i - 1];
            if (corners[i].Smoothness > 0)
                sums[Seam(corners[i])] = sums.GetValueOrDefault(Seam(corners[i])) + normals[i];
        }

        for (var i = 0; i < corners.Length; i++)
        {
            if (corners[i].Smoothness == 0)
                continue;

            // The two sides of a leaf cancel out; it is then lit from above.
            var sum = sums[Seam(corners[i])];
            var rounded = sum.LengthSquared() > 0.01f ? sum.Normalized : Vector3.UnitY;
            normals[i] = Vector3.Lerp(normals[i], rounded, corners[i].Smoothness).Normalized;
        }

        return normals;
    }

    private static Vector3 Seam(in Corner corner) => Vector3.Round(corner.Position * 4096);
}
