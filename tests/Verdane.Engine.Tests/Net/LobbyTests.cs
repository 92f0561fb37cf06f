using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Engine.Tests.Net;

public sealed class LobbyTests : RelayTest
{
    [Fact]
    public void TheLobbyFollowsItsRegionsRoomsAndLeadsIntoOne()
    {
        IReadOnlyList<RoomListing> rooms = [];
        var watcher = NewRunner();
        watcher.RoomListChanged += list => rooms = list;
        var inLobby = watcher.JoinLobby();
        Until(() => inLobby.IsCompleted);
        Assert.False(watcher.IsRunning);

        Join().SetRoomProperties(new RoomProperties { ["MAP"] = 5, ["PVP"] = 1, ["LVL"] = 7 });
        Until(() => rooms is [{ PlayerCount: 1, MaxPlayers: 8, Properties.Count: 2 }]);

        var events = new List<string>();
        watcher.Connected += () => events.Add($"map {watcher.RoomInfo!.Properties["MAP"]}");
        watcher.PlayerJoined += player => events.Add(player.ToString());
        watcher.SceneLoaded += () => events.Add("scene");
        watcher.JoinRoom(new RoomRequest { Name = "Room", Properties = new RoomProperties { ["MAP"] = 1 } });
        Until(() => watcher.IsRunning);
        Assert.Equal(["map 21", "Player 1", "Player 2", "scene"], events);
    }

    [Theory]
    [InlineData("above", false, true)]
    [InlineData("eyes", false, false)]
    [InlineData("above", true, false)]
    public void OnlyGamesThatReadEachOthersObjectsMeet(string frontEnd, bool isReordered, bool doMeet)
    {
        NetSettings.FrontEnd = "above";
        NetSettings.Templates = Pair(new Crate(), new LockedCrate());
        Join();

        NetSettings.FrontEnd = frontEnd;
        NetSettings.Templates = isReordered ? Pair(new LockedCrate(), new Crate()) : Pair(new Crate(), new LockedCrate());
        IReadOnlyList<RoomListing>? rooms = null;
        var watcher = NewRunner();
        watcher.RoomListChanged += list => rooms = list;
        watcher.JoinLobby();
        Until(() => rooms is not null);

        Assert.Equal(doMeet, rooms!.Count == 1);
        Assert.Equal(doMeet, Join().Players.Count == 2);

        static NetTemplates Pair(Crate first, Crate second) => new([new Template("Pair", root =>
        {
            root.Add(new NetObject());
            root.Add(first);
            root.Add(second);
        })]);
    }

    [Fact]
    public void ARefusedJoinSaysWhy()
    {
        Join(password: "secret", maxPlayers: 2);

        Assert.Equal(CloseReason.WrongPassword, Join(password: "guess").ShutdownReason);
        Assert.Equal(CloseReason.WrongPassword, Join().ShutdownReason);
        Assert.True(Join(password: "secret").IsRunning);
        Assert.Equal(CloseReason.RoomFull, Join(password: "secret").ShutdownReason);
    }

    /// <summary>It says nothing more to those it lets in, or doesn't know its own countersign again.</summary>
    [Theory]
    [InlineData(true, CloseReason.TimedOut)]
    [InlineData(false, CloseReason.Unreachable)]
    public void NobodyWaitsForeverForARelayThatDoesNotAnswer(bool letsIn, CloseReason expected)
    {
        var listener = new EventBasedLiteNetListener();
        listener.ConnectionRequestEvent += request =>
        {
            if (letsIn)
                request.Accept();
            else
                request.RejectForce(new byte[Countersign.Length]);
        };
        var mute = new LiteNetManager(listener) { UnsyncedEvents = true };
        Assert.True(mute.Start());
        NetSettings.Relay = RelayAddress.Loopback(mute.LocalPort);
        var usual = NetSettings.Timeout;
        NetSettings.Timeout = TimeSpan.FromSeconds(2);

        var runner = NewRunner();
        var joining = runner.JoinLobby();
        Until(() => joining.IsCompleted);

        Assert.Equal(expected, runner.ShutdownReason);
        NetSettings.Timeout = usual;
        mute.Stop();
    }

    [Fact]
    public async Task ARelayThatStopsEndsTheRoomAndCannotBeReached()
    {
        var events = new List<string>();
        var runner = Join();
        var crate = runner.Spawn(Crates.Plain.Get<Crate>());
        runner.Disconnected += reason => events.Add($"lost: {reason}");
        runner.ShutDown += _ => events.Add(crate.Events[^1]);
        Assert.Equal(Limits.Version, await NetSettings.PingRelay());

        Relay.Dispose();
        Until(() => !runner.IsRunning);
        var second = NewRunner();
        second.ConnectFailed += reason => events.Add($"failed: {reason}");
        var joining = second.JoinLobby();
        Until(() => joining.IsCompleted);

        Assert.False(await joining);
        Assert.Equal(["lost: RelayStopped", "despawned with 7", "failed: Unreachable"], events);
        Assert.Null(await NetSettings.PingRelay(0.25f));
    }
}
