using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>A channel that was joined, with its latest lines.</summary>
public sealed class ChatChannel(string name)
{
    private readonly List<ChatLine> lines = [];

    public string Name { get; } = name;

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<ChatLine> Lines => lines;

    /// <summary>Counts every line, also those that have since been dropped.</summary>
    public int LastLineId { get; private set; }

    /// <summary>Adds a line on this peer only.</summary>
    public void Append(ChatLine line)
    {
        if (lines.Count == Limits.ChatHistory)
            lines.RemoveAt(0);

        lines.Add(line);
        LastLineId++;
    }
}
