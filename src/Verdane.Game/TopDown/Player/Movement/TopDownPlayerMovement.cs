namespace Verdane.Game.TopDown;

/// <summary>Turns the body and sets the pace of its animation, whose root motion then carries the capsule.</summary>
[RunOrder(Order)]
public sealed class TopDownPlayerMovement : NetComponent
{
    /// <summary>After the input has been read, and before the animator and the held items look at the result.</summary>
    internal const int Order = RunOrderAttribute.Early / 2;

    private const float ElbowRoom = 0.5f;
    private const float SideStepSpeed = 0.8f;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal CharacterCapsule characterController;
    [Wired] internal TopDownPlayerAnimatorController animatorController;
    [Wired] internal IMovementMode defaultMode;
    internal List<IMovementMode> movementModes = [];

    private Vector2 inputVector;

    public float MovementAngle { get; set; }

    public float MoveMagnitude { get; set; }

    public IMovementMode CurrentMovement { get => field ?? defaultMode; private set; }

    public bool IsMoving => MoveMagnitude >= CurrentMovement.MovementThreshold;

    public void MoveOnAnimator(Vector3 delta)
    {
        if (!characterController.IsLive)
            return;

        // One move for both keeps the capsule's velocity true, and its feet on a slope that falls away.
        characterController.Move(delta + SideStep() * Time.Delta + PhysicsWorld.Gravity * Time.Delta);
    }

    protected override void OnSpawned()
    {
        InputController.Instance.onInputRead += ChangeMode;
        playerController.onMoveInput += SetInputVector;
        animatorController.AnimatorMove += MoveOnAnimator;
    }

    protected override void OnDespawned()
    {
        InputController.Current?.onInputRead -= ChangeMode;
        playerController.onMoveInput -= SetInputVector;
        animatorController.AnimatorMove -= MoveOnAnimator;
    }

    protected override void OnFrame()
    {
        var canMove = playerController.CanMove;
        if (canMove)
            Face(CurrentMovement.LookTarget.Position);

        if (!canMove || playerController.IsMovementLock || !characterController.IsLive)
        {
            (MovementAngle, MoveMagnitude) = (0, 0);
            return;
        }

        if (MoveMagnitude > CurrentMovement.MovementThreshold)
            MovementAngle = CurrentMovement.MovementAngle;
        MoveMagnitude = CurrentMovement.MovementMagnitude;
    }

    /// <summary>
    /// Friends walk through each other, so that nobody can bar a door, but they do not stay in one spot. Only the later to join gives
    /// way: as each sees the other late, both would drift off side by side.
    /// </summary>
    private Vector3 SideStep()
    {
        if (IsMoving || playerController.IsMovementLock || !playerController.CanMove)
            return Vector3.Zero;

        foreach (var friend in NetworkPool.Instance.PlayerControllers)
        {
            var offset = (Transform.Position - friend.MovementTransformRoot.Position).Flat;
            if (friend.Authority.Number < Authority.Number && friend.IsAlive && offset.Length() < ElbowRoom)
                return (offset.Normalized is var away && away != Vector3.Zero ? away : Transform.Right) * SideStepSpeed;
        }

        return Vector3.Zero;
    }

    private void Face(Vector3 point)
    {
        var direction = (point - Transform.Position).Flat.Normalized;
        if (direction != Vector3.Zero)
            Transform.Rotation = Quaternion.Look(direction);
    }

    private void ChangeMode()
    {
        if (!HasAuthority)
            return;
        foreach (var mode in movementModes)
        {
            if (mode.IsActive)
            {
                SetMovementMode(mode);
                return;
            }
        }

        SetMovementMode(defaultMode);
    }

    private void SetMovementMode(IMovementMode newMode)
    {
        if (newMode == CurrentMovement)
            return;
        Transform.Rotation *= CurrentMovement.LookTarget.Rotation.Inverted;
        newMode.Change(CurrentMovement);
        newMode.SetMovementVector(inputVector);
        Transform.Rotation *= newMode.LookTarget.Rotation;
        CurrentMovement = newMode;
    }

    private void SetInputVector(Vector2 direction)
    {
        inputVector = PlayerCustomPropertiesController.GetLocalProperties().IsAlive ? direction : Vector2.Zero;
        CurrentMovement.SetMovementVector(inputVector);
    }
}
