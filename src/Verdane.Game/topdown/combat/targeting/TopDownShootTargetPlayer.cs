/*
 * Switches the target's collider on and off with its player's alive state, as changes arrive.
 */
namespace Verdane.Game.TopDown;

/// <summary>Lets shots pass through a dead player.</summary>
public sealed class TopDownShootTargetPlayer : TopDownShootTarget
{
    [Wired] internal PlayerController playerController;

    protected override void OnEnable() => PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnAliveChanged;

    protected override void OnDisable() => PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnAliveChanged;

    private void OnAliveChanged(PlayerId player, IPlayerCustomProperties record)
    {
        // The event can concern another player, so the authority is compared, and it is read only
        // once the controller is spawned.
        if (playerController.IsSpawned && player == playerController.Authority)
            Collider?.Enabled = record.IsAlive;
    }
}
