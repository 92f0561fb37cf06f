/*
 * Works in two phases: SetDestination starts the walk, OnFrame follows it until the NPC arrives,
 * and then turns it to the target's rotation. IsDestinationReached and IsRotateReached mark the
 * ends of the phases, and once both are set OnFrame does nothing until the next SetDestination.
 */
namespace Verdane.Game.Quests;

/// <summary>Walks a wandering NPC to a point and turns it the way the point faces.</summary>
public sealed class NPCAgent : Component
{
    /// <summary>How long somebody in the way, or on the very spot, can hold it up before it squeezes past.</summary>
    private const float PatienceSeconds = 2.5f;
    /// <summary>
    /// Smaller gains do not count as progress, so shuffling about in a crowd cannot keep resetting
    /// the patience timer.
    /// </summary>
    private const float LeastProgress = 0.3f;

    [Wired] internal WalkAgent navMeshAgent;
    [Wired] internal NPCAnimatorController npcAnimator;
    internal float rotationSpeed = 5;
    internal float allowedAngleDifferenceToDestination = 5;
    internal float allowedDistanceDifference = 0.1f;

    private Transform? destination;
    private float leastLeft;
    private float lastProgress;

    public bool IsDestinationReached { get; private set; }
    public bool IsRotateReached { get; private set; }

    public void SetDestination(Transform target)
    {
        destination = target;
        IsDestinationReached = IsRotateReached = false;
        navMeshAgent.GoTo(target.Position);
        navMeshAgent.IsHalted = false;
        navMeshAgent.IsCourteous = true;
        (leastLeft, lastProgress) = (float.PositiveInfinity, Time.Now);
        // The infinite leastLeft above makes the first distance read count as progress, unless the
        // NPC has already arrived.
        npcAnimator.IsMoving = true;
    }

    protected override void OnFrame()
    {
        if (destination is null || IsRotateReached)
            return;

        if (IsDestinationReached)
            TurnTo(destination);
        else if (!navMeshAgent.IsRoutePending)
            KeepWalking();
    }

    private void KeepWalking()
    {
        if (navMeshAgent.DistanceLeft < allowedDistanceDifference)
            Arrive();
        else if (navMeshAgent.DistanceLeft < leastLeft - LeastProgress)
            (leastLeft, lastProgress) = (navMeshAgent.DistanceLeft, Time.Now);
        else if (Time.Now - lastProgress > PatienceSeconds)
            navMeshAgent.IsCourteous = false;
    }

    private void Arrive()
    {
        navMeshAgent.IsHalted = true;
        navMeshAgent.IsCourteous = false;
        npcAnimator.IsMoving = false;
        IsDestinationReached = true;
    }

    private void TurnTo(Transform target)
    {
        // Each frame covers a share of the remaining angle, a tenth at speed 5 and a delta of
        // 0.02, so the turn slows towards its end and the tolerance below decides when it is done.
        // The clamp prevents overshoot on long frames.
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, target.Rotation, Scalar.Clamp01(Time.Delta * rotationSpeed));
        IsRotateReached = MathF.Abs(Scalar.AngleBetween(Transform.Euler.Y, target.Euler.Y)) < allowedAngleDifferenceToDestination;
    }
}
