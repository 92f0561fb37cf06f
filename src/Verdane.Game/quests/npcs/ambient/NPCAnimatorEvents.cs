/*
 * Turns entering and leaving an animation state into events, and reads the idle action's id from
 * the motion player at the moment of entry.
 */
namespace Verdane.Game.Quests;

/// <summary>Watches the idle actions of a standing NPC.</summary>
public sealed class NPCAnimatorEvents : StateWatcher
{
    public event Action<int>? OnActionStarted;
    public event Action? OnActionEnded;

    public override void OnEnter(MotionPlayer player, in StateStatus status) =>
        OnActionStarted?.Invoke(player.Get(NPCIdleAnimator.IdleActionId));

    public override void OnExit(MotionPlayer player, in StateStatus status) => OnActionEnded?.Invoke();
}
