/*
 * The character's capsule is switched off by a routine that waits for the game to be ready and for
 * the fade delay to pass. Both enabling and a change of authority ask for that routine, and it
 * starts only once the component is live and has authority, whichever comes last. Separately, a
 * throttled check in the physics step turns the active model's hit boxes on while the camera is
 * near and the room is PVP. hitboxesEnabled remembers the last state applied, so the boxes are
 * touched only on a change.
 */
namespace Verdane.Game.Player;

/// <summary>Holds the capsule off until there is a world to stand on, and switches the hit boxes.</summary>
public sealed class PlayerColliderController : Component, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;
    [Wired] internal PlayerModelsController playerModelsController;
    internal float hitboxesActiveDistance = 140;
    internal float distanceLaggingToChange = 10;
    internal int distanceCheckInterval = 31;

    /// <summary>The seconds for which the loading screen still hides the world after the game is ready.</summary>
    internal float cameraFadeOutDelay = 3;

    private Routine? hold;
    private bool hitboxesEnabled = true;
    private int distanceCheckSkippedFrames;

    public void AutorityChange(bool hasAutority)
    {
        SetGravity();
        EnableHitboxes(RoomSettingsController.Instance.IsRoomPVP);
    }

    public void SetGravity()
    {
        // A wait that is still running is left to finish, so the two callers cannot start
        // overlapping ones.
        if (playerController.HasAuthority && IsLive && hold is not { IsRunning: true })
            hold = StartRoutine(HoldCapsule());
    }

    public void SetIgnoreCollision(Collider collider, bool isIgnored)
    {
        foreach (var hitbox in playerModelsController.ActiveModel.Hitboxes)
            PhysicsWorld.IgnorePair(collider, hitbox, isIgnored);
        PhysicsWorld.IgnorePair(collider, playerController.characterController, isIgnored);
    }

    protected override void OnEnable() => SetGravity();

    protected override void OnDisable() => hold?.Stop();

    protected override void OnPhysicsStep()
    {
        // With an interval of 31, 31 steps are skipped and the 32nd checks. Without a camera the
        // counter is not reset, so the next step tries again.
        if (distanceCheckSkippedFrames++ < distanceCheckInterval || Camera.Main is not { } camera)
            return;
        distanceCheckSkippedFrames = 0;
        // The margin keeps the boxes from flickering at the border: at 140 and 10, boxes that are
        // on go off from 150, and boxes that are off come on below 130.
        var reach = hitboxesActiveDistance + (hitboxesEnabled ? distanceLaggingToChange : -distanceLaggingToChange);
        var isNear = Vector3.DistanceSquared(camera.Transform.Position, playerController.MovementTransformRoot.Position) < reach * reach;
        var isWanted = isNear && RoomSettingsController.Instance.IsRoomPVP;
        if (isWanted != hitboxesEnabled)
            EnableHitboxes(isWanted);
    }

    private IEnumerator<Wait> HoldCapsule()
    {
        playerController.characterController.Enabled = false;
        yield return Wait.Until(() => GameManager.Current is { IsGameReady: true });
        yield return Wait.Seconds(cameraFadeOutDelay);
        playerController.characterController.Enabled = true;
    }

    private void EnableHitboxes(bool enable)
    {
        hitboxesEnabled = enable;
        foreach (var hitbox in playerModelsController.ActiveModel.Hitboxes)
            hitbox.Enabled = enable;
    }
}
