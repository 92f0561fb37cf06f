/*
 * Copies the alarm state's progress and fade into two flags on each update, and clears both on
 * exit so that neither outlives the state.
 */
namespace Verdane.Game.Enemies;

/// <summary>Tells how far the alarm clip has got.</summary>
public sealed class EnemyAlertedStateManager : StateWatcher
{
    private const float AnimationEndingTreshold = 0.8f;

    public bool IsAnimationEnding { get; private set; }

    public bool IsInAlertedAnimation { get; private set; }

    public override void OnUpdate(MotionPlayer player, in StateStatus status)
    {
        IsAnimationEnding = status.Progress >= AnimationEndingTreshold;
        // Stays false while the layer is still blending, even though the state is already being
        // updated.
        IsInAlertedAnimation = !player.IsFading(status.Layer);
    }

    public override void OnExit(MotionPlayer player, in StateStatus status)
    {
        IsAnimationEnding = false;
        IsInAlertedAnimation = false;
    }
}
