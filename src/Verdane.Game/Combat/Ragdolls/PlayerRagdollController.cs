namespace Verdane.Game.Combat;

/// <summary>A player's ragdoll. It follows the networked alive flag, so every peer shows it.</summary>
public sealed class PlayerRagdollController : RagdollController, IPlayerComponentSetupable
{
    /// <summary>How long the body takes from the way it lies to the way in which it gets up.</summary>
    private const float TurningSeconds = 0.35f;

    /// <summary>In newton seconds.</summary>
    private const float ToppleImpulse = 30;

    [Wired] internal PlayerController playerController;

    private Vector3[] restPositions = [];
    private Quaternion[] fallen = [];
    private Vector3 fallenPelvis;
    private float turnsUntil;

    public void AutorityChange(bool hasAutority) => Listen();

    protected override Vector3? DirectionFrom(Transform? attacker) =>
        attacker is null ? null : Transform.Position - PlayerController.BodyOf(attacker).Position with { Y = konckBackRigidbody.Position.Y };

    /// <summary>Left to itself, a body sinks to its knees and may stay there.</summary>
    protected override void LoseBalance() => konckBackRigidbody.Push(-playerController.Forward * ToppleImpulse, PushKind.Impulse);

    protected override void OnCreate() => restPositions = [.. ragdollColliders.Select(limb => limb.Rigidbody.Transform.LocalPosition)];

    protected override void OnEnable() => Listen();

    protected override void OnDisable()
    {
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnPlayerIsAliveChange;
        base.OnDisable();
    }

    protected override void OnLateFrame()
    {
        var share = (turnsUntil - Time.Now) / TurningSeconds;
        if (share <= 0)
            return;
        pelvis.LocalPosition = Vector3.Lerp(pelvis.LocalPosition, fallenPelvis, share);
        for (var index = 0; index < fallen.Length; index++)
        {
            var limb = ragdollColliders[index].Rigidbody.Transform;
            limb.LocalRotation = Quaternion.Mix(limb.LocalRotation, fallen[index], share);
        }
    }

    private void Listen()
    {
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnPlayerIsAliveChange;
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnPlayerIsAliveChange;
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
        {
            StandUp();
        }
        else if (animator.Enabled)
        {
            Collapse();
            LoseBalance();
        }
    }

    /// <summary>Clips only turn most bones, so what the fall has pulled apart is put back here.</summary>
    private void StandUp()
    {
        fallen = [.. ragdollColliders.Select(limb => limb.Rigidbody.Transform.LocalRotation)];
        fallenPelvis = pelvis.LocalPosition;
        turnsUntil = Time.Now + TurningSeconds;
        SetRagdollActive(false);
        for (var index = 0; index < restPositions.Length; index++)
            ragdollColliders[index].Rigidbody.Transform.LocalPosition = restPositions[index];
    }
}
