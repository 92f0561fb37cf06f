namespace Verdane.Engine.Animation;

/// <summary>
/// Plays a <see cref="MotionGraph"/> on the bones or children of its object, between the frame and late-frame hooks.
/// Disabling it freezes the pose; deactivating its object also forgets its states and parameters.
/// </summary>
public sealed class MotionPlayer : Component
{
    private const int FramesPerUnseenPose = 4;

    private readonly GraphPlayback playback;
    private BoneTree? bones;
    private PoseTargets? targets;
    private PoseWriter? writer;
    private LimbPass? limbPass;
    private int unseenFrames;
    private bool isFrozenPoseOutdated;
    private (ClipEventTable Events, IRootMotionHandler[] RootMotion, ILimbPoser[] Limbs, int ComponentCount) listeners;

    public MotionPlayer(MotionGraph? graph = null) => playback = new GraphPlayback(this) { Graph = graph };

    /// <summary>Plays just this clip, from the start each time the object is activated.</summary>
    public MotionPlayer(MotionClip clip)
        : this(clip.Solo)
    {
    }

    /// <summary>Swapping keeps the parameters and watchers, and also the states if the graphs are variants of each other.</summary>
    public MotionGraph? Graph
    {
        get => playback.Graph;
        set
        {
            if (value == playback.Graph)
                return;

            // The pose of a disabled player is kept until it plays again.
            if (Enabled)
                Unbind();
            else
                isFrozenPoseOutdated = true;
            playback.Graph = value;
        }
    }

    /// <summary>The bones to move; unless set, the first active tree at or below this object.</summary>
    public BoneTree? Bones
    {
        get => bones ??= Object?.GetInChildren<BoneTree>();
        set
        {
            Unbind();
            (bones, targets, limbPass) = (value, null, null);
        }
    }

    public float Speed { get; set => field = Finite.Accepts(value, "speed", this) ? value : field; } = 1;

    public bool IgnoresTimeScale { get; set; }

    /// <summary>Whether clips move the object. An <see cref="IRootMotionHandler"/> beside this takes over either way.</summary>
    public bool UsesRootMotion { get; set; }

    internal ParameterValues Values { get; } = new();

    public float Get(FloatParameter parameter) => (float)Values[parameter];

    public int Get(IntParameter parameter) => (int)Values[parameter];

    public bool Get(BoolParameter parameter) => Values[parameter] != 0;

    public bool IsWaiting(TriggerParameter trigger) => Values[trigger] != 0;

    public void Set(FloatParameter parameter, float value)
    {
        if (Finite.Accepts(value, parameter.Name, this))
            Values[parameter] = value;
    }

    public void Set(IntParameter parameter, int value) => Values[parameter] = value;

    public void Set(BoolParameter parameter, bool value) => Values[parameter] = value ? 1 : 0;

    public void Fire(TriggerParameter trigger) => Values[trigger] = 1;

    public void Clear(TriggerParameter trigger) => Values[trigger] = 0;

    /// <summary>The state last entered on a layer; during a fade, the one fading in.</summary>
    public StateStatus Status(int layer = 0) => playback.Layers[layer].Status;

    public bool IsFading(int layer = 0) => playback.Layers[layer].IsFading;

    /// <summary>This player's instance of a watcher, if its graph has one of that type.</summary>
    public T? Watcher<T>() where T : StateWatcher => playback.Watcher<T>();

    /// <summary>Drops the graph and plays just this clip, from its start.</summary>
    public void Play(MotionClip clip)
    {
        Graph = clip.Solo;
        Seek(0);
    }

    /// <summary>Plays the layer's current state from this progress, without the events in between.</summary>
    public void Seek(float progress, int layer = 0)
    {
        if (Finite.Accepts(progress, "progress", this))
            playback.Layers[layer].Seek(progress);
    }

    /// <summary>Moves time on and poses the bones. The engine does so each frame; with zero, changes show at once.</summary>
    public void Advance(float seconds)
    {
        if (Graph is null || playback.IsBusy || !Finite.Accepts(seconds, "time", this))
            return;

        FindListeners();
        var poses = seconds == 0 || !MayRestPose();
        if (poses)
            writer?.Prepare();

        var rootMotion = playback.Advance(MathF.Max(0, seconds * Speed));
        if (poses)
            WritePose();

        if (seconds > 0)
            DeliverRootMotion(rootMotion, seconds);

        if (listeners.Limbs.Length > 0 && Bones is { } tree)
            (limbPass ??= new LimbPass(tree)).Run(listeners.Limbs);

        while (playback.Events.TryDequeue(out var clipEvent))
            listeners.Events.Raise(clipEvent);
    }

    /// <summary>Applies root motion to the object, through its character capsule if it has one.</summary>
    public void MoveBy(in RootStep step)
    {
        if (Get<CharacterCapsule>() is { IsLive: true } capsule)
            capsule.Move(step.Offset);
        else
            Transform.Position += step.Offset;

        Transform.LocalRotation = (Transform.LocalRotation * step.Turn).Normalized;
    }

    internal StateWatcher WatcherOf(Type type) => playback.WatcherOf(type);

    /// <summary>Has the processor fetch what the next advance starts with.</summary>
    internal void Prepare()
    {
        Prefetch.Soon(playback);
        Prefetch.Soon(Values);
        Prefetch.Soon(writer);
        Prefetch.Soon(bones);
        Prefetch.Soon(Object);
    }

    protected override void OnEnable() => AnimationSystem.Current.Players.Add(this);

    protected override void OnDisable()
    {
        AnimationSystem.Current.Players.Remove(this);
        if (!Object.IsActiveInHierarchy)
        {
            playback.Stop();
            Values.Clear();
        }
    }

    private void FindListeners()
    {
        if (listeners.ComponentCount != Object.Components.Length)
            listeners = (new(Object), [.. Object.GetAll<IRootMotionHandler>()], [.. Object.GetAll<ILimbPoser>()], Object.Components.Length);
    }

    /// <summary>Whether this frame can do without a pose. Unseen bones need to keep up only roughly; events and travel are not affected.</summary>
    private bool MayRestPose() =>
        RenderWorld.Current.LastLookFrame >= Time.Frame - 1 && listeners.Limbs.Length == 0 && bones?.IsOutOfSight() == true
        && ++unseenFrames % FramesPerUnseenPose != 0;

    private void WritePose()
    {
        if (Graph is not null && !Object.IsDestroyed)
        {
            if (isFrozenPoseOutdated)
                Unbind();
            limbPass?.Undo();
            writer ??= new PoseWriter(Graph.Channels, targets ??= new PoseTargets(Object, Bones));
            writer.Write(playback.Layers, withDetail: bones?.IsOutOfSight() != true);
        }
    }

    private void DeliverRootMotion(Vector4 motion, float seconds)
    {
        var step = motion == Vector4.Zero
            ? new RootStep(Vector3.Zero, Quaternion.Identity, seconds)
            : new RootStep(Vector3.TransformNormal(motion.AsVector3(), Transform.Matrix), Quaternion.FromYaw(motion.W), seconds);
        var isHandled = false;
        foreach (var handler in listeners.RootMotion)
        {
            if (handler is Component { IsLive: true })
            {
                isHandled = true;
                handler.OnRootMotion(step);
            }
        }

        if (!isHandled && UsesRootMotion)
            MoveBy(step);
    }

    /// <summary>Bones that the next graph leaves alone must not keep this one's last pose.</summary>
    private void Unbind()
    {
        limbPass?.Undo();
        writer?.WriteRest();
        writer = null;
        isFrozenPoseOutdated = false;
    }
}
