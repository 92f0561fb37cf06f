using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>
/// A picture laid over the meshes and terrain around its object, whose forward direction points out of the surface. It is shaped when
/// first drawn after being enabled and then moves with its object, so parent it to what was hit. With nothing under it, it is flat.
/// </summary>
public class SurfaceMark : MeshVisual
{
    private const float Lift = 0.012f;

    /// <summary>A mark no wider than this need not follow the surface, and so can be drawn in one call with all others like it.</summary>
    private const float WidestFlat = 0.25f;

    /// <summary>How far before and behind its object the mark of a hit is looked for, in metres.</summary>
    private const float FurthestBack = 0.1f;
    private const float FurthestOn = 0.7f;

    /// <summary>How far out of the struck face its mark may lie, in metres, so as not to sink into what is beside that.</summary>
    private const float HighestBump = 0.02f;

    private static readonly Mesh Square = new Mesh
    {
        Name = "Flat mark",
        Positions = [new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0), new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0)],
        Uvs = [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY],
        Indices = [0, 1, 2, 0, 2, 3],
    }.WithComputedNormals();

    private static readonly List<Vector3> Surface = [];

    /// <summary>For each triangle of the surface, the place of its visual among all.</summary>
    private static readonly List<int> Owners = [];

    private static readonly List<Vector3> Polygon = [];
    private static readonly List<Vector3> Clipped = [];

    private readonly List<Vector3> corners = [];
    private readonly Mesh shape = new() { Name = "Mark" };
    private Matrix4x4 fit = Matrix4x4.Identity;

    /// <summary>What the mark of a hit lies on and moves with, which may sway within a collider that stands still.</summary>
    private Visual? bearer;
    private bool isShaped;

    public SurfaceMark() => CastsShadows = false;

    /// <summary>Width, height and depth of the box, centred on the object, within which surfaces are marked.</summary>
    public Vector3 Size { get; set; } = new(1, 1, 0.5f);

    /// <summary>The layers that it is laid over.</summary>
    public LayerMask Layers { get; set; } = LayerMask.All;

    /// <summary>What was hit. It is marked whatever its layer is.</summary>
    public SceneObject? Struck { get; set; }

    /// <summary>
    /// For the mark of a hit, the way of what left it, in the object's axes. What stopped that may be wider than the thing looks, so the mark
    /// goes on to what is seen there, and moves with that. If nothing is, there is no mark.
    /// </summary>
    public Vector3? Way { get; set; }

    private protected override Matrix4x4 MeshToWorld => fit * (bearer ?? this).Transform.Matrix;

    /// <summary>Shapes it anew when it is next drawn, after it was moved to another place.</summary>
    public void Reshape()
    {
        isShaped = false;
        Stir();
    }

    internal override void Collect(CameraView view)
    {
        if (!isShaped)
            Shape();

        if (bearer is not { IndexInWorld: < 0 })
            base.Collect(view);
    }

    internal override void CollectSurface(Bounds box, List<Vector3> corners)
    {
        // Marks are not laid on marks.
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Reshape();
    }

    protected override void OnDisable()
    {
        LieOn(null);
        base.OnDisable();
    }

    private static void ClipPolygon(Vector3 normal, float limit)
    {
        Clipped.Clear();
        for (var i = 0; i < Polygon.Count; i++)
        {
            var (from, to) = (Polygon[i], Polygon[(i + 1) % Polygon.Count]);
            var (fromInside, toInside) = (limit - Vector3.Dot(from, normal), limit - Vector3.Dot(to, normal));
            if (fromInside >= 0)
                Clipped.Add(from);

            if (fromInside >= 0 != toInside >= 0)
                Clipped.Add(Vector3.Lerp(from, to, fromInside / (fromInside - toInside)));
        }

        Polygon.Clear();
        Polygon.AddRange(Clipped);
    }

    /// <summary>Shapes it at once, before what was hit moves on.</summary>
    protected void Shape()
    {
        var place = Transform.Matrix;
        LieOn(Way is { } way ? Follow(Transform.Rotation * way, ref place) : null);
        if (Way is null)
        {
            CollectSurfaces(Bounds.Around(Vector3.Zero, Size).Transformed(place));
        }
        else if (bearer is null)
        {
            (Mesh, isShaped) = (null, true);
            return;
        }

        if (!Matrix4x4.Invert((bearer ?? this).Transform.Matrix, out var toBearer) || !Matrix4x4.Invert(place, out var toLocal))
            return;

        foreach (ref var corner in CollectionsMarshal.AsSpan(Surface))
            corner = Vector3.Transform(corner, toLocal);

        corners.Clear();
        for (var i = 0; i < Surface.Count; i += 3)
            Cover(Surface[i], Surface[i + 1], Surface[i + 2]);

        var lift = Vector3.UnitZ * (Lift / new Vector3(place.M31, place.M32, place.M33).Length());
        if (corners.Count == 0 || MathF.Max(Size.X, Size.Y) * Transform.WorldScale.X <= WidestFlat)
        {
            var top = corners.Count > 0 ? MathF.Min(corners.Max(static corner => corner.Z), Way is null ? Size.Z : HighestBump) : 0;
            (Mesh, fit) = (Square, Matrix4x4.CreateScale(Size with { Z = 1 }) * Matrix4x4.CreateTranslation(lift + Vector3.UnitZ * top));
        }
        else
        {
            WriteShape(lift);
        }

        fit *= place * toBearer;
        isShaped = true;
    }

    /// <summary>Puts the mark on the first face that is seen along the way, turned as that is, and returns what the face belongs to.</summary>
    private Visual? Follow(Vector3 way, ref Matrix4x4 place)
    {
        // Wide enough for whatever else the mark will cover there.
        var start = Transform.Position - way * FurthestBack;
        var reach = (Size * Transform.WorldScale).Length() / 2;
        CollectSurfaces(new Bounds(start, start).Including(Transform.Position + way * FurthestOn).Grown(reach));
        var (nearest, face, owner) = (FurthestBack + FurthestOn, Vector3.Zero, -1);
        for (var i = 0; i < Surface.Count; i += 3)
        {
            var (a, b, c) = (Surface[i] - start, Surface[i + 1] - start, Surface[i + 2] - start);
            var normal = Vector3.Cross(b - a, c - a);
            var distance = Vector3.Dot(a, normal) / Vector3.Dot(way, normal);
            if (Vector3.Dot(way, normal) < 0 && distance >= 0 && distance < nearest
                && Vector3.Dot(way, Vector3.Cross(a, b)) <= 0 && Vector3.Dot(way, Vector3.Cross(b, c)) <= 0
                && Vector3.Dot(way, Vector3.Cross(c, a)) <= 0)
            {
                (nearest, face, owner) = (distance, normal / normal.Length(), Owners[i / 3]);
            }
        }

        place.Translation = Vector3.Zero;
        place *= Matrix4x4.CreateFromQuaternion(Quaternion.Between(Transform.Forward, face))
            * Matrix4x4.CreateTranslation(start + way * nearest);
        return owner < 0 ? null : RenderWorld.Current.Visuals[owner];
    }

    private void LieOn(Visual? seen)
    {
        bearer?.Transform.Unwatch(this);
        bearer = seen;
        bearer?.Transform.Watch(this);
    }

    private bool CanBeMarked(SceneObject seen) => Layers.Contains(seen.Layer) || (Struck is not null && seen.IsInside(Struck));

    private void CollectSurfaces(Bounds box)
    {
        Surface.Clear();
        Owners.Clear();
        var visuals = RenderWorld.Current.Visuals;
        for (var i = 0; i < visuals.Count; i++)
        {
            if ((visuals.RestingBox(i) is { } resting && !resting.Overlaps(box)) || !CanBeMarked(visuals[i].Object))
                continue;

            if (Way is null)
                visuals[i].CollectSurface(box, Surface);
            else
                visuals[i].CollectThings(box, Surface);

            while (Owners.Count < Surface.Count / 3)
                Owners.Add(i);
        }
    }

    /// <summary>Adds the piece of a triangle that lies in the box, unless it is turned so far aside that the picture would smear.</summary>
    private void Cover(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        var box = new Bounds(a, a).Including(b).Including(c);
        if (normal.Z <= normal.Length() * 0.2f || !box.Overlaps(Bounds.Around(Vector3.Zero, Size)))
            return;

        Polygon.Clear();
        Polygon.AddRange(a, b, c);
        foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
        {
            ClipPolygon(axis, Vector3.Dot(Size, axis) / 2);
            ClipPolygon(-axis, Vector3.Dot(Size, axis) / 2);
        }

        for (var i = 2; i < Polygon.Count; i++)
            corners.AddRange(Polygon[0], Polygon[i - 1], Polygon[i]);
    }

    private void WriteShape(Vector3 lift)
    {
        if (shape.Positions.Length < corners.Count)
        {
            var room = corners.Count * 2;
            (shape.Positions, shape.Normals, shape.Uvs) = (new Vector3[room], new PackedDirection[room], new Vector2[room]);
            shape.Indices = [.. Enumerable.Range(0, room)];
        }

        for (var i = 0; i < corners.Count; i++)
        {
            shape.Positions[i] = corners[i] + lift;
            shape.Uvs[i] = new Vector2(0.5f - corners[i].X / Size.X, 0.5f - corners[i].Y / Size.Y);
            var first = i - i % 3;
            var normal = Vector3.Cross(corners[first + 1] - corners[first], corners[first + 2] - corners[first]);
            shape.Normals[i] = normal == Vector3.Zero ? Vector3.UnitZ : normal / normal.Length();
        }

        shape.MarkChanged(corners.Count, corners.Count);
        (Mesh, fit) = (shape, Matrix4x4.Identity);
    }
}
