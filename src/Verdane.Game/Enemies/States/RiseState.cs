namespace Verdane.Game.Enemies;

/// <summary>Keeps a zombie where it is until it has climbed out of the ground.</summary>
public sealed class RiseState : EnemyState
{
    public override bool IsTransitionConditionMeet => Animator.IsRising;

    public override void OnEnter() => Agent.EnableObstacle(true);
}
