/*
 * Welds a builder's loose triangle corners into an indexed mesh. ToMesh orders the corners, works
 * out their normals, then looks each one up in a dictionary, so the first of its kind adds a
 * vertex and later ones reuse its index. Glow and skin arrays stay empty when the model has
 * neither.
 */
namespace Verdane.Content.Models;

/// <summary>Turns a builder's triangles into a mesh that the engine can draw.</summary>
public static class MeshBaking
{
    /// <summary>Corners that agree in everything become one vertex. A skinned mesh still needs its bind poses.</summary>
    public static Mesh ToMesh(this MeshBuilder m, string name)
    {
        var clear = m.Corners.Count(corner => corner.IsClear);
        // The sort is stable and puts clear corners last, so triangles whose three corners share
        // the flag stay whole, in their old order.
        var corners = clear > 0 ? [.. m.Corners.OrderBy(corner => corner.IsClear)] : m.All.Corners;
        var normals = Normals.Of(corners);
        var indices = new int[corners.Length];
        var vertices = new List<Vertex>();
        var known = new Dictionary<Vertex, int>();
        for (var i = 0; i < corners.Length; i++)
        {
            // Rounding lets normals that differ only by float error share a vertex.
            var normal = Vector3.Round(normals[i] * 1024) / 1024;
            var vertex = new Vertex(corners[i].Position, normal, corners[i].Color, corners[i].Glow, corners[i].Bones);
            if (!known.TryGetValue(vertex, out indices[i]))
            {
                known[vertex] = indices[i] = vertices.Count;
                vertices.Add(vertex);
            }
        }

        return new Mesh
        {
            Name = name,
            Positions = [.. vertices.Select(vertex => vertex.Position)],
            Normals = [.. vertices.Select(vertex => vertex.Normal)],
            Colors = [.. vertices.Select(vertex => vertex.Color)],
            Glow = vertices.Exists(vertex => vertex.Glow != 0) ? [.. vertices.Select(vertex => vertex.Glow)] : [],
            Skin = m.IsSkinned ? [.. vertices.Select(vertex => SkinOf(vertex.Bones))] : [],
            Indices = indices,
            ClearIndexCount = clear,
        };
    }

    private static VertexSkin SkinOf(BoneBlend bones) => VertexSkin.Between(bones.First, bones.Second, bones.Blend);

    /// <summary>
    /// Equality compares each field, so a colour seam or hard edge keeps separate vertices.
    /// </summary>
    private readonly record struct Vertex(Vector3 Position, Vector3 Normal, Color Color, float Glow, BoneBlend Bones);
}
