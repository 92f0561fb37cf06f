namespace Verdane.Game.Enemies;

/// <summary>Tells whether an enemy is reeling from a hit.</summary>
public sealed class EnemyGetHitAnimatorManager : StateWatcher
{
    public bool IsInGetHitAnimation { get; private set; }

    public override void OnEnter(MotionPlayer player, in StateStatus status) => IsInGetHitAnimation = true;

    public override void OnExit(MotionPlayer player, in StateStatus status) => IsInGetHitAnimation = false;
}
