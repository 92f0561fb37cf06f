using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>The members of a room in the order they came. The one who has been there longest is the master.</summary>
internal sealed class Roster : List<Member>
{
    public int Master => this[0].Player;

    /// <summary>Counts what any one of them may have been sent.</summary>
    public Meter Sent { get; } = new();

    public void Broadcast(WireWriter message, Member? except = null)
    {
        Sent.Count(message);
        foreach (var member in this)
        {
            if (member != except)
                member.Client.Send(message);
        }
    }

    public void Send(Member member, WireWriter message)
    {
        Sent.Count(message);
        member.Client.Send(message);
    }
}
