using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>The ways to push a body. None of them affects one that is kinematic or inactive.</summary>
public static class BodyForces
{
    public static void Push(this Body body, Vector3 amount, PushKind kind = PushKind.Force)
    {
        if (Finite.Accepts(amount, "force", body))
            Apply(body, IgnoresMass(kind) ? amount * body.Mass : amount, Vector3.Zero, kind);
    }

    public static void PushAt(this Body body, Vector3 amount, Vector3 point, PushKind kind = PushKind.Force)
    {
        if (!Finite.Accepts(amount, "force", body) || !Finite.Accepts(point, "point of a force", body))
            return;
        var linear = IgnoresMass(kind) ? amount * body.Mass : amount;
        Apply(body, linear, Vector3.Cross(point - body.WorldCenterOfMass, linear), kind);
    }

    /// <summary>Applies a torque about the world's axes.</summary>
    public static void Twist(this Body body, Vector3 amount, PushKind kind = PushKind.Force)
    {
        if (!Finite.Accepts(amount, "torque", body))
            return;
        var rotation = body.Rotation;
        var torque = IgnoresMass(kind) ? rotation * (Vector3)JVector.Transform(rotation.Inverted * amount, body.Weigh().Inertia) : amount;
        Apply(body, Vector3.Zero, torque, kind);
    }

    /// <summary>
    /// Pushes away from a blast, fading to nothing at its radius (or not at all, for a radius of 0). With
    /// <paramref name="lift"/>, the push comes from that far below the blast, which tosses things upwards.
    /// </summary>
    public static void Blast(this Body body, float strength, Vector3 origin, float radius, float lift = 0, PushKind kind = PushKind.Force)
    {
        if (!Finite.Accepts(origin * (strength + radius + lift), "blast", body))
            return;

        var point = body.WorldCenterOfMass;
        foreach (var entry in body.Motion.Parts.Entries)
        {
            var nearest = entry.Collider.ClosestPoint(origin);
            if (nearest != origin && Vector3.DistanceSquared(nearest, origin) < Vector3.DistanceSquared(point, origin))
                point = nearest;
        }

        var fade = radius > 0 ? Scalar.Clamp01(1 - Vector3.Distance(point, origin) / radius) : 1;
        body.PushAt((point - origin + Vector3.Up * lift).Normalized * (strength * fade), point, kind);
    }

    private static bool IgnoresMass(PushKind kind) => kind is PushKind.Acceleration or PushKind.VelocityChange;

    private static void Apply(Body body, Vector3 linear, Vector3 angular, PushKind kind)
    {
        if (!body.Motion.IsSimulated || (linear == Vector3.Zero && angular == Vector3.Zero))
            return;

        var rigid = body.Motion.TakeEdits();
        body.Motion.Wake();
        if (kind is PushKind.Force or PushKind.Acceleration)
        {
            body.Motion.Force += linear;
            body.Motion.Torque += angular;
        }
        else
        {
            rigid.Velocity += (JVector)(linear / body.Mass);
            rigid.AngularVelocity += JVector.Transform(angular, rigid.Data.InverseInertiaWorld);
        }
    }
}
