namespace Verdane.Game.World;

/// <summary>Catches whatever falls out of the world. What is networked is left to its authority.</summary>
public sealed class MapSafeguard : Component
{
    protected override void OnTriggerEnter(Collider other)
    {
        // Wide zones reach down here without having fallen.
        if (other.IsTrigger)
            return;
        var shared = other.GetInParents<NetObject>() is { IsSpawned: true } spawned ? spawned : null;
        if (shared is { HasAuthority: false })
            return;

        if (other.GetInParents<ISafeGuardInteractable>() is { } survivor)
            survivor.HandleSafeGuardCollision(other);
        else if (shared is { IsSceneObject: false })
            shared.Despawn();
        else
            other.Object.Destroy();
    }
}
