namespace Verdane.Engine.Net;

/// <summary>The words of an object's state that hold one synced property.</summary>
public abstract class NetProperty
{
    private readonly NetComponent component;
    private readonly string name;

    private protected NetProperty(NetComponent component, string name, Range words)
    {
        this.component = component;
        this.name = name;
        Owner = component.NetObject;
        Words = words;
    }

    internal Range Words { get; }

    private protected NetObject Owner { get; }

    private protected ReadOnlySpan<int> Readable => State.Current.AsSpan(Words);

    private protected Span<int> Writable
    {
        get
        {
            State.MarkWritten();
            return State.Current.AsSpan(Words);
        }
    }

    private protected NetState State => Owner.IsSpawned ? Owner.State : throw component.NotSpawned(name);

    /// <summary>A new state is about to replace this one.</summary>
    internal virtual void BeginGlide() { }

    /// <summary>Ends the glide at the latest value.</summary>
    internal virtual void Settle() { }
}
