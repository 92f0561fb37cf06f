using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>A connection that has signed in to the chat.</summary>
/// <param name="token">A secret that all the chat connections of one running game share.</param>
internal sealed class ChatUser(Client client, string region, string name, Guid token)
{
    public Client Client { get; } = client;

    public string Region { get; } = region;

    public string Name { get; } = name;

    public Guid Token { get; } = token;

    public Dictionary<string, Channel> Channels { get; } = [];

    /// <summary>The place in a room that let this user into that room's channel.</summary>
    public Member? Member { get; set; }

    /// <summary>Far more than anyone types.</summary>
    public Allowance Lines { get; } = new(perSecond: 5, burst: 50);

    /// <summary>Passes on what somebody wrote. A reader who is far behind misses it, or a flood of lines would end the connection.</summary>
    public void Read(WireWriter line)
    {
        if (!Client.IsBehind)
            Client.Send(line);
    }

    public void Join(Channel channel, int history)
    {
        Channels.Add(channel.Name, channel);
        channel.Add(this, Math.Min(history, Limits.ChatHistory));
    }
}
