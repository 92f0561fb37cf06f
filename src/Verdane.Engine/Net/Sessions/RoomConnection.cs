/*
 * Sends a runner's lobby and room requests over its relay link, and takes each message that comes
 * back through Handle, which decodes it by kind. JoinRoom creates the room and keeps it here;
 * objects can fill it at once, but the runner gets it only with the welcome. Until then, messages
 * that need the running room throw a WireException, while voice is dropped.
 */
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>A runner's line to the relay. It decodes what arrives and passes it to the runner or its room.</summary>
internal sealed class RoomConnection
{
    private readonly NetRunner runner;
    /// <summary>
    /// Read once, so that the lobby list and a later room request name the same lobby.
    /// </summary>
    private readonly LobbyId lobby = NetSettings.Lobby;
    private ActiveRoom? room;

    public RoomConnection(NetRunner runner)
    {
        // Set before the link is given Handle, which needs the runner.
        this.runner = runner;
        Link = new RelayLink(NetSettings.Relay, Handle, NetSettings.Timeout);
    }

    public RelayLink Link { get; }

    public bool IsEnteringRoom => room is not null;

    private ActiveRoom RunningRoom => runner.Room ?? throw new WireException("a room's message came before its welcome");

    /// <summary>A room's objects arrive before its welcome.</summary>
    private ReplicaTable Objects => room?.Objects ?? throw new WireException("an object came from no room");

    public void JoinLobby() => lobby.Write(Link.Begin(ToRelay.JoinLobby));

    public void JoinRoom(RoomRequest request)
    {
        // Kept before the request goes out, because Objects and the welcome both look for it here.
        // From now on IsEnteringRoom is true.
        room = new ActiveRoom(runner, request, Link);
        var key = JoinRequest.KeyFor(request.Name, request.Password);
        new JoinRequest(lobby, request.Name, key, request.MaxPlayers, request.Scene, request.Properties)
            .Write(Link.Begin(ToRelay.JoinRoom));
    }

    public void Handle(FromRelay message, ref WireReader reader)
    {
        switch (message)
        {
            case FromRelay.RoomList:
                // A list ends the joining only if no room was asked for; otherwise the welcome is
                // still to come.
                runner.AnnounceRooms(ReadRooms(ref reader), endsJoining: !IsEnteringRoom);
                break;
            // A welcome that was not asked for, or a second one in a running room, fails this
            // condition and ends in the default case. The room is opened first, so the runner
            // enters one that has read its welcome.
            case FromRelay.Welcome when room is not null && runner.Room is null:
                room.Open(Welcome.Read(ref reader));
                runner.Enter(room);
                break;
            case FromRelay.PlayerJoined:
                RunningRoom.Admit(ReadPlayer(ref reader));
                break;
            case FromRelay.PlayerLeft:
                RunningRoom.Dismiss(ReadPlayer(ref reader));
                break;
            case FromRelay.MasterChanged:
                RunningRoom.Promote(ReadPlayer(ref reader));
                break;
            case FromRelay.Properties:
                RunningRoom.Info = RunningRoom.Info with { Properties = RoomProperties.Read(ref reader) };
                break;
            case FromRelay.Clock:
                // At relay tick 100, a frame worth 3 ticks gives 97, which moves a clock standing
                // at 91 or less and leaves one at 92 alone.
                RunningRoom.Clock.CatchUp(reader.Signed(), Time.UnscaledDelta);
                break;
            case FromRelay.Object:
                Objects.Receive(ObjectRecord.Read(ref reader));
                break;
            case FromRelay.Authority:
                Objects.ReceiveAuthority(reader.Unsigned(), reader.Count(ObjectIds.LastPlayer), reader.Signed());
                break;
            case FromRelay.Despawned:
                Objects.ReceiveDespawn(reader.Unsigned());
                break;
            case FromRelay.State:
                Objects.ReceiveChanges(reader.Block(int.MaxValue));
                break;
            case FromRelay.Call:
                Objects.ReceiveCall(ReadPlayer(ref reader), reader.Unsigned(), reader.Block(Limits.CallBytes));
                break;
            case FromRelay.Receipt:
                RunningRoom.Receipts.TakeNext();
                break;
            case FromRelay.Voice:
                HearVoice(ReadPlayer(ref reader), reader.Unsigned(), reader.Block(Limits.VoiceFrameBytes));
                break;
            default:
                throw new WireException($"{message} was not expected");
        }
    }

    /// <summary>Voice is sent unreliably, so it can overtake the welcome.</summary>
    private void HearVoice(PlayerId speaker, uint sequence, ReadOnlySpan<byte> frame) =>
        runner.Room?.Voices.Deliver(speaker, sequence, frame);

    private static PlayerId ReadPlayer(ref WireReader reader) => new(reader.Count(ObjectIds.LastPlayer));

    private static RoomListing[] ReadRooms(ref WireReader reader)
    {
        // The count comes first, then that many listings; zero gives an empty array.
        var rooms = new RoomListing[reader.Count(Limits.ListedRooms)];
        for (var index = 0; index < rooms.Length; index++)
            rooms[index] = RoomListing.Read(ref reader);

        return rooms;
    }
}
