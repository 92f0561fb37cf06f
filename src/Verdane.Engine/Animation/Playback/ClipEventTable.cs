namespace Verdane.Engine.Animation;

/// <summary>What the components of one object do on each named clip event.</summary>
public sealed class ClipEventTable
{
    private readonly Dictionary<string, List<(Component Owner, Action<ClipEvent> Handle)>> handlers = [];

    /// <summary>Whose handlers are being added, while the constructor asks round.</summary>
    private readonly Component asked = null!;

    /// <summary>Asks every listener on the object.</summary>
    public ClipEventTable(SceneObject owner)
    {
        foreach (var component in owner.GetAll<IClipEventListener>())
        {
            asked = (Component)component;
            component.ListenTo(this);
        }
    }

    public IEnumerable<string> Names => handlers.Keys;

    public void On(string name, Action handle) => On(name, _ => handle());

    public void On(string name, Action<ClipEvent> handle)
    {
        handlers.TryAdd(name, []);
        handlers[name].Add((asked, handle));
    }

    internal void Raise(ClipEvent clipEvent)
    {
        if (!handlers.TryGetValue(clipEvent.Name, out var listeners))
            return;

        foreach (var (owner, handle) in listeners)
        {
            if (owner.Exists())
                Callbacks.Run(handle, clipEvent, owner);
        }
    }
}
