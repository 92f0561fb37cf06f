namespace Verdane.Game.Pellam;

/// <summary>Speeds the physics hands up with the player, so that they need not be dragged along by their joints.</summary>
internal sealed class HandPusher
{
    // More than this in one step is a jump, after which the hands are put where they belong.
    private const float LongestMove = 0.4f;

    private Vector3? previousPosition;
    private Vector3 previousVelocity;

    /// <param name="position">A point that moves with the sticks, but not with the head.</param>
    public void Push(Vector3 position, PLMHandGrabber? left, PLMHandGrabber? right, PLMJointHand? leftJoint, PLMJointHand? rightJoint)
    {
        if (previousPosition is not { } previous || Vector3.Distance(position, previous) > LongestMove)
        {
            (previousPosition, previousVelocity) = (position, Vector3.Zero);
            return;
        }

        var velocity = (position - previous) / Time.Delta;
        var acceleration = (velocity - previousVelocity) / Time.Delta;
        (previousPosition, previousVelocity) = (position, velocity);
        if (acceleration == Vector3.Zero)
            return;

        var (leftLoad, rightLoad) = (left?.GrabbedTarget?.Rigidbody, right?.GrabbedTarget?.Rigidbody);
        var share = leftLoad is not null && leftLoad == rightLoad ? 0.5f : 1;
        Push(leftJoint, leftLoad, share, acceleration);
        Push(rightJoint, rightLoad, share, acceleration);
    }

    /// <summary>Takes whatever has moved the player until now as no movement.</summary>
    public void Restart() => previousPosition = null;

    private static void Push(PLMJointHand? hand, Body? load, float share, Vector3 acceleration) =>
        hand?.RigidBody.Push(acceleration * (hand.RigidBody.Mass + share * (load?.Mass ?? 0)), PushKind.Force);
}
