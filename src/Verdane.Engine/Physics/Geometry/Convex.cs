using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>One convex solid, already placed, turned and scaled. Every collider is made of one or more of them.</summary>
internal readonly record struct Convex(
    ConvexKind Kind, Vector3 Center, Vector3 A, Vector3 B, Vector3 C, float Radius = 0, Vector3[]? Points = null) : ISupportMappable
{
    /// <summary>No solid is thinner than twice this, so that each has a volume and an inside.</summary>
    public const float LeastHalfSize = 0.0005f;

    /// <summary>This solid without its rounding. Distances between cores are exact where those between curves only converge.</summary>
    public Convex Core => this with { Radius = 0 };

    public Vector3 FaceNormal
    {
        get
        {
            var normal = Vector3.Cross(B - A, C - A);
            return normal / MathF.Max(normal.Length(), 1e-20f);
        }
    }

    public Bounds Bounds => Kind switch
    {
        ConvexKind.Capsule => Bounds.Reaching(Center, Vector3.Abs(A) + new Vector3(Radius)),
        ConvexKind.Box => Bounds.Reaching(Center, Vector3.Abs(A) + Vector3.Abs(B) + Vector3.Abs(C)),
        ConvexKind.Triangle => Bounds.OfPoints([Center + A, Center + B, Center + C]),
        _ => HullBounds(),
    };

    public static Convex Sphere(Vector3 center, float radius) => Capsule(center, Vector3.Zero, radius);

    public static Convex Capsule(Vector3 center, Vector3 halfAxis, float radius) =>
        new(ConvexKind.Capsule, center, halfAxis, default, default, MathF.Max(radius, LeastHalfSize));

    public static Convex CapsuleBetween(Vector3 start, Vector3 end, float radius) => Capsule((start + end) / 2, (end - start) / 2, radius);

    public static Convex Box(Vector3 center, Vector3 halfSize, Quaternion rotation)
    {
        var half = Vector3.Max(Vector3.Abs(halfSize), new Vector3(LeastHalfSize));
        var axes = Matrix4x4.CreateFromQuaternion(rotation);
        return new Convex(ConvexKind.Box, center, axes.X.AsVector3() * half.X, axes.Y.AsVector3() * half.Y, axes.Z.AsVector3() * half.Z);
    }

    public static Convex Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var center = (a + b + c) / 3;
        return new Convex(ConvexKind.Triangle, center, a - center, b - center, c - center);
    }

    /// <summary>The solid made larger or smaller about its centre.</summary>
    public Convex Scaled(float scale) => this with { A = A * scale, B = B * scale, C = C * scale, Radius = Radius * scale };

    public Convex At(Vector3 center) => this with { Center = center };

    /// <summary>The radius is left as it is, so a capsule takes only matrices that do not scale.</summary>
    public Convex Transformed(in Matrix4x4 matrix) => this with
    {
        Center = Vector3.Transform(Center, matrix),
        A = Vector3.TransformNormal(A, matrix),
        B = Vector3.TransformNormal(B, matrix),
        C = Vector3.TransformNormal(C, matrix),
    };

    /// <summary>Takes the solid from the space of a frame to the space around it.</summary>
    public Convex Placed(Pose frame) => Transformed(Matrix4x4.CreateFromQuaternion(frame.Rotation) with { Translation = frame.Position });

    /// <summary>The solid as seen from a frame.</summary>
    public Convex Within(Pose frame) => At(Center - frame.Position).Transformed(Matrix4x4.CreateFromQuaternion(frame.Rotation.Inverted));

    /// <summary>Whether it differs from another by less than a millimetre.</summary>
    public bool Resembles(in Convex other)
    {
        const float tolerance = 1e-3f;
        return Kind == other.Kind && Points == other.Points && MathF.Abs(Radius - other.Radius) <= tolerance
            && Vector3.DistanceSquared(Center, other.Center) + Vector3.DistanceSquared(A, other.A) + Vector3.DistanceSquared(B, other.B)
            + Vector3.DistanceSquared(C, other.C) <= tolerance * tolerance;
    }

    /// <summary>The point of the solid that lies furthest in a direction.</summary>
    public Vector3 Furthest(Vector3 direction)
    {
        var alongA = Vector3.Dot(direction, A);
        if (Kind == ConvexKind.Capsule)
        {
            var end = alongA < 0 ? Center - A : Center + A;
            return Radius == 0 ? end : end + direction * (Radius / MathF.Max(direction.Length(), 1e-20f));
        }

        var alongB = Vector3.Dot(direction, B);
        var alongC = Vector3.Dot(direction, C);
        return Center + Kind switch
        {
            ConvexKind.Box => (alongA < 0 ? -A : A) + (alongB < 0 ? -B : B) + (alongC < 0 ? -C : C),
            ConvexKind.Triangle => alongA >= alongB && alongA >= alongC ? A : alongB >= alongC ? B : C,
            _ => FurthestHullPoint(new Vector3(alongA, alongB, alongC)),
        };
    }

    public void SupportMap(in JVector direction, out JVector result) => result = Furthest(direction);

    public void GetCenter(out JVector point) => point = Center;

    private Vector3 FurthestHullPoint(Vector3 direction)
    {
        var best = Vector3.Zero;
        var bestReach = float.NegativeInfinity;
        foreach (var point in Points!)
        {
            var reach = Vector3.Dot(point, direction);
            if (reach > bestReach)
                (best, bestReach) = (point, reach);
        }

        return A * best.X + B * best.Y + C * best.Z;
    }

    private Bounds HullBounds()
    {
        var bounds = new Bounds(Center, Center);
        foreach (var point in Points!)
        {
            var placed = Center + A * point.X + B * point.Y + C * point.Z;
            bounds = bounds.Including(placed);
        }

        return bounds;
    }
}
