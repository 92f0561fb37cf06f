using System.ComponentModel;
using System.Reflection;

namespace Verdane.Engine.Net;

/// <summary>A component of a networked object. A partial class of it can declare synced properties and remote calls.</summary>
public abstract class NetComponent : Scenes.Component
{
    private static readonly Dictionary<Type, bool> TickingTypes = [];

    private NetObject? owner;
    private bool isDeclaring;

    /// <summary>The nearest networked object on or above this one.</summary>
    public NetObject NetObject =>
        owner ?? GetInParents<NetObject>(includeInactive: true)
        ?? throw new InvalidOperationException($"{this} is on no networked object.");

    public NetRunner Runner => NetObject.Runner;

    /// <summary>Whether synced properties can be used.</summary>
    public bool IsSpawned => owner is { IsSpawned: true };

    public bool HasAuthority => owner is { HasAuthority: true };

    public bool IsProxy => owner is { IsProxy: true };

    public PlayerId Authority => owner?.Authority ?? PlayerId.None;

    /// <summary>Inside a remote call, the player who made it.</summary>
    protected internal PlayerId CallSender { get; internal set; }

    internal int PartIndex { get; private set; }

    internal uint Layout => LayoutHash;

    /// <summary>Stands for the synced properties and remote calls that this type and its bases declare.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual uint LayoutHash => 0;

    internal bool Ticks
    {
        get
        {
            if (!TickingTypes.TryGetValue(GetType(), out var ticks))
            {
                var hook = GetType().GetMethod(nameof(OnTick), BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!;
                TickingTypes[GetType()] = ticks = hook.DeclaringType != typeof(NetComponent);
            }

            return ticks;
        }
    }

    /// <summary>On every peer, once the object's state is there. Change callbacks follow for what differs from the template.</summary>
    protected virtual void OnSpawned() { }

    /// <summary>On every peer, each <see cref="NetRunner.TickSeconds"/>, while enabled.</summary>
    protected virtual void OnTick() { }

    /// <summary>On every peer, while the state can still be used.</summary>
    protected virtual void OnDespawned() { }

    protected virtual void OnAuthorityChanged() { }

    protected virtual void OnPlayerJoined(PlayerId player) { }

    protected virtual void OnPlayerLeft(PlayerId player) { }

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual void DeclareState(NetLayout layout) { }

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual void ReceiveCall(ref IncomingCall call) => Log.Warning($"{call.Sender} made a call that {this} does not have.", this);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected OutgoingCall BeginCall(uint id, string name) => new(this, id, name);

    /// <summary>Lets content set a property while the component sleeps, which gives the template's value.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected T TemplateValue<T>(T value, string property) => isDeclaring || !WasCreated ? value : throw NotSpawned(property);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected internal InvalidOperationException NotSpawned(string property) =>
        new($"{GetType().Name}.{property} is synced, and can only be used while its object is spawned.");

    internal void Bind(NetObject netObject, int index, NetLayout layout)
    {
        owner = netObject;
        PartIndex = index;
        layout.Component = this;
        isDeclaring = true;
        DeclareState(layout);
        isDeclaring = false;
    }

    internal void RunSpawned() => OnSpawned();

    internal void RunTick() => OnTick();

    internal void RunDespawned() => OnDespawned();

    internal void RunAuthorityChanged() => OnAuthorityChanged();

    internal void RunPlayerJoined(PlayerId player) => OnPlayerJoined(player);

    internal void RunPlayerLeft(PlayerId player) => OnPlayerLeft(player);

    internal void RunCall(ref IncomingCall call) => ReceiveCall(ref call);
}
