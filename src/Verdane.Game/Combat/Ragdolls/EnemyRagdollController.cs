/*
 * Ties the ragdoll to an enemy's life: its death, heard only while this is enabled, makes the body
 * fall, and new instantiate data stands it up. A hit without a direction pushes away from the
 * attacking player's right hand, or not at all if no player is found.
 */
namespace Verdane.Game.Combat;

/// <summary>An enemy's ragdoll. It stands up again when the pooled enemy is spawned anew.</summary>
public sealed class EnemyRagdollController : RagdollController, ISafeGuardInteractable
{
    [Wired] internal Enemy enemy;

    private Vector3 defaultPelvisPosition;

    public void HandleSafeGuardCollision(Collider collider) => pelvis.LocalPosition = defaultPelvisPosition;

    protected override Vector3? DirectionFrom(Transform? attacker) =>
        attacker?.Object.GetInParents<PlayerController>() is { } player ? Transform.Position - player.ModelData.RightHand.Position : null;

    protected override void OnCreate()
    {
        defaultPelvisPosition = pelvis.LocalPosition;
        enemy.OnInstantiateDataReceived += DisableRagdoll;
    }

    protected override void OnEnable() => enemy.enemyStats.OnDeath += OnDeath;

    protected override void OnDisable()
    {
        enemy.enemyStats.OnDeath -= OnDeath;
        // Ends the ragdoll, so that a disabled enemy does not come back collapsed.
        base.OnDisable();
    }

    private void DisableRagdoll() => SetRagdollActive(false);
}
