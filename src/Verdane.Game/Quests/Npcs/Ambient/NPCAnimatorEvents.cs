/*
 * Forwards entry to and exit from an animation state as events, filtered by detectionType. Both
 * passes each check, because either one rules out only the opposite end.
 */
namespace Verdane.Game.Quests;

/// <summary>Watches the idle actions of a standing NPC.</summary>
public sealed class NPCAnimatorEvents : StateWatcher
{
    internal StateDetectionType detectionType;

    public event Action<int>? OnActionStarted;
    public event Action? OnActionEnded;

    public override void OnEnter(MotionPlayer player, in StateStatus status)
    {
        // The action id is read from the graph's parameter at the moment of entry.
        if (detectionType != StateDetectionType.OnExit)
            OnActionStarted?.Invoke(player.Get(NPCIdleAnimator.IdleActionId));
    }

    public override void OnExit(MotionPlayer player, in StateStatus status)
    {
        if (detectionType != StateDetectionType.OnEnter)
            OnActionEnded?.Invoke();
    }
}
