/*
 * Lays out an object's properties one after another in a growing list of default words. Each
 * declaration reserves the next range and returns a property bound to it, so places follow from
 * the order and sizes alone. Component must be set before a declaration, and Finish copies the
 * result into a NetState.
 */
using System.Runtime.InteropServices;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Gives each synced property of an object its place in the state. Only generated code calls it.</summary>
public sealed class NetLayout
{
    private readonly NetObject owner;
    private readonly List<int> defaults = [];
    private readonly List<ChangeWatcher> watchers = [];
    private readonly List<NetProperty> smoothed = [];

    internal NetLayout(NetObject owner) => this.owner = owner;

    /// <summary>The component that is declaring its properties.</summary>
    internal NetComponent Component { get; set; } = null!;

    public NetValue<T> Value<T>(string name, NetCodec<T> codec, T initial)
    {
        var words = Reserve(codec.Size);
        // The span is taken after Reserve, since growing the list can move its storage.
        codec.Write(CollectionsMarshal.AsSpan(defaults)[words], initial);
        return new NetValue<T>(Component, name, words, codec);
    }

    public NetValue<T> SmoothValue<T>(string name, NetCodec<T> codec, T initial)
    {
        var value = Value(name, codec, initial);
        smoothed.Add(value);
        return value;
    }

    public NetArray<T> Array<T>(string name, NetCodec<T> codec, int length) =>
        new(Component, name, Reserve(length * codec.Size), codec, length);

    /// <summary>
    /// The extra word at the end is the count: 4 items of 2 words take 9.
    /// </summary>
    public NetList<T> List<T>(string name, NetCodec<T> codec, int capacity) =>
        new(Component, name, Reserve(1 + capacity * codec.Size), codec, capacity);

    public void OnChange(NetProperty property, Action callback, bool proxiesOnly)
    {
        // Delegates are equal when target and method are, so properties that name the same method
        // share a watcher, unless proxiesOnly differs.
        var watcher = watchers.Find(known => known.Callback == callback && known.ProxiesOnly == proxiesOnly);
        if (watcher is null)
            watchers.Add(watcher = new ChangeWatcher(callback, proxiesOnly));

        watcher.Properties.Add(property);
    }

    internal NetState Finish() => defaults.Count <= Limits.WordsInObject
        ? new NetState(owner, [.. defaults], [.. watchers], [.. smoothed])
        : throw new InvalidOperationException($"{owner.Object} has {defaults.Count} words of state; {Limits.WordsInObject} is the most.");

    private Range Reserve(int count)
    {
        // Zeros leave arrays blank and lists empty. After 5 words, a count of 3 returns 5..8.
        defaults.AddRange(new int[count]);
        return (defaults.Count - count)..defaults.Count;
    }
}
