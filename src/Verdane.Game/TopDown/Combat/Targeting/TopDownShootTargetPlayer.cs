/*
 * Enables the player's capsule only for a living player who is not the local one, and only while
 * PlayerDamage allows it. The state is worked out again when authority changes and when the alive
 * property changes.
 */
namespace Verdane.Game.TopDown;

/// <summary>Lets shots meet a rival in a PVP room, and pass through a dead one.</summary>
public sealed class TopDownShootTargetPlayer : TopDownShootTarget, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;

    public void AutorityChange(bool hasAutority) => SetShootTargetActive(playerController.IsAlive);

    protected override void OnEnable() => PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnAliveChanged;

    protected override void OnDisable() => PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnAliveChanged;

    private void OnAliveChanged(PlayerId player, IPlayerCustomProperties record)
    {
        // The event is static and reports other players too, so the id must match this player's
        // authority.
        if (playerController.IsSpawned && player == playerController.Authority)
            SetShootTargetActive(record.IsAlive);
    }

    private void SetShootTargetActive(bool isAlive) =>
        Collider?.Enabled = isAlive && !playerController.IsMine && PlayerDamage.IsAllowed;
}
