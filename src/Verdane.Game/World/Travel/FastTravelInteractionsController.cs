namespace Verdane.Game.World;

/// <summary>The spot in the world at which a location is unlocked and travel is offered.</summary>
public sealed class FastTravelInteractionsController : Component
{
    [Wired] internal Transform badgeAnchor;
    [Wired] internal InteractController interactTrigger;
    [Wired] internal TriggerEvents badgeTrigger;
    [Wired] internal Location destination;
    internal PointerTarget? pointerTarget;

    /// <summary>A traveller may arrive at the next spot before this one hears that they have left; the panel is then the other's.</summary>
    private bool IsVisited => FastTravelManager.Instance.fastTravelUIController.ShownLocationId == destination.Id;

    protected override void OnEnable()
    {
        badgeTrigger.onTriggerEnter += ShowBadge;
        badgeTrigger.onTriggerExit += HideBadge;
        interactTrigger.localTriggerEvents.onTriggerEnter += ShowInteractions;
        interactTrigger.localTriggerEvents.onTriggerExit += HideInteractions;

        // Both answer to the same button, and one press must not unlock and open at once.
        if (pointerTarget is null)
            interactTrigger.OnInteract += Interact;
        else
            pointerTarget.OnInteractEvent += OnPointer;
    }

    protected override void OnDisable()
    {
        badgeTrigger.onTriggerEnter -= ShowBadge;
        badgeTrigger.onTriggerExit -= HideBadge;
        interactTrigger.localTriggerEvents.onTriggerEnter -= ShowInteractions;
        interactTrigger.localTriggerEvents.onTriggerExit -= HideInteractions;
        interactTrigger.OnInteract -= Interact;
        pointerTarget?.OnInteractEvent -= OnPointer;
    }

    private void HideBadge(Collider visitor)
    {
        if (IsVisited)
            FastTravelManager.Instance.HideBadge();
    }

    private void HideInteractions(Collider visitor)
    {
        if (IsVisited)
            FastTravelManager.Instance.HideInteractions();
    }

    private void ShowBadge(Collider visitor) => FastTravelManager.Instance.ShowBadge(badgeAnchor, destination.LocationData);

    private void ShowInteractions(Collider visitor) => FastTravelManager.Instance.ShowInteractions(destination.LocationData);

    private void Interact() => FastTravelManager.Instance.OnInteraction(destination.LocationData);

    private void OnPointer(bool isPressed)
    {
        if (isPressed)
            Interact();
    }
}
