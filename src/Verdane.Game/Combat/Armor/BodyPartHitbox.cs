namespace Verdane.Game.Combat;

/// <summary>Says which body part and surface a collider is.</summary>
public sealed class BodyPartHitbox : Component
{
    public SimplifiedBodyPart BodyPart { get; init; }

    public HitSurfaceType SurfaceType { get; init; }

    /// <summary>The collider of this object, unless another is given.</summary>
    public Collider Collider
    {
        get => field ??= Require<Collider>();
        init;
    }

    public void SetColliderActive(bool active) => Collider.Enabled = active;
}
