/*
 * Gives a thrown body its place, velocity and spin. Derived emitters choose the object in Emit,
 * then pass its body to Launch, which does nothing without one.
 */
namespace Verdane.Game.Pellam;

/// <summary>Throws casings or rounds out of a gun, to its right.</summary>
public abstract class PLMGunEmitterBase : Component
{
    public float LaunchRadius { get; set; } = 0.05f;

    public float MinVelocity { get; set; } = 4;

    public float MaxVelocity { get; set; } = 6;

    /// <summary>Radians a second, about the thing's own axes.</summary>
    public Vector3 MinAngularVelocity { get; set; } = new(0, 8, 0);

    public Vector3 MaxAngularVelocity { get; set; } = new(0, 10, 0);

    [Wired] public Template Prefab { get; set; }

    public PLMGunBase? Gun { get; set; }

    public abstract void Emit();

    public virtual void Launch(Body? body)
    {
        if (body is null)
            return;

        body.Pose = Transform.Pose;
        var spread = Rng.InCircle() * LaunchRadius;
        // The spread is added before the speed multiplies it, so a faster throw strays by the same
        // angle.
        body.Velocity = (Transform.Right + new Vector3(0, spread.X, spread.Y)) * Rng.Range(MinVelocity, MaxVelocity);
        // Drawn about the body's own axes, then turned into world space, so the pose must be set
        // first.
        body.AngularVelocity = body.Rotation * new Vector3(
            Rng.Range(MinAngularVelocity.X, MaxAngularVelocity.X),
            Rng.Range(MinAngularVelocity.Y, MaxAngularVelocity.Y),
            Rng.Range(MinAngularVelocity.Z, MaxAngularVelocity.Z));
    }
}
