/*
 * Turns bullets, explosions and hard collisions into a single break. All of them lead to
 * TryDestruct, which hides the intact parts, stops the body, spawns the shards and the effect, and
 * starts a delayed removal. Disabling the component restores the intact state, so the same object
 * can be used and broken again.
 */
namespace Verdane.Game.Items;

/// <summary>Breaks an item, once, when it is shot, blown up or thrown against something.</summary>
public sealed class DestructibleController : Component, IDamageable
{
    [Wired] internal IDestroyableObject destroyableObject;
    [Wired] internal CollisionForceActionController collisionForceActionController;
    [Wired] internal Body rigidbody;
    [Wired] internal Transform effectOrigin;
    internal float secondsToDestroy;

    /// <summary>The parts of the intact item.</summary>
    internal List<SceneObject> objectsToDisable = [];

    internal Template? brokenModelPrefab;
    internal Template? effectPrefab;

    private bool wasDestructed;

    /// <summary>The point of impact, the direction of the splash, and the item's position and rotation.</summary>
    public event Action<Vector3, Vector3, Vector3, Quaternion>? Destructed;

    public IDestroyableObject DestroyableObject => destroyableObject;

    public void GiveDamage(DamageInfo info)
    {
        // An explosion has no hit point, so one is set back against its direction: an item at (0,
        // 1, 0) pushed along (1, 0, 0) breaks from (-1, 1, 0). Without a direction it is the
        // item's own position. Other damage types break nothing.
        if (info.damageType == DamageType.Explosion)
            TryDestruct(Transform.Position - (info.direction ?? Vector3.Zero), Vector3.Down);
        else if (info.damageType == DamageType.Bullet)
            TryDestruct(info.hitPosition, Vector3.Down);
    }

    public void TryDestruct(Vector3 collisionPoint, Vector3 splashMainDirection)
    {
        if (wasDestructed || !IsLive)
            return;
        // Set before anything else happens, so that further hits during the delay before removal
        // do nothing.
        wasDestructed = true;
        SetObjectsActive(false);
        // The body stays in the scene until the delay ends, and would otherwise fall or drift on
        // unseen.
        rigidbody.HasGravity = false;
        rigidbody.Velocity = rigidbody.AngularVelocity = Vector3.Zero;

        var pool = PrefabPoolController.Instance;
        if (brokenModelPrefab is not null)
        {
            pool.InstantiateFromPool(brokenModelPrefab, Transform.Position, Transform.Rotation)
                .Require<BrokenPartsController>().FallApart(collisionPoint);
        }

        if (effectPrefab is not null)
        {
            pool.InstantiateFromPool(effectPrefab, effectOrigin.Position, effectOrigin.Rotation)
                .Get<DecalsSplasher>()?.SplashDecals(splashMainDirection);
        }

        StartRoutine(DestroyLater());
        Destructed?.Invoke(collisionPoint, splashMainDirection, Transform.Position, Transform.Rotation);
    }

    public void SetObjectsActive(bool active)
    {
        foreach (var part in objectsToDisable)
            part.SetActive(active);
    }

    /// <summary>
    /// A collision passes the body's direction of movement as the splash direction, where damage
    /// passes straight down.
    /// </summary>
    protected override void OnEnable() => collisionForceActionController.CollidedAppropriately += TryDestruct;

    protected override void OnDisable()
    {
        collisionForceActionController.CollidedAppropriately -= TryDestruct;
        SetObjectsActive(true);
        wasDestructed = false;
        rigidbody.HasGravity = true;
    }

    private IEnumerator<Wait> DestroyLater()
    {
        yield return Wait.Seconds(secondsToDestroy);

        // It may have burst in a hand that ran into something.
        Get<IItemGrabbableProperties>()?.LetGo();
        destroyableObject.DestroyItem();
    }
}
