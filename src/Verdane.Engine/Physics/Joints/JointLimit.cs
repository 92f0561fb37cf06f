namespace Verdane.Engine.Physics;

/// <summary>How far a limited axis goes. A plain number is a limit that nothing bounces off.</summary>
/// <param name="Value">In metres or degrees.</param>
/// <param name="Bounciness">The share of their speed with which bodies come back from a hard limit.</param>
/// <param name="ContactDistance">
/// How near the limit they must be for the joint to mind it. With 0 it always does, so however fast they are, they stop in time.
/// </param>
public readonly record struct JointLimit(float Value, float Bounciness = 0, float ContactDistance = 0)
{
    /// <summary>Finite exactly when every member is.</summary>
    internal float Checksum => Value + Bounciness + ContactDistance;

    /// <summary>This limit on the other side of zero.</summary>
    internal JointLimit Opposite => this with { Value = -Value };

    /// <summary>At half a turn the angle wraps round, so a limit there could be stepped over.</summary>
    internal JointLimit InRadians => this with
    {
        Value = Scalar.Clamp(Value, -177, 177) * Scalar.ToRadians, ContactDistance = ContactDistance * Scalar.ToRadians,
    };

    public static implicit operator JointLimit(float value) => new(value);
}
