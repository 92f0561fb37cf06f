namespace Verdane.Game.Enemies;

/// <summary>Announces that an enemy is back to standing or walking, which is how an attack learns that it is over.</summary>
public sealed class EnemyMovementStateManager : StateWatcher
{
    private bool hasAnnounced;

    public event Action? OnMovementEnter;

    /// <summary>The path hash of the state last entered, or of the group once it has been left.</summary>
    public int CurrentState { get; private set; }

    public override void OnEnter(MotionPlayer player, in StateStatus status)
    {
        CurrentState = status.State.PathHash;
        OnUpdate(player, status);
    }

    public override void OnUpdate(MotionPlayer player, in StateStatus status)
    {
        if (hasAnnounced || player.IsFading(status.Layer))
            return;

        hasAnnounced = true;
        OnMovementEnter?.Invoke();
    }

    public override void OnExit(MotionPlayer player, in StateStatus status) => hasAnnounced = false;

    public override void OnGroupExit(MotionPlayer player, MotionGroup group)
    {
        CurrentState = group.PathHash;
        hasAnnounced = false;
    }
}
