/*
 * Runs a stationary enemy that turns towards a player and attacks, but only between Aggro and
 * Deaggro. Each frame it first decides on an attack, then stops and turns, then updates the
 * animation. isAttacking links these steps: HandleAttack raises it and the OnAttackEnd event of
 * zombieAttack lowers it. TutorialEnemyStats calls Die when health runs out, which switches the
 * parts off and destroys the object 3 seconds later.
 */
namespace Verdane.Game.Enemies;

/// <summary>A practice enemy on this peer only. It holds its ground, and once provoked strikes the player when they are in reach.</summary>
public sealed class TutorialEnemy : Component
{
    private const float DisappearanceDelay = 3;
    private const float TurnSharpness = 50;

    /// <summary>Of one who only watches somebody out of reach.</summary>
    private const float WatchfulSharpness = 4;

    [Wired] internal AgentController agent;
    [Wired] internal NPCAnimator animator;
    [Wired] internal ZombieAttack zombieAttack;
    [Wired] internal Collider collider;

    private AggroTarget? localPlayer;
    private bool isAttacking;

    public void Aggro(AggroTarget player) => localPlayer = player;

    public void Deaggro() => localPlayer = null;

    public void Die()
    {
        animator.Die(NPCAnimator.AnyDeath);
        CallAfter(DisappearanceDelay, DisableZombie);
        agent.SetAgentSpeed(0);
        agent.agentModel.IsLyingDown = true;
        zombieAttack.Enabled = false;
        collider.Enabled = false;
        agent.Enabled = false;
        Enabled = false;
    }

    protected override void OnCreate() => zombieAttack.OnAttackEnd += OnAttackEnd;

    protected override void OnFrame()
    {
        if (localPlayer.Exists())
        {
            // Attack comes before movement so that a blow begun in this frame already stops the
            // agent and turns at the sharper rate.
            HandleAttack(localPlayer);
            HandleMovement(localPlayer);
        }

        HandleAnimation();
    }

    private void HandleAttack(AggroTarget player)
    {
        if (!player.Health.IsAlive || !zombieAttack.CanAttack(player.TargetTransform.Position) || zombieAttack.IsOnAttackCooldown())
            return;

        isAttacking = true;
        zombieAttack.StartAttack(player);
        agent.EnableObstacle(true);
    }

    private void HandleMovement(AggroTarget player)
    {
        if (isAttacking)
            agent.Stop(true);
        // The slower rate also applies to a player in reach while the cooldown runs, since only
        // isAttacking decides.
        ManualRotation(player.TargetTransform.Position, isAttacking ? TurnSharpness : WatchfulSharpness);
    }

    private void HandleAnimation() => animator.IsMoving = agent.IsMoving();

    private void ManualRotation(Vector3 target, float speed)
    {
        // Only the yaw is taken, so a player standing higher or lower does not tilt the enemy. In
        // a frame of 0.02 seconds, a sharpness of 50 gives a fraction of 1 and faces the player at
        // once, while 4 closes 8% of the remaining turn.
        var facing = Quaternion.FromYaw((target - Transform.Position).Yaw);
        Transform.Rotation = Quaternion.Mix(Transform.Rotation, facing, Time.Delta * speed);
    }

    private void OnAttackEnd()
    {
        isAttacking = false;
        // The cooldown is set when a blow ends, not when it starts.
        zombieAttack.SetCooldownOnAttack();
        agent.EnableObstacle(false);
    }

    private void DisableZombie() => Object.Destroy();
}
