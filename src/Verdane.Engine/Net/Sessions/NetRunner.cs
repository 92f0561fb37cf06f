using System.Diagnostics;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>The game's handle on the network. It is used once: for the lobby and then a shared room, or for a solo room.</summary>
public sealed class NetRunner : Component
{
    public const float TickSeconds = 1f / Limits.TicksPerSecond;

    private TaskCompletionSource<bool>? joining;
    private long joiningSince;

    /// <summary>A shared room was entered, and <see cref="RoomInfo"/> can be read.</summary>
    public event Action? Connected;

    /// <summary>The relay could not be reached. <see cref="ShutDown"/> follows.</summary>
    public event Action<CloseReason>? ConnectFailed;

    /// <summary>The Connection to a running room was lost. <see cref="ShutDown"/> follows.</summary>
    public event Action<CloseReason>? Disconnected;

    /// <summary>Raised on entering for everyone in the room, the local player included, and then for each newcomer.</summary>
    public event Action<PlayerId>? PlayerJoined;

    public event Action<PlayerId>? PlayerLeft;

    /// <summary>The room's scene has loaded and its objects have spawned.</summary>
    public event Action? SceneLoaded;

    public event Action<IReadOnlyList<RoomListing>>? RoomListChanged;

    /// <summary>The runner has ended; <see cref="CloseReason.Left"/> if the game asked for it.</summary>
    public event Action<CloseReason>? ShutDown;

    /// <summary>True while a room runs. Waiting in the lobby is not running.</summary>
    public bool IsRunning => Room is not null && ShutdownReason is null;

    public bool IsSolo => Room is { Link: null };

    /// <summary>Why the runner ended, or null while it has not.</summary>
    public CloseReason? ShutdownReason { get; private set; }

    /// <summary>The room's name, region, size and properties; null outside a room.</summary>
    public RoomListing? RoomInfo => Room?.Info;

    public PlayerId LocalPlayer => Room?.LocalPlayer ?? PlayerId.None;

    /// <summary>The player who has been in the room longest.</summary>
    public PlayerId Master => Room?.Master ?? PlayerId.None;

    public bool IsMaster => IsRunning && Master == LocalPlayer;

    /// <summary>Everyone in the order they came, the same on every peer.</summary>
    public IReadOnlyList<PlayerId> Players => Room?.Players ?? (IReadOnlyList<PlayerId>)[];

    /// <summary>Ticks since the room opened, about the same on every peer.</summary>
    public int Tick => Room?.Clock.Tick ?? 0;

    public TimeSpan RoundTrip => Connection?.Link.RoundTrip ?? TimeSpan.Zero;

    internal ActiveRoom? Room { get; private set; }

    internal RoomConnection? Connection { get; private set; }

    /// <summary>Starts watching the rooms of <see cref="NetSettings.Region"/>. On failure the runner has shut down.</summary>
    public Task<bool> JoinLobby()
    {
        if (Connection is not null && Room is null && ShutdownReason is null)
            return joining?.Task ?? Task.FromResult(true);

        if (!TryBeginJoining(out var result))
            return result;

        Connection = new RoomConnection(this);
        Connection.JoinLobby();
        return result;
    }

    /// <summary>Enters the room, making it if it does not exist. On failure <see cref="ShutdownReason"/> says why.</summary>
    public Task<bool> JoinRoom(RoomRequest request)
    {
        if (!TryBeginJoining(out var result))
            return result;

        if (request.IsSolo)
        {
            Connection?.Link.Dispose();
            Connection = null;
            Enter(ActiveRoom.Solo(this, request));
        }
        else
        {
            Connection ??= new RoomConnection(this);
            Connection.JoinRoom(request);
        }

        return result;
    }

    /// <summary>Changes what the room says about itself. Only the master can, and in a shared room only <see cref="RoomProperties.Level"/>.</summary>
    public void SetRoomProperties(RoomProperties changes)
    {
        if (!IsMaster)
            return;

        Room!.Info.Properties.Merge(changes);
        if (Room.Link is { } link)
            changes.Write(link.Begin(ToRelay.SetProperties));
    }

    /// <summary>
    /// Spawns a copy on every peer, with authority here. What <paramref name="beforeSpawn"/> writes is in its first state.
    /// </summary>
    public NetObject Spawn(
        Template template, Vector3 position = default, Quaternion? rotation = null, Action<NetObject>? beforeSpawn = null)
    {
        if (!IsRunning)
            throw new InvalidOperationException($"{template} cannot be spawned: no room is running.");

        return Room!.Spawner.Spawn(template, new Pose(position, rotation ?? Quaternion.Identity), beforeSpawn);
    }

    /// <summary>Spawns the template that a prototype's component belongs to, and gives that component of the copy.</summary>
    public T Spawn<T>(T prototype, Vector3 position = default, Quaternion? rotation = null, Action<T>? beforeSpawn = null)
        where T : Component
    {
        var template = prototype.Object.Root.Template
            ?? throw new ArgumentException($"{prototype} belongs to no template.", nameof(prototype));
        return PartOf(Spawn(template, position, rotation, copy => beforeSpawn?.Invoke(PartOf(copy))));

        static T PartOf(NetObject copy) => copy.GetInChildren<T>(includeInactive: true)!;
    }

    /// <summary>Removes the object on every peer. Without authority it does nothing.</summary>
    public void Despawn(NetObject? netObject)
    {
        if (netObject is { HasAuthority: true } && netObject.Runner == this)
            Room!.Spawner.Despawn(netObject);
    }

    public NetObject? Find(NetId id) => Room?.Objects.CopyOf(id.Value);

    /// <summary>
    /// Tells whether what was just done to an object has become part of the room: written, called, spawned or despawned. It is true once
    /// the relay has said so, and false if somebody else had taken the object first, if the room had no place for it, or if the line was
    /// dead already when it is lost. Of several answers that a lost line gives, the latest comes first, so that each change can be undone
    /// on top of those before it.
    /// </summary>
    public void Confirm(NetId changed, Action<bool> answer)
    {
        if (Room is { Link: not null } room && IsRunning)
            room.Receipts.Ask(changed, answer);
        else
            Callbacks.Run(answer, IsRunning, this);
    }

    /// <summary>Leaves, despawning every object here. The runner's scene object is destroyed at the end of the frame.</summary>
    public void Shutdown() => End(CloseReason.Left);

    protected override void OnDestroy() => Shutdown();

    internal void Receive()
    {
        if (Connection is null || ShutdownReason is not null)
            return;

        Connection.Link.Receive();
        if (ShutdownReason is not null)
            return;

        if (Connection?.Link.Closed is not { } reason)
        {
            // A line can live on without the answer ever coming, and somebody is waiting for it.
            if (joining is not null && Stopwatch.GetElapsedTime(joiningSince) > NetSettings.Timeout * 2)
                End(CloseReason.TimedOut);
            return;
        }

        if (Room is not null)
            Callbacks.Run(Disconnected, reason, this);
        else if (reason == CloseReason.Unreachable)
            Callbacks.Run(ConnectFailed, reason, this);

        End(reason);
    }

    internal void Send()
    {
        Room?.SendState();
        Connection?.Link.Flush();
    }

    internal void Enter(ActiveRoom room)
    {
        Room = room;
        if (!IsSolo)
            Callbacks.Run(Connected, this);

        FinishJoining(true);
        foreach (var player in room.Players.ToArray())
            AnnounceJoined(player);

        if (IsRunning)
            StartRoutine(LoadScene(room));
    }

    internal void AnnounceRooms(IReadOnlyList<RoomListing> rooms, bool endsJoining)
    {
        if (endsJoining)
            FinishJoining(true);

        Callbacks.Run(RoomListChanged, rooms, this);
    }

    internal void AnnounceJoined(PlayerId player) => Callbacks.Run(PlayerJoined, player, this);

    internal void AnnounceLeft(PlayerId player) => Callbacks.Run(PlayerLeft, player, this);

    private IEnumerator<Wait> LoadScene(ActiveRoom room)
    {
        if (room.Request.SceneLoader is { } loader)
            yield return Wait.For(loader.LoadScene(this, room.Scene));

        if (IsRunning)
            room.OnSceneLoaded();
        if (IsRunning)
            Callbacks.Run(SceneLoaded, this);
    }

    private bool TryBeginJoining(out Task<bool> result)
    {
        if (ShutdownReason is not null)
        {
            result = Task.FromResult(false);
            return false;
        }

        if (Room is not null || Connection is { IsEnteringRoom: true })
            throw new InvalidOperationException("A runner plays one room only.");

        if (!NetSystem.Current.Runners.Contains(this))
            NetSystem.Current.Runners.Add(this);

        joining ??= new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        joiningSince = Stopwatch.GetTimestamp();
        result = joining.Task;
        return true;
    }

    private void FinishJoining(bool succeeded)
    {
        joining?.SetResult(succeeded);
        joining = null;
    }

    private void End(CloseReason reason)
    {
        if (ShutdownReason is not null)
            return;

        ShutdownReason = reason;
        NetSystem.Current.Runners.Remove(this);
        Room?.Objects.SendChanges();
        Connection?.Link.Dispose();
        Room?.Receipts.GiveUp();
        Room?.Spawner.ReleaseAll();
        FinishJoining(false);
        Callbacks.Run(ShutDown, reason, this);

        if (Room?.Request.SceneLoader is { } loader && !App.IsQuitting)
            Callbacks.Run(loader.OnRoomEnded, this, this);

        Object.Destroy();
    }
}
