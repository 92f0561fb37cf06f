/*
 * Hands one callback, Interact, to an interacter that enters the trigger, and takes it back when
 * they leave or the zone is disabled. Enter announces the arrival, checks that the zone has a use
 * and that its condition holds, then makes the offer and keeps the interacter in
 * currentInteracter. Exit and Withdraw work from that field and have no effect while it is null.
 */
namespace Verdane.Game.Player;

/// <summary>A zone that offers the local player one interaction while they stand in it.</summary>
public class InteractController : Component
{
    public readonly WiredEvent OnInteractEvent = new();
    public readonly WiredEvent OnInteracterEnterEvent = new();
    public readonly WiredEvent OnIInteracterLeaveEvent = new();

    [Wired] internal TriggerEvents localTriggerEvents;
    internal InteractionType interactionType;
    internal bool isSingleUse;
    internal IConditional additionalConditionChecker = new DefaultConditionChecker();

    private IInteracter? currentInteracter;

    public event Action? OnInteract;
    public event Action<IInteracter>? OnInteracterEnter;
    public event Action<IInteracter>? OnIInteracterLeave;

    public TriggerEvents LocalTriggerEvents => localTriggerEvents;

    protected override void OnEnable()
    {
        localTriggerEvents.onTriggerEnter += Enter;
        localTriggerEvents.onTriggerExit += Exit;
    }

    protected override void OnDisable()
    {
        localTriggerEvents.onTriggerEnter -= Enter;
        localTriggerEvents.onTriggerExit -= Exit;
        Withdraw();
    }

    private void Enter(Collider collider)
    {
        if (collider.Get<IInteracter>() is not { } interacter || interacter == currentInteracter || !interacter.IsAbleToInteract())
            return;
        // The arrival is announced before the zone looks for a use, so listeners hear of it even
        // when no offer follows, and one that subscribes to OnInteract here still counts.
        OnInteracterEnter?.Invoke(interacter);
        OnInteracterEnterEvent.Raise();

        var hasUse = OnInteract is not null || OnInteractEvent.WiredCount > 0;
        if (!hasUse || !additionalConditionChecker.CheckCondition())
            return;
        TriggerExitCaller.NotifyTriggerEnter(collider, Object, Exit);
        currentInteracter = interacter;
        interacter.SetInteraction(Interact, interactionType);
    }

    private void Exit(Collider collider)
    {
        if (currentInteracter is not { } interacter || collider.Get<IInteracter>() != interacter)
            return;
        TriggerExitCaller.NotifyTriggerExit(collider, Object);
        OnIInteracterLeaveEvent.Raise();
        OnIInteracterLeave?.Invoke(interacter);
        Withdraw();
    }

    private void Interact()
    {
        // Withdrawing first leaves currentInteracter null before the listeners run, so a later
        // Exit returns early and raises no leave events.
        if (isSingleUse)
            Withdraw();
        OnInteract?.Invoke();
        OnInteractEvent.Raise();
    }

    private void Withdraw()
    {
        // Delegates to the same method of the same object are equal, so this matches the offer
        // made in Enter.
        currentInteracter.OrNull()?.RemoveInteraction(Interact);
        currentInteracter = null;
    }
}
