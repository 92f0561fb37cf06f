/*
 * Keeps the readers of one chat channel and a bounded history, which newcomers are sent on
 * joining. One buffer serves every message, and each new one overwrites the last. ChatHub takes a
 * reader out before adding it again, as nothing here stops it from being listed twice.
 */
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>A chat channel and its latest lines.</summary>
/// <param name="owner">The room that the channel belongs to, or the region of a public one.</param>
internal sealed class Channel(object owner, string name)
{
    private readonly List<ChatUser> readers = [];
    private readonly Queue<(string Sender, string Text)> history = new();
    private readonly WireWriter message = new();

    public object Owner { get; } = owner;

    public string Name { get; } = name;

    public bool IsUnread => readers.Count == 0;

    public void Add(ChatUser reader, int historyLength)
    {
        readers.Add(reader);
        // The confirmation goes ahead of the history, whose lines follow from oldest to newest.
        reader.Client.Send(message.Clear().Begin(FromRelay.ChatSubscribed).Text(Name).Bool(true));
        foreach (var (sender, text) in history.TakeLast(historyLength))
            reader.Client.Send(Line(sender, text));
    }

    public void Remove(ChatUser reader) => readers.Remove(reader);

    public void Publish(string sender, string text)
    {
        if (history.Count == Limits.ChatHistory)
            history.Dequeue();

        history.Enqueue((sender, text));
        // Fills the shared buffer once, and the loop then hands that same line to each reader.
        Line(sender, text);
        foreach (var reader in readers)
            reader.Read(message);
    }

    private WireWriter Line(string sender, string text) => message.Clear().Begin(FromRelay.ChatLine).Text(Name).Text(sender).Text(text);
}
