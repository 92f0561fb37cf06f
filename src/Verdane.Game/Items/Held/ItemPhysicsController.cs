namespace Verdane.Game.Items;

/// <summary>The switches of an item's body. It also keeps the item from falling before the map is there to catch it.</summary>
public sealed class ItemPhysicsController : Component
{
    [Wired] internal Body itemRigidbody;
    internal List<Body> subRigidbodies = [];
    internal List<Collider> colliders = [];

    private bool lockPhysicsFromNetwork;
    private bool areCollisionsLocked;
    private bool startingGravityState;

    public List<Collider> Colliders => colliders;

    public Body Body => itemRigidbody;

    public bool IsRigidbodyKinematic => itemRigidbody.IsKinematic;

    /// <summary>Every peer simulates the item by itself for as long as nobody holds it.</summary>
    public bool UseLocalPhysics { get; set; }

    public void EnablePhysicsReactions(bool enable)
    {
        if (!lockPhysicsFromNetwork)
            itemRigidbody.IsKinematic = !enable;
    }

    public void SetGravity(bool enable)
    {
        if (lockPhysicsFromNetwork)
            return;
        itemRigidbody.IsKinematic = !enable;
        itemRigidbody.HasGravity = enable;
        itemRigidbody.IsContinuous = enable;
    }

    public void SetPhysicsAsGrabbed(bool isGrabbed)
    {
        itemRigidbody.HasGravity = !isGrabbed;
        itemRigidbody.IsKinematic = isGrabbed;
        itemRigidbody.Velocity = Vector3.Zero;
    }

    public void SetThrowForce(Vector3 velocity, Vector3 angularVelocity)
    {
        if (lockPhysicsFromNetwork)
            return;
        itemRigidbody.Velocity = velocity;
        itemRigidbody.AngularVelocity = angularVelocity;
    }

    /// <summary>While locked the pose comes from another peer, and requests to simulate are ignored.</summary>
    public void LockPhysicsFromNetwork(bool locked)
    {
        lockPhysicsFromNetwork = locked;
        itemRigidbody.IsContinuous = !locked;
    }

    public void EnableCollision(bool enable)
    {
        if (enable && areCollisionsLocked)
            return;
        itemRigidbody.DetectsCollisions = enable;
        foreach (var part in subRigidbodies)
            part.DetectsCollisions = enable;
    }

    public void SetCollisionsLock(bool areLocked) => areCollisionsLocked = areLocked;

    public void IgnoreCollisions(IEnumerable<Collider> collidersToIgnore, bool ignore)
    {
        foreach (var other in collidersToIgnore)
        {
            foreach (var own in colliders)
                PhysicsWorld.IgnorePair(own, other, ignore);
        }
    }

    /// <summary>Pins the centre of mass where the colliders put it now, so that later changes to them do not move it.</summary>
    public void CacheResetedCenterOfMass()
    {
        itemRigidbody.ResetCenterOfMass();
        var center = itemRigidbody.CenterOfMass;
        itemRigidbody.CenterOfMass = center;
    }

    protected override void OnCreate() => startingGravityState = itemRigidbody.HasGravity;

    protected override void OnEnable()
    {
        if (GameManager.Current is { IsGameReady: true })
            return;
        itemRigidbody.HasGravity = false;
        GameManager.OnGameReady += ActivateGravityOnGameReady;
    }

    protected override void OnDisable()
    {
        EnableCollision(true);
        ActivateGravityOnGameReady();
    }

    private void ActivateGravityOnGameReady()
    {
        itemRigidbody.HasGravity = startingGravityState;
        GameManager.OnGameReady -= ActivateGravityOnGameReady;
    }
}
