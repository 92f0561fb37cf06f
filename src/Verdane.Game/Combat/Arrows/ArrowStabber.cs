/*
 * Checks each contact of an armed arrow and, if it passes, freezes the arrow in place and hangs it
 * on what it hit. Initialize arms it, and a stab or disabling disarms it. OnEnable undoes the
 * frozen state, so a reused arrow flies again.
 */
namespace Verdane.Game.Combat;

/// <summary>Sticks an arrow into what its tip hits fast and squarely enough.</summary>
public sealed class ArrowStabber : Component
{
    [Wired] internal Body arrowRigidbody;
    [Wired] internal Collider stabCollider;
    internal List<Collider> arrowColliders = [];
    internal LayerMask layerMask;
    internal float stabEnemyMultiplier = 0.01f;
    internal MinMax<float> stabDepth;

    /// <summary>From the arrow's origin to its tip.</summary>
    internal float stabberOffset;
    /// <summary>
    /// The dot product is -1 for a head-on hit and 0 for a graze, so -0.25 admits hits up to about
    /// 75 degrees off the normal.
    /// </summary>
    internal float maxDotValue = -0.25f;
    /// <summary>
    /// Squared to spare a root: 200 is a speed of about 14.1.
    /// </summary>
    internal float minSquaredVelocityMagnitude = 200;

    private bool isInitialized;
    private Vector3 lastVelocity;

    public event Action? OnStab;

    public void Initialize() => isInitialized = true;

    protected override void OnEnable() => SetStuck(false);

    protected override void OnDisable() => isInitialized = false;

    /// <summary>By the time a contact is reported, it has already slowed and turned the arrow.</summary>
    protected override void OnPhysicsStep() => lastVelocity = arrowRigidbody.Velocity;

    protected override void OnContactEnter(in Contact contact)
    {
        var forward = lastVelocity.Normalized;
        if (!isInitialized
            || contact.Own != stabCollider
            || Vector3.Dot(forward, contact.Normal) >= maxDotValue
            || lastVelocity.LengthSquared() <= minSquaredVelocityMagnitude
            || !layerMask.Contains(contact.Other.Object.Layer))
        {
            return;
        }

        // Disarmed first, so no later contact can move the arrow or raise OnStab again.
        isInitialized = false;
        SetStuck(true);
        // A relative speed of 50 times 0.01 gives 0.5, which is then held within stabDepth.
        var depth = stabDepth.Clamp(contact.RelativeVelocity.Length() * stabEnemyMultiplier);
        // Taking off the offset puts the tip, and not the origin, at that depth behind the contact
        // point.
        Transform.Pose = new Pose(contact.Point + forward * (depth - stabberOffset), Quaternion.Look(forward));
        OnStab?.Invoke();
        Object.SetParent(contact.OtherBody?.Object ?? contact.Other.Object);
    }

    private void SetStuck(bool isStuck)
    {
        arrowRigidbody.IsKinematic = isStuck;
        arrowRigidbody.HasGravity = !isStuck;
        // As triggers, the colliders of a stuck arrow no longer push anything.
        foreach (var collider in arrowColliders)
            collider.IsTrigger = isStuck;
    }
}
