/*
 * Flies an arrow from Initialize until a stab, a hit or a loss of speed ends the flight. Gravity
 * stays off until the range is used up, then bends the path. Disabling the arrow also ends its
 * flight and takes it off the pool's list of used arrows, so each shot has to go through
 * Initialize, which sets range, motion and trail afresh.
 */
namespace Verdane.Game.TopDown;

/// <summary>An arrow in flight: straight for its range, and falling after that.</summary>
public sealed class TopDownArrow : Component
{
    private const float Elbowroom = 0.6f;

    [Wired] internal Body rigidbody;
    [Wired] internal TrailVisual trailRenderer;
    [Wired] internal ArrowStabber stabber;
    [Wired] internal ArrowEnemyHitController hitController;
    [Wired] internal ArrowSoundsController sounds;

    private float rangeLeft;

    public bool Flying
    {
        get;
        private set
        {
            field = value;
            trailRenderer.IsEmitting = value;
        }
    }

    public void Initialize(float range, float speed, Vector3 position, Vector3 lookPoint, BowBehaviour bow)
    {
        rangeLeft = range;
        // Taken before the position may move. That move runs along the same line, so the direction
        // still holds; with an offset of 0.4 the arrow starts at least 1 from the look point.
        var way = lookPoint - position;

        // Whoever presses against the bow would have the tip behind them.
        if (way.Length() < stabber.stabberOffset + Elbowroom)
            position = lookPoint - way.Normalized * (stabber.stabberOffset + Elbowroom);
        Transform.Pose = new Pose(position, Quaternion.Look(way));
        rigidbody.Velocity = Transform.Forward * speed;
        rigidbody.AngularVelocity = Vector3.Zero;
        rigidbody.HasGravity = false;
        stabber.Initialize();
        hitController.Initialize(bow, shouldDealDamage: bow.IsOwnedLocally);
        // Erased after the move, or the trail could stretch from where the arrow last lay.
        trailRenderer.Erase();
        sounds.PlayFlyingSound();
        Flying = true;
        ArrowsPoolController.Current?.AddUsedArrow(Object);
    }

    protected override void OnEnable()
    {
        stabber.OnStab += StopFlight;
        hitController.OnHit += StopFlight;
    }

    protected override void OnDisable()
    {
        stabber.OnStab -= StopFlight;
        hitController.OnHit -= StopFlight;
        Flying = false;
        ArrowsPoolController.Current?.RemoveUsedArrow(Object);
    }

    protected override void OnPhysicsStep()
    {
        if (!Flying)
            return;
        var velocity = rigidbody.Velocity;
        // The squared length saves a root; against 1 it means a speed below 1. It also keeps a
        // velocity of zero from reaching Quaternion.Look.
        if (velocity.LengthSquared() < 1)
        {
            StopFlight();
            return;
        }

        // The range counts the path flown: 30 at a speed of 60 last half a second.
        rangeLeft -= velocity.Length() * Time.Delta;
        rigidbody.HasGravity = rangeLeft < 0;
        rigidbody.Rotation = Quaternion.Look(velocity);
    }

    /// <summary>An arrow that glances off drops, instead of drifting away.</summary>
    private void StopFlight()
    {
        Flying = false;
        // A kinematic body gets no gravity.
        rigidbody.HasGravity = !rigidbody.IsKinematic;
        sounds.OnTargetHit();
    }
}
