namespace Verdane.Game.TopDown;

/// <summary>A hit on the head counts as a headshot when, seen from above, it lands close to the side that faces the shooter.</summary>
public sealed class TopDownHeadshotController : Component, IHeadshotRule
{
    [Wired] internal TopDownShootTarget shootTarget;
    [Wired] internal Collider headHitbox;
    internal float headshotWidth = 0.2f;

    /// <summary>A headshot is taken to have struck the head, so that a helmet and the shooter's skill both have their say.</summary>
    public Collider HitboxOfHeadshot(Collider struck) => struck == shootTarget.Collider ? headHitbox : struck;

    public bool IsHeadshot(in CastHit hit, Vector3 direction, Vector3 shooter) => IsHeadshot(hit.Point, shooter);

    public bool IsHeadshot(Vector3 aimPosition, Vector3 shooterPosition)
    {
        var head = Transform.Position;
        var capsule = shootTarget.Collider!;
        var centre = capsule.Transform.Position with { Y = head.Y };
        var toShooter = (shooterPosition - head).Normalized;
        var front = centre + toShooter * capsule.Radius;
        var side = centre + Quaternion.FromYaw(90) * toShooter * capsule.Radius;
        var width = Vector3.Distance(front, side);
        var ratio = width == 0 ? 0 : MathF.Min(Vector3.Distance(aimPosition with { Y = head.Y }, front) / width, 1);
        return ratio < headshotWidth;
    }
}
