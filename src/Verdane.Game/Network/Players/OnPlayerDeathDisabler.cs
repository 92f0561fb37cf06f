/*
 * Switches the listed objects off and on as the player who has authority over this proxy dies and
 * revives.
 */
namespace Verdane.Game.Network;

/// <summary>Hides parts of another player while that player is dead.</summary>
public sealed class OnPlayerDeathDisabler : Component
{
    [Wired] internal PlayerController playerController;
    internal List<SceneObject> objectsToDisable = [];

    protected override void OnEnable() => PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnAliveChanged;

    protected override void OnDisable()
    {
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnAliveChanged;
        // A revival is not heard while this is disabled, so nothing may stay hidden.
        Show(true);
    }

    private void OnAliveChanged(PlayerId player, IPlayerCustomProperties record)
    {
        // The event is static and reports on every player, hence the match by authority.
        if (playerController.IsProxy && playerController.Authority == player)
            Show(record.IsAlive);
    }

    private void Show(bool isShown) => objectsToDisable.ForEach(part => part.SetActive(isShown));
}
