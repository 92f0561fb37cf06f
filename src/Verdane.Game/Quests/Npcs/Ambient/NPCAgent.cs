namespace Verdane.Game.Quests;

/// <summary>Walks a wandering NPC to a point and turns it the way the point faces.</summary>
public sealed class NPCAgent : Component
{
    [Wired] internal WalkAgent navMeshAgent;
    [Wired] internal NPCAnimatorController npcAnimator;
    internal float rotationSpeed = 5;
    internal float allowedAngleDifferenceToDestination = 5;
    internal float allowedDistanceDifference = 0.1f;

    private Transform? destination;

    public bool IsDestinationReached { get; private set; }
    public bool IsRotateReached { get; private set; }

    public void SetDestination(Transform target)
    {
        destination = target;
        IsDestinationReached = IsRotateReached = false;
        navMeshAgent.GoTo(target.Position);
        navMeshAgent.IsHalted = false;
        npcAnimator.IsMoving = true;
    }

    protected override void OnFrame()
    {
        if (destination is null || IsRotateReached)
            return;

        if (IsDestinationReached)
            TurnTo(destination);
        else if (!navMeshAgent.IsRoutePending && navMeshAgent.DistanceLeft < allowedDistanceDifference)
            Arrive();
    }

    private void Arrive()
    {
        navMeshAgent.IsHalted = true;
        npcAnimator.IsMoving = false;
        IsDestinationReached = true;
    }

    private void TurnTo(Transform target)
    {
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, target.Rotation, Scalar.Clamp01(Time.Delta * rotationSpeed));
        IsRotateReached = MathF.Abs(Scalar.AngleBetween(Transform.Euler.Y, target.Euler.Y)) < allowedAngleDifferenceToDestination;
    }
}
