namespace Verdane.Engine.Scenes;

/// <summary>A behaviour on a <see cref="SceneObject"/>. Override the hooks you need; the others cost nothing.</summary>
public abstract class Component : IDestructible
{
    private bool enabled = true;
    private bool isDestroying;

    protected Component() => Kind = ComponentKind.Of(GetType());

    /// <summary>The object this was added to. Not yet set inside a constructor or object initialiser.</summary>
    public SceneObject Object { get; private set; } = null!;

    public Transform Transform { get; private set; } = null!;

    /// <summary>The component's own switch. Hooks run only while its object is active in the hierarchy too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            if (WasCreated)
                Refresh();
        }
    }

    /// <summary>True between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    public bool IsLive { get; private set; }

    public bool IsDestroyed { get; private set; }

    internal ComponentKind Kind { get; }

    internal bool WasCreated { get; private set; }

    internal bool WasStarted { get; private set; }

    internal HookSlots Slots;

    internal List<Routine>? Routines;

    public T? Get<T>() where T : class => Object.Get<T>();

    public T Require<T>() where T : class => Object.Require<T>();

    public T? GetInParents<T>(bool includeInactive = false) where T : class => Object.GetInParents<T>(includeInactive);

    public T? GetInChildren<T>(bool includeInactive = false) where T : class => Object.GetInChildren<T>(includeInactive);

    /// <summary>Removes this component (not its object) at the end of the frame.</summary>
    public void DestroyComponent()
    {
        Stage.Current.Destructions.Add(DestroyComponentNow, delay: 0);
        OnCondemned();
    }

    public void DestroyComponentNow()
    {
        if (isDestroying)
            return;
        Retire();
        MarkDestroyed();
        Object.Forget(this);
    }

    /// <summary>Runs the steps up to their first wait now, and the rest across frames until the object is deactivated.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Scheduler.Current.Start(this, steps);

    public void StopRoutines()
    {
        // Stopping runs finally blocks, which may stop other routines of this component.
        while (Routines is { Count: > 0 })
            Routines[^1].Stop();
    }

    /// <summary>Calls once after scaled seconds, also if the object is inactive by then.</summary>
    public DelayedCall CallAfter(float seconds, Action action) => Scheduler.Current.Call(this, action, seconds, interval: null);

    public DelayedCall CallEvery(float interval, Action action, float firstDelay = 0) =>
        Scheduler.Current.Call(this, action, firstDelay, interval);

    public void CancelCalls() => Scheduler.Current.CancelCalls(this);

    public override string ToString() => Object is null ? GetType().Name : $"{GetType().Name} on {Object}";

    /// <summary>At the object's first activation, also for a disabled component.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    /// <summary>Once a lifetime, before the first frame hook and after every create of the scene.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnFrame() { }

    /// <summary>After every frame hook, the routines and animation.</summary>
    protected virtual void OnLateFrame() { }

    protected virtual void OnBeforeRender() { }

    protected virtual void OnDisable() { }

    /// <summary>Only for a component that was created.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>After the destroy hook, and also in a component that never woke: gives back what others had it take.</summary>
    protected virtual void OnDiscard() { }

    /// <summary>
    /// For the objects of both colliders and of their bodies, also in a disabled component. No exit follows when either collider is
    /// switched off or destroyed.
    /// </summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerStay(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>A simulated body has met something solid. Delivered like the trigger hooks.</summary>
    protected virtual void OnContactEnter(in Contact contact) { }

    protected virtual void OnContactStay(in Contact contact) { }

    protected virtual void OnContactExit(in Contact contact) { }

    protected virtual void OnApplicationPaused(bool paused) { }

    protected virtual void OnApplicationFocused(bool focused) { }

    /// <summary>Before anything is destroyed.</summary>
    protected virtual void OnQuit() { }

    /// <summary>The component was asked to go, and will at the end of this frame.</summary>
    private protected virtual void OnCondemned() { }

    internal void Attach(SceneObject owner)
    {
        if (Object is not null)
            throw new InvalidOperationException($"{this} cannot be added to a second object.");
        Object = owner;
        Transform = owner.Transform;
    }

    /// <summary>Runs the hooks that bring this in line with its switches. Any hook may flip them again, so each step tests anew.</summary>
    internal void Refresh()
    {
        if (!WasCreated && !isDestroying && Object.IsActiveInHierarchy)
        {
            WasCreated = true;
            Guard(static component => component.OnCreate());
        }

        var shouldLive = WasCreated && enabled && !isDestroying && Object.IsActiveInHierarchy;
        if (shouldLive && !IsLive)
        {
            IsLive = true;
            Stage.Current.Dispatcher.Add(this);
            Guard(static component => component.OnEnable());
        }
        else if (!shouldLive && IsLive)
        {
            IsLive = false;
            Stage.Current.Dispatcher.Remove(this);
            Guard(static component => component.OnDisable());
        }

        if (!Object.IsActiveInHierarchy)
            StopRoutines();
    }

    internal void Retire()
    {
        if (isDestroying)
            return;
        isDestroying = true;
        Refresh();
        StopRoutines();
        if (WasCreated)
            Guard(static component => component.OnDestroy());
        if (Kind.Has(Hooks.Discard))
            Guard(static component => component.OnDiscard());
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        StopRoutines();
    }

    internal void RunStart()
    {
        WasStarted = true;
        Guard(static component => component.OnStart());
    }

    internal void RunPhysicsStep() => OnPhysicsStep();

    internal void RunFrame() => OnFrame();

    internal void RunLateFrame() => OnLateFrame();

    internal void RunBeforeRender() => OnBeforeRender();

    internal void RunPaused(bool paused) => Guard(component => component.OnApplicationPaused(paused));

    internal void RunFocused(bool focused) => Guard(component => component.OnApplicationFocused(focused));

    internal void RunQuit() => Guard(static component => component.OnQuit());

    internal void RunTouch(Hooks hook, Collider other, in Contact contact)
    {
        try
        {
            switch (hook)
            {
                case Hooks.TriggerEnter:
                    OnTriggerEnter(other);
                    break;
                case Hooks.TriggerStay:
                    OnTriggerStay(other);
                    break;
                case Hooks.TriggerExit:
                    OnTriggerExit(other);
                    break;
                case Hooks.ContactEnter:
                    OnContactEnter(contact);
                    break;
                case Hooks.ContactStay:
                    OnContactStay(contact);
                    break;
                case Hooks.ContactExit:
                    OnContactExit(contact);
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    private void Guard(Action<Component> hook) => Callbacks.Run(hook, this, this);
}
