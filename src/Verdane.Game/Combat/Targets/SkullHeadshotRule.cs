namespace Verdane.Game.Combat;

/// <summary>A headshot is one whose line passes through the skull, though the trunk's capsule may reach round it.</summary>
public sealed class SkullHeadshotRule : Component, IHeadshotRule
{
    [Wired] internal SphereCollider skull;

    public bool IsHeadshot(in CastHit hit, Vector3 direction, Vector3 shooter)
    {
        if (hit.Collider == skull)
            return true;
        var toSkull = skull.Transform.ToWorldPoint(skull.Center) - hit.Point;
        var along = direction.Normalized;
        return (toSkull - along * Vector3.Dot(toSkull, along)).Length() < skull.Radius * skull.Transform.WorldScale.X;
    }

    public Collider HitboxOfHeadshot(Collider struck) => skull;
}
