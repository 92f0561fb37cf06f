namespace Verdane.Engine.Input;

/// <summary>Something the player can do, and the controls that do it. While several are actuated, one binding leads.</summary>
public sealed class BoundAction(string name, ActionKind kind)
{
    private readonly List<ActionBinding> bindings = [];
    private ActionBinding? leader;
    private int startedOnFrame = -1;
    private InputValue peak;

    public event Action<BoundAction>? Started;

    public event Action<BoundAction>? Performed;

    public event Action<BoundAction>? Cancelled;

    public string Name { get; } = name;

    public ActionKind Kind { get; } = kind;

    public ActionMap? Map { get; internal set; }

    /// <summary>Used by the bindings that name no interaction of their own.</summary>
    public string Interactions { get; init; } = "";

    /// <summary>Applied after each binding's own processors.</summary>
    public string Processors { get; init; } = "";

    /// <summary>Whether a control that is already actuated when the action is enabled counts.</summary>
    public bool SeesHeldControls { get; init; } = kind == ActionKind.Value;

    public IReadOnlyList<ActionBinding> Bindings => bindings;

    public bool IsEnabled => ActionRouter.Contains(this);

    public ActionStage Stage { get; private set; }

    /// <summary>The leading binding's processed value; zero while waiting.</summary>
    public InputValue Value => leader?.Value ?? default;

    /// <summary>The value, or what it reached in a tap that was over before the frame began. For whoever asks once a frame.</summary>
    public InputValue ValueOrTap => Stage == ActionStage.Waiting && WentDown ? peak : Value;

    public InputControl? ActiveControl => leader?.Control;

    public bool IsHeld => Stage != ActionStage.Waiting && !Value.IsZero;

    public bool WentDown => startedOnFrame == ActionRouter.Frame;

    internal bool NeedsFirstLook { get; set; }

    /// <summary>Adds a binding. One that cannot be understood is logged and left out.</summary>
    public BoundAction Bind(BindingDescription description)
    {
        try
        {
            var binding = new ActionBinding(this, description);
            bindings.Add(binding);
            binding.Resolve();
        }
        catch (FormatException problem)
        {
            Log.Error($"Action '{this}' has a bad binding '{description.Path}': {problem.Message}");
        }

        return this;
    }

    public BoundAction Bind(string path) => Bind(new BindingDescription(path));

    public void Enable()
    {
        if (ActionRouter.Add(this))
        {
            NeedsFirstLook = SeesHeldControls;
            Resolve();
        }
    }

    /// <summary>Stops listening, and cancels the action if it is under way.</summary>
    public void Disable()
    {
        if (ActionRouter.Remove(this))
            Abort(static _ => true);
    }

    public override string ToString() => Map is null ? Name : $"{Map.Name}/{Name}";

    internal void Resolve()
    {
        foreach (var binding in bindings)
            binding.Resolve();

        Abort(static binding => binding.HasLostItsControl);
    }

    /// <summary>Ends bindings without performing what their release would.</summary>
    internal void Abort(Predicate<ActionBinding> which)
    {
        // The leader goes last, or it would hand over to a binding that is about to end too.
        foreach (var binding in bindings)
        {
            if (binding != leader && which(binding))
                binding.Abort();
        }

        if (leader is not null && which(leader))
            leader.Abort();
    }

    /// <summary>Lets the bindings of a changed control react; with no control, every binding that is actuated.</summary>
    internal void Evaluate(InputControl? changed)
    {
        for (var index = 0; index < bindings.Count; index++)
            bindings[index].Evaluate(changed);
    }

    internal void OnStarted(ActionBinding binding)
    {
        if (leader is not null)
            return;

        leader = binding;
        Stage = ActionStage.Started;
        startedOnFrame = ActionRouter.Frame;
        peak = binding.Value;
        Raise(Started);
    }

    internal void OnPerformed(ActionBinding binding)
    {
        if (leader is null || binding == leader || TakesTheLead(binding, leader))
        {
            leader = binding;
            Stage = ActionStage.Performed;
            if (Value.Magnitude > peak.Magnitude)
                peak = Value;
            Raise(Performed);
        }
    }

    internal void OnCancelled(ActionBinding binding)
    {
        if (binding != leader)
            return;

        leader = StrongestUnderWay();
        if (leader is null)
        {
            Stage = ActionStage.Waiting;
            Raise(Cancelled);
        }
        else if (Kind != ActionKind.Button)
        {
            Raise(Performed);
        }
    }

    private bool TakesTheLead(ActionBinding challenger, ActionBinding current) => Kind switch
    {
        ActionKind.Button => false,
        ActionKind.PassThrough => true,

        // Of two screen positions the newer is right, not the one further from the corner.
        _ when challenger.Control is { Device: PointingDevice, Kind: ControlKind.Vector2 } => true,
        _ => challenger.Value.Magnitude > current.Value.Magnitude,
    };

    private ActionBinding? StrongestUnderWay()
    {
        ActionBinding? strongest = null;
        foreach (var binding in bindings)
        {
            if (binding.Stage != ActionStage.Waiting && (strongest is null || binding.Value.Magnitude > strongest.Value.Magnitude))
                strongest = binding;
        }

        return strongest;
    }

    private void Raise(Action<BoundAction>? listeners) => Callbacks.Run(listeners, this, this);
}
