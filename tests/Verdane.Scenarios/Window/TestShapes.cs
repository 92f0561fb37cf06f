namespace Verdane.Scenarios;

/// <summary>Plain flat-shaded meshes, so that the picture tests do not change with the game's models.</summary>
internal static class TestShapes
{
    /// <summary>An upright prism standing on the origin, which tapers to a top radius. Skinned, its top follows a second bone.</summary>
    public static Mesh Column(float radius, float topRadius, float height, Color color, int sides = 4)
    {
        var corners = new List<Vector3>();
        for (var side = 0; side < sides; side++)
        {
            var (from, to) = (Quaternion.FromYaw((side + 0.5f) * 360 / sides), Quaternion.FromYaw((side + 1.5f) * 360 / sides));
            var (foot, top) = (new Vector3(0, 0, radius), new Vector3(0, height, topRadius));
            corners.AddRange(from * foot, to * foot, to * top, from * foot, to * top, from * top);
            corners.AddRange(from * top, to * top, Vector3.UnitY * height);
        }

        return new Mesh
        {
            Positions = [.. corners],
            Indices = [.. Enumerable.Range(0, corners.Count)],
            Colors = [.. corners.Select(_ => color)],
            Skin = [.. corners.Select(corner => VertexSkin.Between(0, 1, corner.Y / height))],
            BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -height, 0)],
        }.WithComputedNormals();
    }
}
