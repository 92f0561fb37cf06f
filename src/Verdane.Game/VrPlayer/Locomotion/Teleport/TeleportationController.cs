/*
 * Turns two bound actions into a teleport: the start of teleportApply switches the beam on,
 * teleportDirection keeps the latest stick vector, and the end of teleportApply makes a request of
 * both. TeleportationProvider carries that out at its next physics step.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>
/// Aims a beam for as long as the player holds the stick, and then puts them where it ended, facing the way that the stick was pushed.
/// </summary>
public sealed class TeleportationController : Component
{
    [Wired] internal BoundAction teleportApply;
    [Wired] internal BoundAction teleportDirection;
    [Wired] internal TeleportationProvider teleportationProvider;
    [Wired] internal PlayerInteractorManager interactorsManager;
    internal float deadzoneJoystick = 0.2f;

    /// <summary>How far from ground that can be walked on the beam may end.</summary>
    internal float pointerTolerance = 0.2f;

    private Vector2 targetRotation;
    private TeleportRay? teleportInteractor;

    /// <summary>
    /// The stick's vector is laid on the ground: (0, 1) looks along +Z and adds no turn, (1, 0)
    /// adds a quarter turn towards +X.
    /// </summary>
    private Quaternion Facing => Quaternion.Look(new Vector3(targetRotation.X, 0, targetRotation.Y)) * Transform.Rotation;

    public void ShowTeleport(BoundAction action)
    {
        interactorsManager.EnableInteractor(InteractorType.Teleporter, true);
        teleportInteractor = interactorsManager.GetInteractor(InteractorType.Teleporter) as TeleportRay;
    }

    public void ChangeTeleportDirection(BoundAction action) => targetRotation = action.Value.Vector2;

    public void TeleportPlayer(BoundAction action)
    {
        // A stick at (0.1, 0.1) has a length of about 0.14, which is within the dead zone of 0.2,
        // so no request is made.
        if (targetRotation.Length() > deadzoneJoystick && teleportInteractor?.Hit is { } hit
            && WalkWorld.TryNearest(hit, pointerTolerance, out var destination))
        {
            // Refused while an earlier request waits or the provider is not live. The request is
            // then dropped, not tried again.
            if (!teleportationProvider.QueueTeleportRequest(new TeleportRequest(destination, Facing)))
                Log.Info("Teleportation faild", this);
        }

        // Comes after Hit has been read, because the ray clears it when disabled.
        interactorsManager.EnableInteractor(InteractorType.Teleporter, false);
    }

    protected override void OnEnable()
    {
        teleportApply.Started += ShowTeleport;
        teleportApply.Cancelled += TeleportPlayer;
        teleportDirection.Performed += ChangeTeleportDirection;
        teleportApply.Enable();
        teleportDirection.Enable();
    }

    protected override void OnFrame() => teleportInteractor?.Facing = Facing;

    protected override void OnDisable()
    {
        teleportApply.Started -= ShowTeleport;
        teleportApply.Cancelled -= TeleportPlayer;
        teleportDirection.Performed -= ChangeTeleportDirection;
        teleportApply.Disable();
        teleportDirection.Disable();
    }
}
