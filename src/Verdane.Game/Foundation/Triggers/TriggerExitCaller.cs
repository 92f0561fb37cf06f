namespace Verdane.Game.Foundation;

/// <summary>Tells the zones that a collider stands in when it is switched off, for which the engine sends no exit.</summary>
public sealed class TriggerExitCaller : Component
{
    private readonly Dictionary<SceneObject, Action<Collider>> waitingTriggersForExit = [];
    private readonly Collider myCollider;
    private bool ignoreNotifyTriggerExit;

    private TriggerExitCaller(Collider collider) => myCollider = collider;

    /// <summary>A second enter without an exit means that the exit was missed, so that is reported first.</summary>
    public static void NotifyTriggerEnter(Collider collider, SceneObject zone, Action<Collider> onExit)
    {
        var caller = Of(collider) ?? collider.Object.Add(new TriggerExitCaller(collider));
        if (caller.waitingTriggersForExit.TryAdd(zone, onExit))
            caller.Enabled = true;
        else
            caller.Call(caller.waitingTriggersForExit[zone]);
    }

    public static void NotifyTriggerExit(Collider? collider, SceneObject zone)
    {
        if (!collider.Exists() || Of(collider) is not { ignoreNotifyTriggerExit: false } caller)
            return;
        caller.waitingTriggersForExit.Remove(zone);
        if (caller.waitingTriggersForExit.Count == 0)
            caller.Enabled = false;
    }

    /// <summary>A teleport switches the body off for two steps, which may both fall between two frames.</summary>
    protected override void OnPhysicsStep()
    {
        if (!myCollider.Enabled)
            CallAll();
    }

    protected override void OnDisable()
    {
        if (!Object.IsActiveInHierarchy)
            CallAll();
    }

    private static TriggerExitCaller? Of(Collider collider)
    {
        foreach (var component in collider.Object.Components)
        {
            if (component is TriggerExitCaller caller && caller.myCollider == collider)
                return caller;
        }

        return null;
    }

    private void CallAll()
    {
        var waiting = waitingTriggersForExit.ToArray();
        waitingTriggersForExit.Clear();
        Enabled = false;
        foreach (var (zone, onExit) in waiting)
        {
            if (zone.Exists())
                Call(onExit);
        }
    }

    private void Call(Action<Collider> onExit)
    {
        ignoreNotifyTriggerExit = true;
        try
        {
            onExit(myCollider);
        }
        finally
        {
            ignoreNotifyTriggerExit = false;
        }
    }
}
