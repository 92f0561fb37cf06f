using System.Security.Cryptography;
using Verdane.Protocol;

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

    /// <summary>Lets the member send so much more, once the debt is paid.</summary>
    public void Allow(int bytes)
    {
        var paid = Math.Min(bytes, Tab.Debt);
        Tab.Debt -= paid;
        if (bytes == paid)
            return;

        Tab.Credit += bytes - paid;
        Client.Allow(bytes - paid);
    }

    /// <summary>Counts what the member has sent. Only a modified game goes far beyond its credit, and has to go.</summary>
    public void Charge(ToRelay message, int bytes)
    {
        // Voice may be lost on its way, so the game could not keep count of it.
        if (message == ToRelay.Voice)
            return;

        bytes += Limits.SurchargeFor(message);
        Tab.Burden += bytes;
        Tab.Credit -= bytes;
        if (Tab.Credit - Tab.Debt < -Limits.Overdraft)
            Client.Close(CloseReason.Flooding);
    }
}
