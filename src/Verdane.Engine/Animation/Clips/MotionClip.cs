namespace Verdane.Engine.Animation;

/// <summary>Poses, root motion and events over time, baked once from a function and shared by all who play it.</summary>
public sealed class MotionClip : Motion
{
    private readonly List<ClipEvent> events = [];

    private MotionClip(string name, float seconds, ClipFrame[] frames)
    {
        Name = name;
        Seconds = seconds;
        FrameCount = frames.Length;
        Rotations = TrackSet.OfRotations(frames.Select(frame => frame.Rotations));
        Offsets = TrackSet.OfVectors(frames.Select(frame => frame.Offsets), Vector3.Zero);
        Scales = TrackSet.OfVectors(frames.Select(frame => frame.Scales), Vector3.One);
        Root = new RootTrack([.. frames.Select(frame => new Vector4(frame.Travel, frame.Yaw))]);
        if (!Rotations.IsFinite || !Offsets.IsFinite || !Scales.IsFinite || !Root.IsFinite)
            throw new ArgumentException($"Clip {name} has a pose that is not finite.");
    }

    private MotionClip(MotionClip source)
    {
        (Name, Seconds, Loops, FrameCount) = (source.Name, source.Seconds, source.Loops, source.FrameCount);
        (Rotations, Offsets, Scales, Root, Properties) = (source.Rotations, source.Offsets, source.Scales, source.Root, source.Properties);
    }

    public string Name { get; }

    public float Seconds { get; }

    public bool Loops { get; private init; }

    /// <summary>In order of time.</summary>
    public IReadOnlyList<ClipEvent> Events => events;

    /// <summary>Root motion over the whole clip.</summary>
    public Vector3 Travel => Root.Between(0, 1).AsVector3();

    internal int FrameCount { get; }

    internal TrackSet Rotations { get; }

    internal TrackSet Offsets { get; }

    internal TrackSet Scales { get; }

    internal RootTrack Root { get; }

    internal List<PropertyTrack> Properties { get; } = [];

    /// <summary>The graph that plays only this clip.</summary>
    internal MotionGraph Solo => field ??= MotionGraph.Of(this);

    internal override IEnumerable<MotionClip> Clips => [this];

    /// <summary>Bakes a clip that plays once and holds its last frame.</summary>
    public static MotionClip Once(string name, float seconds, Action<ClipFrame>? pose = null, float framesPerSecond = 30) =>
        new(name, seconds, Bake(seconds, pose, framesPerSecond));

    /// <summary>Bakes a clip that repeats. Its pose at progress 1 should be its pose at 0.</summary>
    public static MotionClip Loop(string name, float seconds, Action<ClipFrame>? pose = null, float framesPerSecond = 30) =>
        new(name, seconds, Bake(seconds, pose, framesPerSecond)) { Loops = true };

    /// <summary>Adds an event at a progress between 0 and 1.</summary>
    public MotionClip Raises(string name, float at, int argument = 0)
    {
        if (at is not (>= 0 and <= 1))
            throw new ArgumentOutOfRangeException(nameof(at), at, $"Event {name} lies outside clip {Name}.");

        events.Insert(events.FindLastIndex(other => other.Progress <= at) + 1, new ClipEvent(name, at, argument));
        return this;
    }

    /// <summary>This clip with no events.</summary>
    public MotionClip Silenced() => new(this);

    /// <summary>Sets a component's properties from the progress. They are not blended: a layer's heaviest clip sets them.</summary>
    public MotionClip Sets<T>(BoneName target, Action<T, float> apply)
        where T : class
    {
        Properties.Add(new PropertyTrack(target, (owner, progress) => apply(owner.Require<T>(), progress)));
        return this;
    }

    public override string ToString() => Name;

    internal bool HasEvent(string name)
    {
        foreach (var clipEvent in events)
        {
            if (clipEvent.Name == name)
                return true;
        }

        return false;
    }

    /// <summary>The point of the clip shown after this many passes.</summary>
    internal float Wrap(double progress) => (float)(Loops ? progress - Math.Floor(progress) : Math.Clamp(progress, 0, 1));

    internal Vector4 RootMotion(double from, double to) => Loops ? Root.AcrossLoops(from, to) : Root.Between(Wrap(from), Wrap(to));

    internal override void Mix(ParameterValues values, float weight, List<WeightedClip> mix)
    {
        // A clip that stands at several points of a blend still plays, and raises its events, once.
        for (var i = 0; i < mix.Count; i++)
        {
            if (mix[i].Clip == this)
            {
                mix[i] = new WeightedClip(this, mix[i].Weight + weight);
                return;
            }
        }

        mix.Add(new WeightedClip(this, weight));
    }

    private static ClipFrame[] Bake(float seconds, Action<ClipFrame>? pose, float framesPerSecond)
    {
        if (!float.IsFinite(seconds) || seconds <= 0)
            throw new ArgumentOutOfRangeException(nameof(seconds), seconds, "A clip needs a length.");

        var intervals = Math.Max(1, (int)MathF.Ceiling(seconds * framesPerSecond));
        var frames = new ClipFrame[intervals + 1];
        for (var i = 0; i <= intervals; i++)
        {
            var progress = (float)i / intervals;
            frames[i] = new ClipFrame(progress, progress * seconds);
            pose?.Invoke(frames[i]);
        }

        return frames;
    }
}
