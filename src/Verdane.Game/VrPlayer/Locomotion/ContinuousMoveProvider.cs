using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has a stick move a rig that has neither weight nor breath to lose. Ahead is where the head looks.</summary>
public sealed class ContinuousMoveProvider : Component
{
    private const int allowedFramesWithoutInput = 2;

    [Wired] internal BoundAction moveAction;
    [Wired] internal PLMCameraRig cameraRig;
    [Wired] internal TeleportationProvider teleportationProvider;

    /// <summary>The one on this object, unless it is set.</summary>
    internal CharacterCapsule? characterController;

    /// <summary>In metres a second.</summary>
    internal float moveSpeed = 1;

    private Vector2 inputValue;
    private int framesWithoutInput;

    public float MoveSpeed => moveSpeed;

    public void OnInput(BoundAction action) => (inputValue, framesWithoutInput) = (action.Value.Vector2, allowedFramesWithoutInput);

    protected override void OnStart() => characterController ??= Require<CharacterCapsule>();

    protected override void OnEnable()
    {
        moveAction.Performed += OnInput;
        moveAction.Enable();
    }

    protected override void OnDisable()
    {
        moveAction.Performed -= OnInput;
        moveAction.Disable();
        inputValue = Vector2.Zero;
    }

    protected override void OnPhysicsStep()
    {
        if (UserGameSettings.Settings.movementType != VRPlayerController.MovesByStick)
            return;

        // A stick that is held still tells nothing new.
        if (moveAction.IsHeld)
            OnInput(moveAction);
        if (inputValue == Vector2.Zero || teleportationProvider.IsTeleporting)
            return;

        // The body is under the head, wherever in the room that is.
        var head = Transform.ToLocalPoint(cameraRig.Camera.Position);
        characterController!.Center = head with { Y = characterController.Center.Y };
        var direction = Quaternion.FromYaw(cameraRig.Camera.Forward.Yaw) * new Vector3(inputValue.X, 0, inputValue.Y);
        characterController.Move(direction * (moveSpeed * Time.Delta));
        if (framesWithoutInput-- < 1)
            inputValue = Vector2.Zero;
    }
}
