/*
 * Moves through a fixed order of states: loitering, then fleeing when a player comes near or
 * Recieve is called, then sinking when this peer's own player leaves the despawn trigger.
 * Loitering can lead straight to disappearing, but nothing leads back except OnEnable. The
 * detectors and Recieve start the changes, and OnFrame carries out the movement of the current
 * state through the AgentController. At the end the object is deactivated, so enabling it again
 * begins a new round.
 */
namespace Verdane.Game.Enemies;

/// <summary>
/// A harmless animal on this peer only. It potters about, bolts from players and shots, and goes to ground when left behind.
/// </summary>
public sealed class BackgroundFleeingAnimalController : Component, IReciever
{
    public static readonly BoolParameter IsWalking = new("IsWalking");
    public static readonly BoolParameter IsRunning = new("IsRunning");

    /// <summary>
    /// Squared, so the animal counts as moving above a speed of 0.1.
    /// </summary>
    private const float MinSqrVelocityToAnimateMovement = 0.01f;

    [Wired] internal PlayersDetector fleePlayersDetector;
    [Wired] internal PlayersDetector despawnPlayersDetector;
    [Wired] internal AgentController agentController;
    [Wired] internal MotionPlayer animator;
    internal float loiterSpeed;
    internal float fleeSpeed;
    internal float disappearingSpeed;
    internal float disappearingLimit;
    internal float animatorRunSpeedMultiplier = 1;
    internal MinMax<float> fleeDistanceFromPlayer = (5, 15);
    internal MinMax<float> fleeToPlayerOffsetNormalized = (0.2f, 0.45f);

    private Transform? dangerTransform;
    private float disappearingProgress;

    public enum State
    {
        Loiter = 0,
        Flee = 1,
        Disappearing = 2,
    }

    public State CurrentState { get; private set; }

    /// <summary>
    /// Falls back to the spawn point when the source of danger is gone, so that fleeing still has a
    /// place to run from.
    /// </summary>
    private Vector3 Danger => dangerTransform.OrNull()?.Position ?? agentController.SpawnPoint;

    public void Recieve(AggroTarget sender) => StartFleeing(sender.TargetTransform);

    public void StartFleeing(Transform dangerSource)
    {
        if (CurrentState != State.Loiter)
            return;

        // Set before the call of SetFleeDestination below, which does nothing in any other state.
        CurrentState = State.Flee;
        // A loitering routine still waiting would otherwise put the speed back to loiterSpeed in
        // mid-flight.
        StopRoutines();
        animator.Set(IsWalking, false);
        dangerTransform = dangerSource;
        SetOff(fleeSpeed);
        SetFleeDestination(agentController);
    }

    public void StartDisappearing()
    {
        if (CurrentState == State.Disappearing)
            return;

        CurrentState = State.Disappearing;
        StopRoutines();
        // Starts from zero, as the object may have sunk before and been enabled again.
        disappearingProgress = 0;
        agentController.EnableObstacle(true);
    }

    protected override void OnCreate()
    {
        fleePlayersDetector.PlayerEntered += OnPlayerEnteredFleeTrigger;
        despawnPlayersDetector.PlayerExited += OnPlayerExitedDespawnTrigger;
        // Arrival can be reported while loitering too, which is why SetFleeDestination checks the
        // state.
        agentController.OnDestinationReached += SetFleeDestination;
    }

    protected override void OnEnable()
    {
        CurrentState = State.Loiter;
        animator.Set(EnemyMotion.RunSpeed, animatorRunSpeedMultiplier);
        agentController.Initialize(Transform.Position, Transform.Position);
        StartRoutine(StartLoitering());
    }

    protected override void OnFrame()
    {
        switch (CurrentState)
        {
            case State.Loiter:
                agentController.AssignPatrolTarget(force: false);
                Walk(IsWalking);
                break;
            case State.Flee:
                // Normal flight asks for 5 to 15 units by default; after a path error DashPast is
                // given 0 to 15, so a nearer point will do too.
                if (agentController.CheckIfDestinationHadError())
                    SetFleeDestinationToPlayer();

                Walk(IsRunning);
                break;
            case State.Disappearing:
                Sink(disappearingSpeed * Time.Delta);
                break;
            default:
                Log.Error($"Not defined behaviour for state {CurrentState}", this);
                break;
        }
    }

    private IEnumerator<Wait> StartLoitering()
    {
        // A random wait of up to maxIdleTime keeps animals enabled together from setting off at
        // the same moment.
        yield return Wait.Seconds(Rng.Range(0, agentController.maxIdleTime));
        SetOff(loiterSpeed);
        agentController.AssignPatrolTarget(force: true);
        agentController.UpdatePathDestination();
    }

    private void SetOff(float speed)
    {
        agentController.EnableObstacle(false);
        agentController.ResetPath();
        agentController.SetAgentSpeed(speed);
    }

    private void Walk(BoolParameter gait)
    {
        agentController.UpdateDestination();
        agentController.UpdateAgent();
        animator.Set(gait, GetShouldAnimateMovement());
        agentController.Move(isChasing: false);
    }

    private bool GetShouldAnimateMovement() => agentController.agent.Velocity.LengthSquared() > MinSqrVelocityToAnimateMovement;

    private void Sink(float depth)
    {
        // With a speed of 0.5 and a limit of 1, the object is switched off after about 2 seconds.
        disappearingProgress += depth;
        if (disappearingProgress >= disappearingLimit)
            Object.SetActive(false);
        else
            agentController.MoveModel(-depth);
    }

    private void SetFleeDestination(AgentController agent)
    {
        if (CurrentState == State.Flee)
            agent.FleeFrom(Danger, fleeDistanceFromPlayer, fleeToPlayerOffsetNormalized);
    }

    private void SetFleeDestinationToPlayer() =>
        agentController.DashPast(Danger, (0, fleeDistanceFromPlayer.Max), fleeToPlayerOffsetNormalized);

    private void OnPlayerEnteredFleeTrigger(PlayerController player, int playersCount) => StartFleeing(player.MovementTransformRoot);

    private void OnPlayerExitedDespawnTrigger(PlayerController player, int playersCount)
    {
        // Other players leaving change nothing, as the animal exists on this peer alone.
        if (player.IsMine)
            StartDisappearing();
    }
}
