/*
 * Carries control changes through to one action's stages. Resolve picks the controls, Evaluate
 * reads the source, runs the processors and stores Value and Control, then hands the binding to
 * its interactions. They call back into Start, Perform and Cancel, which move Stage and tell the
 * action. Resolve has to run before Evaluate, because the source holds no controls until then.
 */
namespace Verdane.Engine.Input;

/// <summary>One way of doing an action. Its interactions decide, at each change, how far it has come.</summary>
public sealed class ActionBinding
{
    private readonly BindingSource source;
    private readonly IBindingInteraction[] interactions;
    private readonly ValueProcessor[] processors;
    private readonly string[] groups;

    internal ActionBinding(BoundAction action, BindingDescription description)
    {
        Action = action;
        source = BindingSource.From(description);
        groups = description.Groups.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // Processors add up: the binding's own run first and the action's work on their result.
        // Interactions do not; a binding that names any replaces the action's list.
        processors = [.. BindingRegistry.Processors(description.Processors), .. BindingRegistry.Processors(action.Processors)];
        interactions = BindingRegistry.Interactions(description.Interactions.Length > 0 ? description.Interactions : action.Interactions);
        if (interactions.Length == 0)
            interactions = [action.Kind == ActionKind.Button ? new PressInteraction(PressMoment.Down) : new ValueInteraction()];
    }

    public BoundAction Action { get; }

    public ActionStage Stage { get; private set; }

    /// <summary>The value after all processors.</summary>
    public InputValue Value { get; private set; }

    /// <summary>The control that last drove this binding.</summary>
    public InputControl? Control { get; private set; }

    internal bool HasLostItsControl => Control is not null && !source.Contains(Control);

    public void Start()
    {
        if (Stage == ActionStage.Waiting && Action.IsEnabled)
        {
            Stage = ActionStage.Started;
            Action.OnStarted(this);
        }
    }

    /// <summary>Performs the action. The binding stays performed until it is cancelled.</summary>
    public void Perform()
    {
        // The stage is not checked, so a binding that is already performed can perform again at
        // each change, and one can go straight from waiting to performed.
        if (Action.IsEnabled)
        {
            Stage = ActionStage.Performed;
            Action.OnPerformed(this);
        }
    }

    /// <summary>Returns to waiting. Nothing is raised if the binding was not under way.</summary>
    public void Cancel()
    {
        // Unlike Start and Perform, this does not ask whether the action is enabled, so a binding
        // under way can still end after its action was disabled.
        if (Stage != ActionStage.Waiting)
        {
            Stage = ActionStage.Waiting;
            Action.OnCancelled(this);
        }
    }

    /// <summary>
    /// When the action's map rules out these groups, the source resolves against no devices and
    /// ends up empty. An action without a map takes all connected devices.
    /// </summary>
    internal void Resolve() => source.Resolve(Action.Map?.Allows(groups) ?? true ? Inputs.Connected : []);

    internal void Abort()
    {
        // Cleared before Cancel, so the binding already reads zero and has no control when the
        // action hears of it.
        Value = default;
        Control = null;
        foreach (var interaction in interactions)
            interaction.Reset();

        Cancel();
    }

    internal void Evaluate(InputControl? changed)
    {
        if (changed is not null && !source.Contains(changed))
            return;

        var value = source.Read(out var strongest);
        // Without a particular changed control, only a waiting binding with something actuated
        // goes on. A control that is already held can thus start it, while one under way is not
        // performed twice.
        if (changed is null && (strongest is null || Stage != ActionStage.Waiting))
            return;

        foreach (var processor in processors)
            value = processor(value);

        Value = value;
        // On release nothing is actuated any more, so the control that changed is kept as the
        // driver.
        Control = strongest ?? changed;
        foreach (var interaction in interactions)
            interaction.OnChanged(this);
    }
}
