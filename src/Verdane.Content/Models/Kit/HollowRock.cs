namespace Verdane.Content.Models;

/// <summary>
/// A hill with passages through it, centred on the origin. Up to the height of a wall it is one model and the rest is another, which can
/// hide: what has not been dug is then a dark mass between the passages. Where the whole hill opens up, it is rock in daylight.
/// </summary>
/// <param name="halfSize">How far the hill reaches along X and Z.</param>
/// <param name="passages">Galleries, and round rooms whose ends are one point. One that leaves the hill is a mouth.</param>
public sealed class HollowRock(Vector2 halfSize, float height, params (Vector2 From, Vector2 To, float Radius)[] passages)
{
    public const float WallHeight = 2.7f;

    /// <summary>Below the waist of whoever the hill opens for, as it opens no further down.</summary>
    private const float FootHeight = 0.7f;

    /// <summary>How far daylight lies above the dark.</summary>
    private const float Film = 0.006f;

    private const float CellSize = 1.25f;
    private const float Grain = 0.8f;
    private const float Corner = 6;

    public Vector2 HalfSize => halfSize;

    /// <summary>How far inside the hill a point is; negative beyond its foot.</summary>
    public float InsideAt(Vector2 point)
    {
        var beyond = Vector2.Abs(point) - halfSize + new Vector2(Corner);
        return Corner - Vector2.Max(beyond, Vector2.Zero).Length() - MathF.Min(MathF.Max(beyond.X, beyond.Y), 0) + Wobble(point, 4, 1) * 2;
    }

    /// <summary>How far a point is from the nearest passage; negative in one.</summary>
    public float FromPassage(Vector2 point)
    {
        var nearest = float.MaxValue;
        foreach (var (from, to, radius) in passages)
        {
            var share = from == to ? 0 : Scalar.Clamp01(Vector2.Dot(point - from, to - from) / (to - from).LengthSquared());
            nearest = MathF.Min(nearest, Vector2.Distance(point, Vector2.Lerp(from, to, share)) - radius);
        }

        return nearest + Wobble(point, 3, 2) * 0.8f;
    }

    /// <summary>The height of the turf on top, give or take a hand.</summary>
    public float TopAt(Vector2 point) => height + Swell(point);

    /// <summary>The rock up to the height of a wall, and what blocks the way.</summary>
    /// <param name="undug">What is seen of the rest by whoever is inside.</param>
    public void Walls(MeshBuilder m, Func<Vector3, Color> paint, Func<Vector2, Color> undug)
    {
        m.Group(() => Cut(DepthAt, _ => { }, (from, to) => Rise(m, from, to, [-0.5f, FootHeight, 1.8f, WallHeight], paint))).Warp(Roughen);
        Sections(m, undug);

        Cut(DepthAt, _ => { }, (from, to) =>
        {
            var middle = (from + to) / 2;
            var isOutside = InsideAt(middle) < FromPassage(middle);
            m.Barrier(0.9f, isOutside ? height : WallHeight + 0.5f, Vector2.Distance(from, to) + 0.3f).At(0.45f, 0, 0)
                .Turn(y: (to - from).OnGround().Yaw).At(middle.OnGround());
        });
        Fill(m);
    }

    /// <summary>The hill above its walls, and the roofs of its passages.</summary>
    /// <param name="cut">What is seen of the rock from outside, where the hill opens up in front of somebody.</param>
    public void Top(MeshBuilder m, Func<Vector3, Color> paint, Color turf, Func<Vector2, Color> cut)
    {
        Sections(m, cut).At(0, Film, 0).Mottle(0.12f);
        m.Group(() => Cut(
            InsideAt,
            face => m.Face(turf, [.. face.Select(point => point.OnGround(height))]),
            (from, to) => Rise(m, from, to, [WallHeight, WallHeight + 1.2f, height - 1, height], paint))).Warp(point =>
            {
                // The lowest course starts where the walls end, or one would see through between them.
                if (point.Y <= WallHeight)
                    return Roughen(point);

                var lean = 1.02f - (point.Y - WallHeight) * 0.02f;
                return Roughen(new(point.X * lean, point.Y + Swell(point.XZ), point.Z * lean));
            });

        m.Group(() => Cut(
            point => MathF.Min(InsideAt(point), 0.6f - FromPassage(point)),
            face => m.Face(paint(Vector3.Up * WallHeight), [.. face.Select(point => point.OnGround())]).InsideOut(),
            (_, _) => { })).Warp(point => point with
            {
                Y = WallHeight - 0.6f + MathF.Min(MathF.Max(0.6f - FromPassage(point.XZ), 0), 2.6f) * 0.55f,
            }).Jitter(0.2f);
    }

    /// <summary>Moves what lies close together alike, or the rock would fold over itself.</summary>
    private static Vector3 Roughen(Vector3 point)
    {
        var (x, y) = ((point.X + point.Y * 2) / Grain, (point.Z - point.Y) / Grain);
        return point + 0.6f * (new Vector3(Noise.At(x, y, 1), Noise.At(x, y, 2), Noise.At(x, y, 3)) - new Vector3(0.5f));
    }

    /// <summary>How far a point is inside rock that has not been dug.</summary>
    private float DepthAt(Vector2 point) => MathF.Min(InsideAt(point), FromPassage(point));

    /// <summary>The undug rock cut across, level with the top of the walls and near the ground.</summary>
    private Piece Sections(MeshBuilder m, Func<Vector2, Color> paint) => m.Group(() => Cut(
        DepthAt,
        face =>
        {
            foreach (var height in (ReadOnlySpan<float>)[FootHeight, WallHeight])
                m.Face(paint((face[0] + face[1] + face[2]) / 3), [.. face.Select(point => point.OnGround(height))]);
        },
        (_, _) => { })).Warp(Roughen);

    private float Swell(Vector2 point) => Scalar.Smooth(0, 5, InsideAt(point)) * (0.6f + Wobble(point, 5, 3) * 2);

    private static float Wobble(Vector2 point, float size, int seed) => Noise.Layered(point.X / size, point.Y / size, 2, seed) - 0.5f;

    private static void Rise(MeshBuilder m, Vector2 from, Vector2 to, ReadOnlySpan<float> courses, Func<Vector3, Color> paint)
    {
        for (var i = 1; i < courses.Length; i++)
        {
            var (bottom, top) = (courses[i - 1], courses[i]);
            m.Face(paint(((from + to) / 2).OnGround(bottom)),
                from.OnGround(bottom), to.OnGround(bottom), to.OnGround(top), from.OnGround(top));
        }
    }

    /// <summary>Blocks the middle of thick rock, row by row.</summary>
    private void Fill(MeshBuilder m)
    {
        for (var z = -halfSize.Y; z < halfSize.Y; z += CellSize)
        {
            var start = float.NaN;
            for (var x = -halfSize.X; x <= halfSize.X + CellSize; x += CellSize)
            {
                if (DepthAt(new Vector2(x, z)) > 0.8f)
                {
                    start = float.IsNaN(start) ? x : start;
                }
                else if (!float.IsNaN(start))
                {
                    m.Barrier(x - start, height, CellSize).At((start + x - CellSize) / 2, 0, z);
                    start = float.NaN;
                }
            }
        }
    }

    /// <summary>
    /// Gives the parts of the plane where <paramref name="depth"/> is above zero as convex faces that look up, and their rim as lines that
    /// have it on their right.
    /// </summary>
    private void Cut(Func<Vector2, float> depth, Action<List<Vector2>> face, Action<Vector2, Vector2> rim)
    {
        var reach = halfSize + new Vector2(3);
        for (var z = -reach.Y; z < reach.Y; z += CellSize)
        {
            for (var x = -reach.X; x < reach.X; x += CellSize)
            {
                Vector2 At(int right, int up) => new(x + right * CellSize, z + up * CellSize);
                CutTriangle(At(0, 0), At(0, 1), At(1, 1));
                CutTriangle(At(0, 0), At(1, 1), At(1, 0));
            }
        }

        void CutTriangle(params ReadOnlySpan<Vector2> corners)
        {
            var inside = new List<Vector2>();
            Vector2? leaves = null, enters = null;
            for (var i = 0; i < 3; i++)
            {
                var (here, next) = (corners[i], corners[(i + 1) % 3]);
                var (depthHere, depthNext) = (depth(here), depth(next));
                if (depthHere > 0)
                    inside.Add(here);
                if (depthHere > 0 == depthNext > 0)
                    continue;

                var crossing = Vector2.Lerp(here, next, depthHere / (depthHere - depthNext));
                inside.Add(crossing);
                if (depthHere > 0)
                    leaves = crossing;
                else
                    enters = crossing;
            }

            if (inside.Count > 2)
                face(inside);
            if (leaves is { } from && enters is { } to)
                rim(from, to);
        }
    }
}
