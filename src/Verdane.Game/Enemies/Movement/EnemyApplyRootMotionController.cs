/*
 * Clip and agent drive each other: OnFrame sets the gait's speed from the turn ahead and the way
 * left, and OnRootMotion hands the velocity of the resulting step to the agent, whose position the
 * object then takes.
 */
namespace Verdane.Game.Enemies;

/// <summary>Lets a heavy creature's clips carry it, slowing its gait in turns and on the last metres.</summary>
public sealed class EnemyApplyRootMotionController : Component, IRootMotionHandler
{
    private const float StoppingDistanceMultiplier = 0.9f;
    private const float StearingAngleUsedInMovementMultiplier = 200;

    [Wired] internal WalkAgent agent;
    [Wired] internal AgentController agentController;
    [Wired] internal NPCAnimator npcAnimator;
    internal float slowingDist = 3;
    internal float slowingMinSpeed = 0.5f;
    internal float minMovementToDoSlowing = 0.9f;

    public void OnRootMotion(in RootStep step)
    {
        if (!agent.IsOnMesh)
            return;

        // The gait is already at 0 from the full stop distance on; this cuts off what motion the
        // clip still has.
        if (agent.DistanceLeft < StoppingDistanceMultiplier * agent.StopDistance)
        {
            agent.Velocity = Vector3.Zero;
            return;
        }

        agent.Speed = step.Velocity.Length();
        agent.Velocity = step.Velocity;
        agent.Transform.Position = agent.Position;
    }

    protected override void OnEnable()
    {
        agentController.EnableChangeAgentUpdates = false;
        agent.MovesObject = false;
        agent.TurnsObject = false;
    }

    protected override void OnFrame() =>
        npcAnimator.SetMovementSpeedMultiplier(agent.IsOnMesh && agent.DistanceLeft > agent.StopDistance ? Pace() : 0);

    private float Pace()
    {
        var angle = Vector3.Angle(agent.Transform.Forward, (agent.NextCorner - agent.Transform.Position).Flat);
        // Straight ahead gives 1, a turn of 100 degrees 0.875, and one of 180 about 0.27. Turns at
        // or below minMovementToDoSlowing are slow enough to skip the braking below.
        var pace = 1 - MathF.Pow(angle / StearingAngleUsedInMovementMultiplier, 3);
        if (pace <= minMovementToDoSlowing)
            return pace;

        // With a stop distance of 1 and 2.4 left, room is 0.5, and the default slowingMinSpeed
        // makes that a factor of 0.75.
        var room = Scalar.Clamp01((agent.DistanceLeft - StoppingDistanceMultiplier * agent.StopDistance) / slowingDist);
        return pace * Scalar.Mix(slowingMinSpeed, 1, room);
    }
}
