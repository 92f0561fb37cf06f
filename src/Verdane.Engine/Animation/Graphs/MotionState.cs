namespace Verdane.Engine.Animation;

/// <summary>Plays one motion. A state without one lasts a second and lets the layers below show.</summary>
public sealed class MotionState : MotionNode
{
    private float speed = 1;

    internal MotionState(string name, MotionGroup parent, Motion? motion)
        : base(name, parent) => Motion = motion;

    internal Motion? Motion { get; }

    internal FloatParameter? SpeedParameter { get; private set; }

    /// <summary>The transitions of its groups and then its own, less those of a group that would only restart it.</summary>
    internal MotionTransition[] WaysOut => field ??= FindWaysOut();

    public MotionState Speed(float factor)
    {
        speed = factor;
        return this;
    }

    public MotionState Speed(FloatParameter factor)
    {
        SpeedParameter = factor;
        return this;
    }

    public MotionState Watch<T>()
        where T : StateWatcher, new()
    {
        Watchers.Add(new WatcherKind(typeof(T), () => new T()));
        return this;
    }

    internal double SpeedWith(ParameterValues values) => SpeedParameter is null ? speed : speed * values[SpeedParameter];

    private MotionTransition[] FindWaysOut() =>
        [.. Lineage.SelectMany(node => node.Transitions.Where(way => node == this || way.IsTriggered || !IsWithin(way.Target)))];
}
