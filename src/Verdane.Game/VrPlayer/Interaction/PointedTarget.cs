/*
 * Passes the press and release of the interact button on to a `PointerTarget`, and hovering to its
 * highlighter if it has one. `OnInteracted` reports the press and then waits for the next button
 * change, which `LetGo` turns into the release if the target still exists. `IsInteracting` is kept
 * as the opposite of the target's `IsInteractable`.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Has a thing in the world used by the hand that points at it, for as long as its button is held.</summary>
public sealed class PointedTarget : DistanceInteractable
{
    [Wired] internal PointerTarget target;

    private IHighlightableObject? highlighter;

    public override SceneObject Whole => target.Object;

    public override void ShowInteractionTooltip() => highlighter?.OnHoverEnter(true);

    public override void HideInteractionTooltip() => highlighter?.OnHoverExit();

    public override void OnInteracted()
    {
        InputController.Instance.onInteractInputChanged += LetGo;
        target.OnInteract(true);
    }

    protected override void OnStart()
    {
        highlighter = target.Get<IHighlightableObject>();
        interactionType = target.Get<IItemInfoDisplayable>()?.GetInfo()?.InteractionType ?? InteractionType.None;
        target.IsInteractableChanged += FollowTarget;
        // The event tells only of later changes, so the state at the start is read here.
        FollowTarget();
    }

    protected override void OnDestroy() => InputController.Current?.onInteractInputChanged -= LetGo;

    private void FollowTarget() => IsInteracting = !target.IsInteractable;

    private void LetGo(bool isPressed)
    {
        InputController.Instance.onInteractInputChanged -= LetGo;
        if (!isPressed && target.Exists())
            target.OnInteract(false);
    }
}
