/*
 * Drives the walking and turning animation of a body from how its position and facing change. Each
 * frame OnFrame queues one snapshot of the change, averages those it still holds, and hands the
 * velocity to Walk and the turning rate to Turn, which write the TrackedMotion parameters to the
 * animator. AutorityChange picks the motion graph for the player's own body or a friend's.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Has the body walk and turn as the player does, going by the last moments of it.</summary>
public sealed class XRPlayerAnimatorController : Component, IPlayerComponentSetupable, IMotionDriver
{
    internal float minSpeedToMove = 0.5f;

    /// <summary>Degrees a second that count as one of <see cref="maxRotationSpeed"/>.</summary>
    internal float rotationToAnimatorParameterDivider = 1;
    internal float maxRotationSpeed = 1;
    internal float minRotationToRotate;

    /// <summary>The seconds that are looked back.</summary>
    internal float calculationTime;
    internal float speedAnimatorMultiplier = 1;
    internal float speedAnimationToAdd = 0.2f;
    internal MinMax<float> speedMinMax = (0.2f, 1.2f);
    /// <summary>
    /// Multiplies the speed, whatever the name says: at 0.45 a speed of 1 gives 0.45, and the clamp
    /// of 1 is reached from about 2.2 upwards.
    /// </summary>
    internal float blendTreeWalkingDivisor = 0.45f;
    internal float blendTreeWalkingClamp = 1;
    [Wired] internal MotionPlayer animator;
    [Wired] internal MotionGraph animatorLocal;
    [Wired] internal MotionGraph animatorNotLocal;
    [Wired] internal Transform positionTarget;
    [Wired] internal VRPlayerController player;
    [Wired] internal PlayerModelsController playerModelsController;

    private readonly Queue<MovementSnapshot> movementSnapshots = [];
    private Vector3 prevPosition;
    private Vector3 prevForward;

    public IEnumerable<MotionParameter> DrivenParameters =>
        [TrackedMotion.RotationY, TrackedMotion.MoveForward, TrackedMotion.MoveSide, TrackedMotion.Speed, TrackedMotion.IsMoving];

    public void AutorityChange(bool hasAutority) => animator.Graph = hasAutority ? animatorLocal : animatorNotLocal;

    public void SetAvatar(BoneTree avatar) => animator.Bones = avatar;

    protected override void OnCreate() => playerModelsController.OnAvatarChanged += SetAvatar;

    /// <summary>A player from the pool has not walked here from where it was.</summary>
    protected override void OnEnable()
    {
        (prevPosition, prevForward) = (positionTarget.Position, Vector3.Zero);
        movementSnapshots.Clear();
    }

    protected override void OnFrame()
    {
        var (position, forward) = (positionTarget.Position, player.Forward);
        movementSnapshots.Enqueue(new(Time.Delta, position - prevPosition, Vector3.SignedAngle(prevForward, forward, Vector3.Up)));
        (prevPosition, prevForward) = (position, forward);

        var (time, movement, turn) = (0f, Vector3.Zero, 0f);
        foreach (var snapshot in movementSnapshots)
            (time, movement, turn) = (time + snapshot.Time, movement + snapshot.Movement, turn + snapshot.YAngularShift);
        // Takes out at most one snapshot a frame and never the last one, so there is something to
        // average even when one frame outlasts calculationTime.
        if (time > calculationTime && movementSnapshots.Count > 1)
        {
            var oldest = movementSnapshots.Dequeue();
            (time, movement, turn) = (time - oldest.Time, movement - oldest.Movement, turn - oldest.YAngularShift);
        }

        // With no time passed there is no rate to work out, and the parameters keep their values.
        if (time <= 0)
            return;
        Walk(playerModelsController.ActiveModel.Transform.ToLocalDirection(movement / time));
        Turn(turn / time);
    }

    private void Walk(Vector3 velocity)
    {
        var speed = velocity.Flat.Length();
        animator.Set(TrackedMotion.IsMoving, speed > minSpeedToMove);
        // Below the threshold only IsMoving changes; direction and speed stay as last set.
        if (speed <= minSpeedToMove)
            return;

        animator.Set(TrackedMotion.MoveForward, Share(velocity.Z));
        animator.Set(TrackedMotion.MoveSide, Share(velocity.X));
        // With the default values a speed of 0.6 plays at 0.8, and any from 1 upwards at 1.2.
        animator.Set(TrackedMotion.Speed, Scalar.Clamp(speed * speedAnimatorMultiplier + speedAnimationToAdd, speedMinMax.Min, speedMinMax.Max));
    }

    private void Turn(float degreesPerSecond)
    {
        var turn = Scalar.Clamp(degreesPerSecond / rotationToAnimatorParameterDivider / maxRotationSpeed, -1, 1);
        // Takes the dead zone off what is left, so that turning sets in from 0 without a jump:
        // with a minimum of 0.2, a turn of 0.5 gives 0.3 and the full 1 gives 0.8.
        animator.Set(TrackedMotion.RotationY, MathF.Abs(turn) < minRotationToRotate ? 0 : turn - MathF.CopySign(minRotationToRotate, turn));
    }

    private float Share(float velocity) =>
        Scalar.Clamp(velocity * blendTreeWalkingDivisor, -blendTreeWalkingClamp, blendTreeWalkingClamp);
}
