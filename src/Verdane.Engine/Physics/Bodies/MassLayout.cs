using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>How the mass of some solids of equal density is spread: their volume, its centre, and the inertia about that centre.</summary>
internal readonly record struct MassLayout(float Volume, Vector3 Center, JSymmetricMatrix Inertia)
{
    public static MassLayout Of(in Convex solid)
    {
        if (solid.Kind == ConvexKind.Capsule)
        {
            // A ball smeared along the axis: close enough to a capsule, and exact for a sphere.
            var radiusSquared = solid.Radius * solid.Radius;
            var volume = MathF.PI * radiusSquared * (4 * solid.Radius / 3 + 2 * solid.A.Length());
            var inertia = JSymmetricMatrix.Identity * (0.4f * radiusSquared) + PointInertia(solid.A) * 0.4f;
            return new MassLayout(volume, solid.Center, inertia * volume);
        }

        // A hull is weighed as the box around it.
        var box = solid.Kind == ConvexKind.Box ? solid : Convex.Box(solid.Center, solid.Bounds.HalfSize, Quaternion.Identity);
        var boxVolume = 8 * box.A.Length() * box.B.Length() * box.C.Length();
        return new MassLayout(boxVolume, box.Center, (PointInertia(box.A) + PointInertia(box.B) + PointInertia(box.C)) * (boxVolume / 3));
    }

    public MassLayout With(in MassLayout other)
    {
        var volume = Volume + other.Volume;
        var center = (Center * Volume + other.Center * other.Volume) / volume;
        var shift = PointInertia(Center - center) * Volume + PointInertia(other.Center - center) * other.Volume;
        return new MassLayout(volume, center, Inertia + other.Inertia + shift);
    }

    private static JSymmetricMatrix PointInertia(Vector3 offset) =>
        JSymmetricMatrix.Identity * offset.LengthSquared() - JSymmetricMatrix.Outer(offset);
}
