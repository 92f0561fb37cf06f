namespace Verdane.Engine.Physics;

/// <summary>Two solid colliders touching, as seen from the side that is being told.</summary>
public struct Contact
{
    public Collider Own { readonly get; internal set; }

    public Collider Other { readonly get; internal set; }

    public readonly Body? OtherBody => Other.Body;

    /// <summary>Where they touch, in the world. On exit it is the last point known.</summary>
    public Vector3 Point { readonly get; internal set; }

    /// <summary>Points from the other collider towards this one.</summary>
    public Vector3 Normal { readonly get; internal set; }

    /// <summary>What this side received along the normal during the step.</summary>
    public Vector3 Impulse { readonly get; internal set; }

    /// <summary>The other side's velocity less this side's, before they met.</summary>
    public Vector3 RelativeVelocity { readonly get; internal set; }

    internal readonly Contact Reversed =>
        this with { Own = Other, Other = Own, Normal = -Normal, Impulse = -Impulse, RelativeVelocity = -RelativeVelocity };
}
