/*
 * Wraps an action in a routine that waits once and then calls it. The public methods differ only
 * in the wait they hand to After: a frame, some seconds or a physics step. Stopping the returned
 * routine before then cancels the action.
 */
namespace Verdane.Game.Pellam;

/// <summary>Actions put off as routines of a component, which end with its object's deactivation.</summary>
public static class RoutineExtensions
{
    public static Routine ExecuteNextUpdate(this Component behaviour, Action action) => behaviour.StartRoutine(After(Wait.Frame, action));

    public static Routine ExecuteAfterSeconds(this Component behaviour, Action action, float seconds) =>
        behaviour.StartRoutine(After(Wait.Seconds(seconds), action));

    public static Routine ExecuteNextFixedUpdate(this Component behaviour, Action action) =>
        behaviour.StartRoutine(After(Wait.PhysicsStep, action));

    private static IEnumerator<Wait> After(Wait wait, Action action)
    {
        yield return wait;
        action();
    }
}
