namespace Verdane.Engine.Animation;

/// <summary>
/// Hears of the states and groups it is attached to. Each player has one instance of a type. A state is entered as it starts
/// to fade in and left once it has faded out, but never after the same watcher has been told of the next state.
/// </summary>
public abstract class StateWatcher
{
    public virtual void OnEnter(MotionPlayer player, in StateStatus status)
    {
    }

    public virtual void OnUpdate(MotionPlayer player, in StateStatus status)
    {
    }

    public virtual void OnExit(MotionPlayer player, in StateStatus status)
    {
    }

    /// <summary>Comes before the group's entry is chosen, so parameters set here steer it.</summary>
    public virtual void OnGroupEnter(MotionPlayer player, MotionGroup group)
    {
    }

    public virtual void OnGroupExit(MotionPlayer player, MotionGroup group)
    {
    }
}
