using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>A room as this peer sees it. A solo room is the same with no link.</summary>
internal sealed class ActiveRoom
{
    /// <summary>As little is left only when this game has more to say than gets through.</summary>
    private const int LowCredit = 16 * 1024;

    private const int BytesInCall = 64;

    /// <summary>What others did in a silence arrives at once when it ends, and the credit that it cost comes back a little later.</summary>
    private const float SecondsToCatchUp = 3;

    /// <summary>The calls that the others will run: half of what each allows a player, as they count long ones several times.</summary>
    private readonly Allowance calls = new(perSecond: 250, burst: 2000);

    private readonly List<PlayerId> players = [];
    private bool hasTickedSinceSending;
    private float caughtUpAt;

    public ActiveRoom(NetRunner runner, RoomRequest request, RelayLink? link)
    {
        Runner = runner;
        Request = request;
        Link = link;
        Objects = new ReplicaTable(this);
        Spawner = new NetSpawner(this, request.Pool ?? new UnpooledObjects());
        Receipts = new Receipts(this);
        Shares = new TimeShares(this);
    }

    public NetRunner Runner { get; }

    public RoomRequest Request { get; }

    public RelayLink? Link { get; }

    public ReplicaTable Objects { get; }

    public NetSpawner Spawner { get; }

    public Receipts Receipts { get; }

    public TimeShares Shares { get; }

    public Excess Excess { get; } = new();

    public RoomClock Clock { get; } = new();

    public VoiceRouting Voices { get; } = new();

    public RoomListing Info { get; set; } = null!;

    public int Scene { get; private set; }

    public Guid Ticket { get; private set; }

    public PlayerId LocalPlayer { get; private set; }

    public PlayerId Master { get; private set; }

    public IReadOnlyList<PlayerId> Players => players;

    /// <summary>Until the scene is there, other players' objects are only kept track of.</summary>
    public bool HasScene { get; private set; }

    public bool IsTicking { get; private set; }

    /// <summary>How many more bytes this game can say. The relay takes only so many, and the others hear only so many calls.</summary>
    public long Credit => Link is null ? long.MaxValue : Math.Min(Link.Credit, (long)calls.Left * BytesInCall);

    /// <summary>Whether the line has just been silent. Then little credit doesn't mean that others ask for too much.</summary>
    public bool IsCatchingUp => Time.UnscaledNow < caughtUpAt;

    /// <summary>Whether that is so little that this game has to leave out what it can.</summary>
    public bool MustSave => Credit < LowCredit;

    public static ActiveRoom Solo(NetRunner runner, RoomRequest request)
    {
        var room = new ActiveRoom(runner, request, null);
        var listing = new RoomListing(request.Name, "", 1, 1, request.Properties);
        room.Open(new Welcome(listing, request.Scene, Tick: 0, Player: 1, Players: [1], Guid.Empty));
        return room;
    }

    public void Open(Welcome welcome)
    {
        Info = welcome.Room;
        Scene = welcome.Scene;
        Ticket = welcome.Ticket;
        LocalPlayer = new PlayerId(welcome.Player);
        players.AddRange(welcome.Players.Select(static number => new PlayerId(number)));
        Master = players.FirstOrDefault();
        Clock.CatchUp(welcome.Tick, Time.UnscaledDelta);
    }

    public void Admit(PlayerId player)
    {
        if (players.Count >= Limits.PlayersInRoom || players.Contains(player))
            throw new WireException($"{player} cannot join");

        players.Add(player);
        Info = Info with { PlayerCount = players.Count };
        Objects.ForEachInstance(netObject => netObject.Raise(component => component.RunPlayerJoined(player)));
        Runner.AnnounceJoined(player);
    }

    public void Dismiss(PlayerId player)
    {
        if (!players.Remove(player))
            return;

        Info = Info with { PlayerCount = players.Count };
        Objects.ForEachInstance(netObject => netObject.Raise(component => component.RunPlayerLeft(player)));
        Runner.AnnounceLeft(player);
    }

    public void Promote(PlayerId player)
    {
        Master = player;
        Spawner.AnnounceScene();
    }

    public void OnSceneLoaded()
    {
        HasScene = true;
        Objects.ForEachInstance(static netObject => netObject.EndIfDestroyed());
        Spawner.SpawnWhatIsMissing();
    }

    public void CountCall() => calls.Charge(1);

    public void Simulate()
    {
        if (Link is { IsSilent: true })
            caughtUpAt = Time.UnscaledNow + SecondsToCatchUp;

        calls.Refill(TimeSpan.FromSeconds(Time.UnscaledDelta));
        Shares.BeginFrame();
        Clock.Advance(Time.UnscaledDelta);
        while (Clock.TryTick())
        {
            hasTickedSinceSending = IsTicking = true;
            Objects.ForEachInstance(static netObject => netObject.Tick());
            IsTicking = false;
        }

        Objects.ForEachInstance(static netObject => netObject.Update());
    }

    public void SendState()
    {
        if (hasTickedSinceSending)
            Objects.SendTurn();

        hasTickedSinceSending = false;
    }
}
