namespace Verdane.Game.Combat;

/// <summary>A player's ragdoll. It follows the networked alive flag, so every peer shows it.</summary>
public sealed class PlayerRagdollController : RisingRagdollController, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;

    public void SetupPlayer(PlayerController player) { }

    public void AutorityChange(bool hasAutority)
    {
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnPlayerIsAliveChange;
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnPlayerIsAliveChange;
    }

    protected override void OnDisable()
    {
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnPlayerIsAliveChange;
        base.OnDisable();
    }

    private void OnPlayerIsAliveChange(PlayerId player, IPlayerCustomProperties record)
    {
        if (!playerController.IsSpawned || player != playerController.Authority)
            return;

        if (!RoomSettingsController.Instance.IsRoomPVP)
        {
            foreach (var hitbox in playerController.ModelData.Hitboxes)
                hitbox.Enabled = !record.IsAlive;
        }

        if (record.IsAlive)
            StandUp();
        else if (animator.Enabled)
            Collapse();
    }
}
