/*
 * Passes trigger callbacks through the Counts filter and then raises two events for each: the code
 * event with the collider, followed by the wired event without it. Enter and exit are filtered
 * separately. No record is kept of what is inside.
 */
namespace Verdane.Game.Foundation;

/// <summary>Turns what enters and leaves a trigger into events. Subclasses choose which colliders count.</summary>
public class TriggerEvents : Component
{
    public readonly WiredEvent OnTriggerEnterEvent = new();
    public readonly WiredEvent OnTriggerExitEvent = new();

    public event Action<Collider>? onTriggerEnter;

    public event Action<Collider>? onTriggerExit;

    protected virtual bool Counts(Collider other, bool isEntering) => true;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!Counts(other, isEntering: true))
            return;
        onTriggerEnter?.Invoke(other);
        OnTriggerEnterEvent.Raise();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!Counts(other, isEntering: false))
            return;
        onTriggerExit?.Invoke(other);
        OnTriggerExitEvent.Raise();
    }
}
