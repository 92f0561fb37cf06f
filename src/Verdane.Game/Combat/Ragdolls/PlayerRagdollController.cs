namespace Verdane.Game.Combat;

/// <summary>A player's ragdoll. It follows the networked alive flag, so every peer shows it.</summary>
public sealed class PlayerRagdollController : RagdollController, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;

    private Vector3[] restPositions = [];

    public void SetupPlayer(PlayerController player) { }

    public void AutorityChange(bool hasAutority)
    {
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnPlayerIsAliveChange;
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnPlayerIsAliveChange;
    }

    protected override Vector3? DirectionFrom(Transform? attacker) =>
        attacker is null ? null : Transform.Position - attacker.Position with { Y = konckBackRigidbody.Position.Y };

    protected override void OnCreate() => restPositions = [.. ragdollColliders.Select(limb => limb.Rigidbody.Transform.LocalPosition)];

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

    /// <summary>Clips only turn most bones, so what the fall has pulled apart is put back here.</summary>
    private void StandUp()
    {
        SetRagdollActive(false);
        for (var index = 0; index < restPositions.Length; index++)
            ragdollColliders[index].Rigidbody.Transform.LocalPosition = restPositions[index];
    }
}
