namespace Verdane.Engine.Physics;

/// <summary>A shape to hit, stand on or, as a trigger, enter. It follows its transform and joins the nearest body above.</summary>
[RunOrder(EarlyOrder)]
public abstract class Collider : Component, IHierarchyListener
{
    /// <summary>Physics components come alive before the game's, whose enable hooks may already push them or look for them.</summary>
    internal const int EarlyOrder = -100_000;

    private protected Collider() => Entry = new ColliderEntry(this);

    /// <summary>A trigger stops nothing and reports what overlaps it. Changing this sends no exit.</summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Entry.Leave();
            Entry.Reconsider();
        }
    }

    /// <summary>A character capsule is slowed and turned aside by a soft collider, but not stopped.</summary>
    public bool IsSoft { get; set; }

    public SurfaceMaterial Material { get; set; } = SurfaceMaterial.Default;

    /// <summary>The nearest enabled body on this object or above it.</summary>
    public Body? Body
    {
        get
        {
            for (var owner = Object; owner is not null; owner = owner.Parent)
            {
                if (owner.Get<Body>() is { } body && (body.IsLive || (body.Enabled && !owner.IsActiveInHierarchy)))
                    return body;
            }

            return null;
        }
    }

    /// <summary>Solid scenery: not a trigger, not a character, and on no body.</summary>
    public bool IsStatic => !IsTrigger && this is not CharacterCapsule && Body is null;

    public Bounds Bounds => Place()?.Bounds ?? new Bounds(Transform.Position, Transform.Position);

    internal ColliderEntry Entry { get; }

    /// <summary>The nearest point of the collider, which is the point itself when it is inside a convex one.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        if (Place() is not { } shape || !Finite.Accepts(point, "point", this))
            return point;

        // The search widens until it holds a point that nothing outside it could beat.
        var probe = Convex.Sphere(point, 0).Core;
        var furthest = Vector3.Distance(point, shape.Bounds.Center) + shape.Bounds.Size.Length();
        for (var reach = 1f; ; reach *= 4)
        {
            var nearest = shape.Separation(probe, reach);
            if (nearest.Distance <= reach || reach > furthest)
                return nearest.Distance > 0 ? nearest.Point : point;
        }
    }

    /// <summary>Casts a ray against this collider alone.</summary>
    public bool CastRay(Ray ray, out CastHit hit, float distance = float.PositiveInfinity)
    {
        hit = default;
        if (!CastPath.TryCreate(ray.Origin, ray.Direction, distance, out var path) || Place() is not { } shape
            || !shape.CastRay(path.Origin, path.Direction, path.Length, out var impact))
        {
            return false;
        }

        hit = new CastHit(this, impact);
        return true;
    }

    /// <summary>The shortest move that takes this collider out of another. One of the two must be convex.</summary>
    public bool Penetrates(Collider other, out Vector3 direction, out float depth) =>
        Penetrates(Transform.Pose, other, other.Transform.Pose, out direction, out depth);

    /// <summary>
    /// The shortest move that would take this collider out of another, if both objects were at these poses. One of the two must be convex.
    /// </summary>
    public bool Penetrates(Pose pose, Collider other, Pose otherPose, out Vector3 direction, out float depth)
    {
        (direction, depth) = (Vector3.Zero, 0);
        if (Place() is not PlacedConvex own)
        {
            var reversed = other.Place() is PlacedConvex && other.Penetrates(otherPose, this, pose, out direction, out depth);
            direction = -direction;
            return reversed;
        }

        // The other collider stays where it really is, and this one is put where it would be relative to it.
        var toReal = other.Transform.Pose * otherPose.Inverted;
        var solid = own.Solid.Within(Transform.Pose).Placed(toReal * pose);
        if (other.Place()?.Separation(solid, reach: 0) is not { Distance: < 0 } separation)
            return false;
        (direction, depth) = (toReal.Rotation.Inverted * separation.Normal, -separation.Distance);
        return true;
    }

    /// <summary>
    /// Appends the surface as world-space triangles, three corners each, with <c>Cross(b - a, c - a)</c> pointing outwards.
    /// Round shapes are faceted.
    /// </summary>
    public void AppendTriangles(List<Vector3> corners)
    {
        if (Place() is not { } shape)
            return;

        using var pieces = ListLease<int>.Take();
        shape.CollectPieces(shape.Bounds, pieces.List);
        foreach (var piece in pieces.List)
            ConvexSurface.Append(shape.Piece(piece), corners);
    }

    void IHierarchyListener.AncestryChanged()
    {
        if (Entry.Shape is null || Entry.Body != Body)
            Entry.Reconsider();
    }

    void IHierarchyListener.LayerChanged() => Entry.Reconsider();

    /// <summary>The geometry as it stands now, or null when there is none.</summary>
    internal PlacedShape? Place() => BuildShape() is { } shape && Finite.Accepts(shape.Bounds.Size, "size", this) ? shape : null;

    protected override void OnEnable()
    {
        Transform.Watch(Entry);
        Entry.Reconsider();
    }

    protected override void OnDisable()
    {
        Transform.Unwatch(Entry);
        Entry.Leave();
    }

    protected override void OnDestroy() => Entry.ForgetIgnored();

    private protected abstract PlacedShape? BuildShape();

    /// <summary>Stores a new dimension, unless it is not finite.</summary>
    private protected void Resize(ref float dimension, float value)
    {
        if (dimension == value || !Finite.Accepts(value, "size", this))
            return;
        dimension = value;
        Entry.Edited();
    }

    private protected void Resize(ref Vector3 dimension, Vector3 value)
    {
        if (dimension == value || !Finite.Accepts(value, "size", this))
            return;
        dimension = value;
        Entry.Edited();
    }
}
