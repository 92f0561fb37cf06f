/*
 * Makes an enemy's head follow the local player's camera while that player is its aggro target.
 * StartAiming sets the watched player, the subscription to that player's death and the rig's
 * weight together, and StopAiming undoes all three. Between them, each physics step moves the aim
 * source.
 */
namespace Verdane.Game.Enemies;

/// <summary>Has an enemy stare at the local player while it is after them.</summary>
public sealed class HeadAimTargetController : Component
{
    [Wired] internal AggroController aggroController;
    [Wired] internal Health health;
    [Wired] internal Rig rig;
    [Wired] internal Transform multiAimSource;

    private PlayerController? watched;

    protected override void OnCreate()
    {
        rig.Weight = 0;
        aggroController.OnAggroTargetChanged += StartAiming;
        aggroController.OnLoseAggro += StopAiming;
        health.OnDeath += StopAiming;
    }

    protected override void OnPhysicsStep()
    {
        if (watched.Exists())
            multiAimSource.Position = watched.Camera.Transform.Position;
    }

    protected override void OnDisable() => StopAiming();

    private void StartAiming(AggroTarget target)
    {
        // Lets go of the former target first, so that no death subscription is left behind when
        // the target changes.
        StopAiming();
        if (PlayerIdentity.LocalPlayerInstance is not { } player || player.AggroTarget != target)
            return;

        watched = player;
        player.Health.OnDeath += StopAiming;
        // Placed before the rig gets its weight, so the head does not turn to an old position
        // until the next physics step.
        multiAimSource.Position = player.Camera.Transform.Position;
        rig.Weight = 1;
    }

    private void StopAiming(DamageInfo killingHit) => StopAiming();

    private void StopAiming()
    {
        // Several events lead here and may follow one another, so a repeated call must do nothing.
        if (watched is null)
            return;

        watched.Health.OnDeath -= StopAiming;
        watched = null;
        rig.Weight = 0;
    }
}
