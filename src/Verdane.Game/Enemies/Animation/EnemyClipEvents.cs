namespace Verdane.Game.Enemies;

/// <summary>Sits on an enemy's model and hands the events of its clips to the parts of the enemy that act on them.</summary>
public sealed class EnemyClipEvents : Component, IClipEventListener
{
    private readonly List<(string Name, Action<ClipEvent> Handle)> handlers = [];

    public void On(string name, Action handle) => On(name, _ => handle());

    public void On(string name, Action<ClipEvent> handle) => handlers.Add((name, handle));

    public void ListenTo(ClipEventTable events)
    {
        foreach (var (name, handle) in handlers)
            events.On(name, handle);
    }
}
