using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>The members of a room in the order they came. The one who has been there longest is the master.</summary>
internal sealed class Roster : List<Member>
{
    public int Master => this[0].Player;

    public void Broadcast(WireWriter message, Member? except = null)
    {
        foreach (var member in this)
        {
            if (member != except)
                member.Client.Send(message);
        }
    }
}
