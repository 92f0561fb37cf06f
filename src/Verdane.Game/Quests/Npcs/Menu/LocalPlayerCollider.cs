namespace Verdane.Game.Quests;

internal static class LocalPlayerCollider
{
    /// <summary>Whether this is the collider with which this peer's own player uses things.</summary>
    public static bool IsLocalInteracter(this Collider collider) =>
        collider.Get<IInteracter>() is not null && collider.GetInParents<PlayerController>() is { IsSpawned: true, HasAuthority: true };
}
