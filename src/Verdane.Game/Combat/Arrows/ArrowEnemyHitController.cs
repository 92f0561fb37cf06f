/*
 * Waits for the first contact after Initialize, then has the bow build and strike the damage and
 * raises OnHit. The bow reference doubles as the armed flag: it is cleared by the first contact
 * that counts and by disabling, so Initialize must run again for each shot. The target stays
 * remembered, so that the arrow can go back to its pool when a struck player comes alive again.
 */
namespace Verdane.Game.Combat;

/// <summary>Turns an arrow's first hit into damage, on the archer's peer only.</summary>
public sealed class ArrowEnemyHitController : Component
{
    [Wired] internal PoolItemLifeTimeController lifeTimeController;
    internal BuffData? buffOnHit;

    private BowBehaviour? bowBehaviour;
    private Health? hitTarget;
    private Vector3 heading;
    private bool shouldDealDamage;

    public event Action? OnHit;

    public void Initialize(BowBehaviour bow, bool shouldDealDamage)
    {
        (bowBehaviour, this.shouldDealDamage) = (bow, shouldDealDamage);
        // Kept from the launch, since the arrow may have turned by the time it hits.
        heading = Transform.Forward;
    }

    protected override void OnEnable() => PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnTargetRespawn;

    protected override void OnDisable()
    {
        // The event outlives the arrow, and would go on calling one that lies in the pool.
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnTargetRespawn;
        (bowBehaviour, hitTarget) = (null, null);
    }

    protected override void OnContactEnter(in Contact contact)
    {
        var health = contact.Other.GetInParents<Health>();
        // Touching the local player's own body does not use up the arrow.
        if (bowBehaviour is not { } bow || health is PlayerHealth { HasAuthority: true })
            return;
        (bowBehaviour, hitTarget) = (null, health);
        // Walls end the arrow's chance too, and so do other players where the room has no PVP, but
        // neither raises OnHit.
        if (health is null || (health is not EnemyStats && !RoomSettingsController.Instance.IsRoomPVP))
            return;

        if (shouldDealDamage)
            DealDamage(bow, health, contact);
        // Raised even when shouldDealDamage is false.
        OnHit?.Invoke();
    }

    private void DealDamage(BowBehaviour bow, Health target, in Contact contact)
    {
        var damage = bow.CreateDamage(contact.Point, null, target.Object.Tag, heading, contact.Other, 0, false);
        bow.Strike(target, damage);
        if (buffOnHit is not null && target is EnemyStats { IsAnimal: true })
            target.Get<IBuffsReceiver>()?.ApplyBuff(buffOnHit, damage);
    }

    private void OnTargetRespawn(PlayerId player, IPlayerCustomProperties record)
    {
        if (record.IsAlive && hitTarget is PlayerHealth { IsSpawned: true } victim && victim.Authority == player)
            lifeTimeController.ReturnToPool();
    }
}
