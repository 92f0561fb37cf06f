/*
 * Narrows trigger reports to colliders on which an ITriggerEventsDetectableObject is found and
 * passes CheckCondition. Enter and exit take the same path: the filter first, then the base
 * class's events, then the event that also hands over the detectable. Subclasses tighten the
 * filter by overriding CheckCondition.
 */
namespace Verdane.Game.Foundation;

/// <summary>Counts only colliders whose own object is detectable.</summary>
public class InterfaceTriggerEvents : TriggerEvents
{
    public event Action<Collider, ITriggerEventsDetectableObject>? onTriggerEnterWithInterface;

    public event Action<Collider, ITriggerEventsDetectableObject>? onTriggerExitWithInterface;

    protected virtual bool CheckCondition(ITriggerEventsDetectableObject detectable) => true;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Get<ITriggerEventsDetectableObject>() is not { } detectable || !CheckCondition(detectable))
            return;
        base.OnTriggerEnter(other);
        onTriggerEnterWithInterface?.Invoke(other, detectable);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // The condition is evaluated afresh here, not remembered from the enter.
        if (other.Get<ITriggerEventsDetectableObject>() is not { } detectable || !CheckCondition(detectable))
            return;
        base.OnTriggerExit(other);
        onTriggerExitWithInterface?.Invoke(other, detectable);
    }
}
