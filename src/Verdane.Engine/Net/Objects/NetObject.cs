using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>
/// Makes its object exist on every peer. It holds the state of the <see cref="NetComponent"/>s on and below it, down to the next
/// nested <see cref="NetObject"/>.
/// </summary>
public sealed class NetObject : Component
{
    private NetComponent[] parts = [];
    private NetComponent[] tickingParts = [];
    private bool hasBegun;

    /// <summary>Scene objects always pass to the master, and nested ones do unless their root is never to pass to anyone.</summary>
    public Succession WhenAuthorityLeaves { get; set; } = Succession.Despawn;

    /// <summary>How many of this play makes. What a shared room spawns must say it; objects of a scene and nested ones need not.</summary>
    public ObjectQuota Quota { get; set; }

    /// <summary>True from the before-spawn callback to the end of the despawn hooks.</summary>
    public bool IsSpawned => Replica is not null;

    public NetId Id => new(Replica?.Record.Id ?? 0);

    /// <summary>The runner that spawned this last.</summary>
    public NetRunner Runner => Room?.Runner ?? throw new InvalidOperationException($"{Object} has never been spawned.");

    /// <summary>The player whose writes count, or nobody.</summary>
    public PlayerId Authority => new(Replica?.Record.Authority ?? 0);

    /// <summary>The player who spawned this. Nobody has spawned what belongs to a scene.</summary>
    public PlayerId Spawner => new(ObjectIds.SpawnerOf(Id.Value));

    public bool HasAuthority => IsSpawned && Authority == Room!.LocalPlayer;

    /// <summary>Spawned, and following another peer's state.</summary>
    public bool IsProxy => IsSpawned && !HasAuthority;

    /// <summary>Whether this peer has asked for authority, and not heard yet who is given it. It may have inherited it meanwhile.</summary>
    public bool IsRequestingAuthority => Replica is { IsRequestingAuthority: true };

    /// <summary>Whether the room knows the object. One of a scene has to wait until the master has loaded that scene.</summary>
    public bool IsAnnounced => Replica is { IsAnnounced: true };

    public bool IsSceneObject => SceneId != 0;

    internal uint SceneId { get; set; }

    internal ActiveRoom? Room { get; private set; }

    internal Replica? Replica { get; private set; }

    internal bool IsNested { get; private set; }

    internal bool IsEnding { get; private set; }

    internal bool HasNews => hasBegun && (Replica!.HasNewAuthority || State.HasNews);

    internal NetState State => field ??= LayOut();

    /// <summary>This object and those nested in it, as they were when it first spawned.</summary>
    internal NetObject[] Family => field ??= FindFamily();

    /// <summary>Stands for what the state and the calls of this object mean.</summary>
    internal uint LayoutHash => FindParts().Aggregate(0u, static (hash, part) => NameHash.Mix(hash, part.Layout));

    /// <summary>
    /// Asks the relay for authority, which goes to whoever asks first. A moment later every peer's components hear of it, and those of
    /// this one also if it is refused.
    /// </summary>
    public void RequestAuthority()
    {
        if (!IsProxy || Replica!.IsRequestingAuthority || Replica.Record.Succession == Succession.Never)
            return;

        Replica.IsRequestingAuthority = true;
        Room!.Objects.SendRequest(Replica);
    }

    /// <summary>
    /// Leaves the object with no authority until somebody asks for it, or this player leaves the room. That counts here at once, so that
    /// whoever needs it again a moment later asks for it. In a solo room it does nothing.
    /// </summary>
    public void ReleaseAuthority()
    {
        if (!HasAuthority || Room!.Link is not { } link || Replica!.Record.Succession == Succession.Never)
            return;

        Room.Objects.SendChanges();
        link.Begin(ToRelay.ReleaseAuthority).Unsigned(Id.Value);
        Replica.Record.Authority = 0;
        Raise(static component => component.RunAuthorityChanged());
    }

    /// <summary>Removes what was spawned on every peer. Without authority it does nothing.</summary>
    public void Despawn() => Room?.Runner.Despawn(this);

    protected override void OnDestroy()
    {
        if (IsSpawned && !IsEnding)
            Room!.Spawner.OnDestroyed(this);
    }

    internal NetComponent? PartAt(int index) => (uint)index < parts.Length ? parts[index] : null;

    internal void Attach(ActiveRoom room, Replica replica)
    {
        State.Reset(replica.Record.Words);
        Room = room;
        Replica = replica;
        replica.Instance = this;
        room.Objects.Instances.Add(this);
    }

    /// <summary>Runs the spawn hooks. An inactive object waits: its components have not been created yet.</summary>
    internal void Begin()
    {
        if (hasBegun || !IsSpawned || !WasCreated)
            return;

        hasBegun = true;
        var shares = Room!.Shares;
        var outer = shares.IsBeginning;
        shares.IsBeginning = true;
        if (Replica!.IsInherited)
            BeginInherited(Replica.Record);
        else
            RunFirstHooks();

        shares.IsBeginning = outer;
    }

    internal void Update()
    {
        EndIfDestroyed();
        Begin();
        Room!.Shares.Tell(this);
    }

    /// <summary>An object that never woke gets no destroy hook, so it has to be asked.</summary>
    internal void EndIfDestroyed()
    {
        if (IsDestroyed)
            OnDestroy();
    }

    internal void HearNews()
    {
        if (Replica is { HasNewAuthority: true })
            HearAuthority();
        if (hasBegun)
            State.RunChangeCallbacks();
    }

    internal void HearAuthority()
    {
        Replica!.HasNewAuthority = false;
        Raise(static component => component.RunAuthorityChanged());
    }

    internal void Tick()
    {
        foreach (var part in tickingParts)
        {
            if (hasBegun && part.IsLive && (part.WasStarted || !part.Kind.Has(Hooks.Start)))
                Callbacks.Run(static component => component.RunTick(), part, part);
        }
    }

    internal void End()
    {
        if (IsEnding || !IsSpawned)
            return;

        IsEnding = true;
        Raise(static component => component.RunDespawned());
    }

    internal void Detach()
    {
        if (Replica is null)
            return;

        Room!.Objects.Instances.Remove(this);
        Replica.Instance = null;
        Replica.IsWaiting = false;
        Replica = null;
        hasBegun = IsEnding = false;
    }

    /// <summary>Runs a hook on each part, until one of them despawns the object.</summary>
    internal void Raise(Action<NetComponent> hook)
    {
        foreach (var part in parts)
        {
            if (hasBegun && !part.IsDestroyed)
                Callbacks.Run(hook, part, part);
        }
    }

    private void RunFirstHooks()
    {
        Raise(static component => component.RunSpawned());
        State.RunChangeCallbacks();
    }

    /// <summary>
    /// Components start afresh what they spawn with authority over. This has a past, so it is nobody's until they have taken that in.
    /// </summary>
    private void BeginInherited(ObjectRecord record)
    {
        var heir = record.Authority;
        record.Authority = 0;
        RunFirstHooks();
        record.Authority = heir;
        Raise(static component => component.RunAuthorityChanged());
    }

    private NetState LayOut()
    {
        parts = FindParts();
        tickingParts = Array.FindAll(parts, static part => part.Ticks);

        var layout = new NetLayout(this);
        for (var index = 0; index < parts.Length; index++)
            parts[index].Bind(this, index, layout);

        return layout.Finish();
    }

    private NetComponent[] FindParts() =>
    [
        .. Object.GetAllInChildren<NetComponent>(includeInactive: true)
            .Where(part => part.GetInParents<NetObject>(includeInactive: true) == this)
            .OrderBy(static part => part.Kind.Order),
    ];

    private NetObject[] FindFamily()
    {
        NetObject[] family = [.. Object.GetAllInChildren<NetObject>(includeInactive: true)];
        foreach (var nested in family.AsSpan(1))
            nested.IsNested = true;

        return family;
    }
}
