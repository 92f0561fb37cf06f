using System.Security.Cryptography;

namespace Verdane.Relay;

/// <summary>A client's place in a room.</summary>
internal sealed class Member(Client client, Room room, Tab tab, int player)
{
    public Client Client { get; } = client;

    public Room Room { get; } = room;

    public int Player { get; } = player;

    public Tab Tab { get; } = tab;

    /// <summary>The secret with which this player's chat connection proves that it belongs here.</summary>
    public Guid Ticket { get; } = new(RandomNumberGenerator.GetBytes(16));

    /// <summary>Charges what each of the others is about to receive. False when it is too much, and this member has to go.</summary>
    public bool TryBurden(int bytes) => Room.TryBurden(this, bytes);
}
