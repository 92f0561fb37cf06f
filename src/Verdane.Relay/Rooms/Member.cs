using System.Security.Cryptography;

namespace Verdane.Relay;

/// <summary>A client's place in a room.</summary>
internal sealed class Member(Client client, Room room, int player)
{
    public Client Client { get; } = client;

    public Room Room { get; } = room;

    public int Player { get; } = player;

    /// <summary>How much of the room's <see cref="ObjectBudget"/> this member has taken.</summary>
    public int BudgetTaken { get; set; }

    /// <summary>The secret with which this player's chat connection proves that it belongs here.</summary>
    public Guid Ticket { get; } = new(RandomNumberGenerator.GetBytes(16));
}
