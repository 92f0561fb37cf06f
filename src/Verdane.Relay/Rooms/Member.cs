using System.Security.Cryptography;

namespace Verdane.Relay;

/// <summary>A client's place in a room.</summary>
internal sealed class Member(Client client, Room room, Account account, int player)
{
    public Client Client { get; } = client;

    public Room Room { get; } = room;

    public int Player { get; } = player;

    /// <summary>What the players of one address pay with for all that they do in the room.</summary>
    public Account Account { get; } = account;

    public Tab Spawned { get; } = new(client.Address);

    /// <summary>What others have spawned and the player has taken over. It counts by itself, so that nobody can use up what others may spawn.</summary>
    public Tab TakenOver { get; } = new(client.Address, givesWay: true);

    public IEnumerable<Tab> Tabs => [Spawned, TakenOver];

    /// <summary>The player's own figure, if they have spawned one.</summary>
    public uint Figure { get; set; }

    /// <summary>The secret with which this player's chat connection proves that it belongs here.</summary>
    public Guid Ticket { get; } = new(RandomNumberGenerator.GetBytes(16));
}
