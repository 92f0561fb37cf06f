namespace Verdane.Engine.Physics;

/// <summary>
/// A sprung wheel that feels for the ground with a ray and carries the nearest body above it. Its object marks the hub with the
/// spring fully compressed, and it rolls along that object's Z axis.
/// </summary>
public sealed class Wheel : Component
{
    private static readonly SpringDrive Suspension = new(Spring: 35000, Damper: 3500);

    private readonly CastHit[] hits = new CastHit[8];
    private Body? body;
    private float extension;

    /// <summary>Radians a second, positive when rolling forwards.</summary>
    private float angularSpeed;
    private float rolledDegrees;

    public float Radius { get; set; } = 0.35f;

    /// <summary>How far the hub drops below the object when the wheel hangs free.</summary>
    public float Travel { get; set; } = 0.3f;

    /// <summary>The greatest force along the ground, as a multiple of the load.</summary>
    public float Grip { get; set; } = 1.2f;

    /// <summary>Degrees, positive to the right.</summary>
    public float SteerAngle { get; set; }

    public float MotorTorque { get; set; }

    public float BrakeTorque { get; set; }

    /// <summary>Null while the wheel is in the air.</summary>
    public WheelContact? Ground { get; private set; }

    /// <summary>Where to draw the wheel: sprung, steered and rolled.</summary>
    public Pose HubPose =>
        new(Transform.Position - Transform.Up * extension, Transform.Rotation * Quaternion.FromEuler(rolledDegrees, SteerAngle, 0));

    internal void Roll(float step)
    {
        body = body.OrNull() ?? GetInParents<Body>();
        (Ground, extension) = (null, Travel);
        var isSound = Finite.Accepts(SteerAngle + MotorTorque + BrakeTorque, "input of a wheel", this);
        if (isSound && body is { IsLive: true } && FindGround() is { } hit)
        {
            extension = MathF.Max(0, hit.Distance - Radius);
            Ground = Carry(body, hit, step);
        }

        rolledDegrees = (rolledDegrees + angularSpeed * step * Scalar.ToDegrees) % 360;
    }

    protected override void OnEnable() => PhysicsSystem.Current.Wheels.Add(this);

    protected override void OnDisable() => PhysicsSystem.Current.Wheels.Remove(this);

    private CastHit? FindGround()
    {
        var layers = PhysicsWorld.LayersCollidingWith(Object.Layer);
        var count = Probe.CastRayAll(Transform.Position, -Transform.Up, hits, Travel + Radius, layers, triggers: false);
        foreach (var hit in hits.AsSpan(0, count))
        {
            if (hit.Collider.Entry.Body != body)
                return hit;
        }

        return null;
    }

    private WheelContact Carry(Body carried, in CastHit hit, float step)
    {
        var velocity = carried.VelocityAt(hit.Point) - (hit.Body?.VelocityAt(hit.Point) ?? Vector3.Zero);
        var springForce = Suspension.Spring * (Travel - extension) - Suspension.Damper * Vector3.Dot(velocity, hit.Normal);
        var load = Scalar.Clamp(springForce, 0, Suspension.MaxForce);
        var forward = (Transform.Rotation * Quaternion.FromYaw(SteerAngle) * Vector3.Forward).OnPlane(hit.Normal).Normalized;
        var side = Vector3.Cross(hit.Normal, forward);
        var speed = Vector3.Dot(velocity, forward);

        // The force that would stop this wheel's share of the mass within a few steps; any quicker and the body would rock.
        var stopping = MathF.Min(load / 9.81f, carried.Mass / 4) * 0.4f / step;
        var braking = MathF.Abs(BrakeTorque) / Radius;
        var slopePull = Vector3.Dot(PhysicsWorld.Gravity, forward) * load / 9.81f;
        var wanted = new Vector2(
            -Vector3.Dot(velocity, side) * stopping,
            MotorTorque / Radius - Scalar.Clamp(speed * stopping + slopePull, -braking, braking));
        var given = wanted.LimitedTo(load * Grip);
        carried.PushAt(hit.Normal * load + side * given.X + forward * given.Y, hit.Point);

        angularSpeed = speed / Radius;
        var slip = (wanted.Y - given.Y) / MathF.Max(wanted.Length(), 1e-3f);
        return new WheelContact(hit.Collider, hit.Point, hit.Normal, load, slip);
    }
}
