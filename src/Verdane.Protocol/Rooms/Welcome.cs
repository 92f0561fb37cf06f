namespace Verdane.Protocol;

/// <summary>What a player learns on entering a room.</summary>
/// <param name="Players">Everyone, the newcomer included, in the order they came. The first is the master.</param>
/// <param name="Ticket">Proves to the chat that its holder is in the room.</param>
public sealed record Welcome(RoomListing Room, int Scene, int Tick, int Player, int[] Players, Guid Ticket)
{
    public void Write(WireWriter writer)
    {
        Room.Write(writer);
        writer.Signed(Scene).Signed(Tick).Count(Player).Words(Players).Token(Ticket);
    }

    public static Welcome Read(ref WireReader reader) => new(
        RoomListing.Read(ref reader),
        reader.Signed(),
        reader.Signed(),
        reader.Count(ObjectIds.LastPlayer),
        reader.Words(),
        reader.Token());
}
