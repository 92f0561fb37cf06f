/*
 * Listens to the window controller while enabled and, when a window of the chosen type opens or
 * closes, turns one object on and the other off. Both handlers end in Swap, which keeps the two
 * objects in opposite states. Nothing is set on enabling, so the scene's own states hold until the
 * first matching event.
 */
namespace Verdane.Game.Hud;

/// <summary>Swaps two objects while one kind of world window is open.</summary>
public sealed class InteractionGameObjectSwitcher : Component
{
    internal InteractableWindowType interactionToInvoke;
    [Wired] internal SceneObject objectToShowWithInteraction;
    [Wired] internal SceneObject objectToHideWithInteraction;

    protected override void OnEnable()
    {
        UIWindowsController.Instance.OnInteractionWindowShow += OnWindowShow;
        UIWindowsController.Instance.OnInteractionWindowHide += OnWindowHide;
    }

    protected override void OnDisable()
    {
        // Does nothing when Current is null, as there is then no controller to leave.
        UIWindowsController.Current?.OnInteractionWindowShow -= OnWindowShow;
        UIWindowsController.Current?.OnInteractionWindowHide -= OnWindowHide;
    }

    private void OnWindowShow(InteractableWindowType type) => Swap(type, isOpen: true);

    private void OnWindowHide(InteractableWindowType type) => Swap(type, isOpen: false);

    private void Swap(InteractableWindowType type, bool isOpen)
    {
        if (type != interactionToInvoke)
            return;
        objectToShowWithInteraction.SetActive(isOpen);
        objectToHideWithInteraction.SetActive(!isOpen);
    }
}
