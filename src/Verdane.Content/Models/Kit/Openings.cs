namespace Verdane.Content.Models;

/// <summary>Cuts windows and doorways into finished walls.</summary>
public static class Openings
{
    /// <summary>
    /// Cuts a rectangular hole right through whatever was made last, as seen along Z. The cut edges stay open, so put a frame around them.
    /// </summary>
    /// <param name="piece">A piece at the end of the model.</param>
    /// <param name="x">The middle of the hole.</param>
    /// <param name="bottom">The height of its lower edge.</param>
    public static Piece Pierce(this Piece piece, float x, float bottom, float width, float height)
    {
        // Each edge cuts off what lies beyond it, and only what is left after the last one has to go.
        Vector3[] edges = [new(-1, 0, width / 2 - x), new(1, 0, width / 2 + x), new(0, -1, -bottom), new(0, 1, bottom + height)];
        var corners = piece.Corners.ToArray();
        piece.Builder.Corners.RemoveRange(piece.FirstCorner, piece.EndCorner - piece.FirstCorner);
        for (var i = 0; i < corners.Length; i += 3)
        {
            Corner[] rest = corners[i..(i + 3)];
            if (Array.Exists(edges, edge => Array.TrueForAll(rest, corner => Beyond(edge, corner) >= 0)))
            {
                piece.Builder.Corners.AddRange(rest);
                continue;
            }

            foreach (var edge in edges)
            {
                AddFan(piece.Builder, Cut(rest, edge, side: 1));
                rest = Cut(rest, edge, side: -1);
            }
        }

        return piece.Builder.Since(piece);
    }

    private static float Beyond(Vector3 edge, in Corner corner) => corner.Position.X * edge.X + corner.Position.Y * edge.Y - edge.Z;

    /// <summary>The part of a convex face that lies beyond an edge (1), or short of it (-1).</summary>
    private static Corner[] Cut(Corner[] face, Vector3 edge, int side)
    {
        var kept = new List<Corner>();
        for (var i = 0; i < face.Length; i++)
        {
            var (corner, next) = (face[i], face[(i + 1) % face.Length]);
            var (here, there) = (Beyond(edge, corner) * side, Beyond(edge, next) * side);
            if (here >= 0)
                kept.Add(corner);
            if (here * there < 0)
                kept.Add(Between(corner, next, here / (here - there)));
        }

        return [.. kept];
    }

    private static Corner Between(Corner first, Corner second, float share) => first with
    {
        Position = Vector3.Lerp(first.Position, second.Position, share),
        Color = Color.Mix(first.Color, second.Color, share),
        Glow = float.Lerp(first.Glow, second.Glow, share),
    };

    private static void AddFan(MeshBuilder m, Corner[] face)
    {
        for (var i = 2; i < face.Length; i++)
        {
            if (Vector3.Cross(face[i - 1].Position - face[0].Position, face[i].Position - face[0].Position).LengthSquared() > 1e-12f)
                m.Corners.AddRange([face[0], face[i - 1], face[i]]);
        }
    }
}
