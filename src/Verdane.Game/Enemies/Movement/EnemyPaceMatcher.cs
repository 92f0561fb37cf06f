namespace Verdane.Game.Enemies;

/// <summary>Slows the gait of an enemy that a crowd holds back, so that its feet do not slide.</summary>
public sealed class EnemyPaceMatcher : Component
{
    private const float SlowestPace = 0.15f;
    private const float ChangePerSecond = 5;

    [Wired] internal WalkAgent agent;
    [Wired] internal NPCAnimator npcAnimator;

    private float pace = 1;

    /// <summary>Late, because before the agents move their velocity is still only what the chase asks for.</summary>
    protected override void OnLateFrame()
    {
        if (!agent.Enabled || agent.Speed <= 0)
            return;

        var actual = agent.Velocity.Length() / (agent.Speed * Transform.LocalScale.Y);
        pace = Scalar.Approach(pace, MathF.Max(SlowestPace, actual), ChangePerSecond * Time.Delta);
        npcAnimator.SetMovementSpeedMultiplier(pace);
    }
}
