namespace Verdane.Engine.Physics;

/// <summary>A trigger or contact report on its way to the components on both sides.</summary>
internal readonly struct TouchReport(Hooks hook, ColliderEntry first, ColliderEntry second)
{
    public const Hooks TriggerHooks = Hooks.TriggerEnter | Hooks.TriggerStay | Hooks.TriggerExit;
    public const Hooks ContactHooks = Hooks.ContactEnter | Hooks.ContactStay | Hooks.ContactExit;

    private readonly int departures = first.Departures + second.Departures;

    /// <summary>The hooks overridden on a collider's object and on its body's.</summary>
    public static Hooks HeardBy(ColliderEntry entry) => entry.Collider.Object.Hooks | (entry.Body?.Object.Hooks ?? Hooks.None);

    /// <summary>Delivers the report, unless an earlier one has made a hook take either collider out of the world.</summary>
    public void Deliver(in Contact contact = default)
    {
        if (first.Departures + second.Departures != departures)
            return;

        var (firstBody, secondBody) = (first.Body, second.Body);
        Tell(first.Collider, firstBody, second.Collider, contact);
        Tell(second.Collider, secondBody, first.Collider, contact.Reversed);
    }

    private void Tell(Collider collider, Body? body, Collider other, in Contact contact)
    {
        Tell(collider.Object, other, contact);
        if (body is not null && body.Object != collider.Object)
            Tell(body.Object, other, contact);
    }

    private void Tell(SceneObject receiver, Collider other, in Contact contact)
    {
        if ((receiver.Hooks & hook) == 0)
            return;

        using var listeners = ListLease<Component>.Take();
        listeners.List.AddRange(receiver.Components);
        foreach (var listener in listeners.List)
        {
            if (listener.Kind.Has(hook) && !listener.IsDestroyed && receiver.IsActiveInHierarchy)
                listener.RunTouch(hook, other, contact);
        }
    }
}
