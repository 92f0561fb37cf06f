/*
 * Filters the window-shown event of UIWindowsController down to one window type and raises its own
 * event on each match, whether or not a lesson is running.
 */
namespace Verdane.Game.Quests;

/// <summary>Tells a lesson that a certain world window has opened.</summary>
public sealed class TutorialInteractionInvoker : Component
{
    public readonly WiredEvent OnRequiredInteractionInvoked = new();

    internal InteractableWindowType interactionToInitialize;

    protected override void OnStart() => UIWindowsController.Instance.OnInteractionWindowShow += OnInteractionInvoked;

    /// <summary>
    /// Current may be null at teardown, in which case there is nothing to leave.
    /// </summary>
    protected override void OnDestroy() => UIWindowsController.Current?.OnInteractionWindowShow -= OnInteractionInvoked;

    private void OnInteractionInvoked(InteractableWindowType type)
    {
        if (type == interactionToInitialize)
            OnRequiredInteractionInvoked.Raise();
    }
}
