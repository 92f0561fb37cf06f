namespace Verdane.Game.Combat;

/// <summary>A prop that only needs to know that it was hit, not how hard.</summary>
public sealed class DamageableItem : Component, IDamageable
{
    public readonly WiredEvent OnDamageRecieved = new();

    [Wired] internal SceneObject hitboxCollider;

    public void EnableHitbox() => hitboxCollider.SetActive(true);

    public void GiveDamage(DamageInfo info)
    {
        OnDamageRecieved.Raise();
        if (GetInParents<NetworkItemController>() is { IsProxy: true } shared)
            shared.RPC_HitItem();
    }

    protected override void OnCreate() => hitboxCollider.SetActive(false);
}
