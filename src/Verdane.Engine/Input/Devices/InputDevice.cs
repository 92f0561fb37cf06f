namespace Verdane.Engine.Input;

/// <summary>A set of controls. The window, on-screen controls and tests all write to it the same way.</summary>
public abstract class InputDevice(string layout)
{
    private readonly List<InputControl> controls = [];
    private readonly List<MotionSum> motions = [];
    private readonly Queue<(InputControl Control, InputValue Value)> writes = new();

    internal event Action<InputControl>? ControlChanged;

    /// <summary>The kind of device, as binding paths name it between angle brackets.</summary>
    public string Layout { get; } = layout;

    /// <summary>Which of several alike devices this is, as binding paths name it between braces.</summary>
    public string? Usage { get; protected init; }

    /// <summary>Driven by on-screen controls and not by hardware.</summary>
    public bool IsVirtual { get; internal set; }

    public bool IsConnected { get; internal set; }

    public IReadOnlyList<InputControl> Controls => controls;

    /// <summary>Whether any of its buttons is down, or went down since the last frame.</summary>
    internal virtual bool IsPressed
    {
        get
        {
            foreach (var control in controls)
            {
                if (control.Kind == ControlKind.Button && (control.IsDown || control.WentDown))
                    return true;
            }

            return false;
        }
    }

    internal int Frame { get; private set; }

    /// <summary>The control with this name or alias, in any letter case.</summary>
    public InputControl? Find(string name)
    {
        foreach (var control in controls)
        {
            if (control.IsCalled(name))
                return control;
        }

        return null;
    }

    /// <summary>Lets go of everything that is held, as when the window loses focus.</summary>
    public virtual void ReleaseAll()
    {
        foreach (var control in controls)
        {
            if (SpringsBack(control))
                control.Write(default);
        }
    }

    internal virtual bool HasLayout(string name) => name.Equals(Layout, StringComparison.OrdinalIgnoreCase);

    internal virtual void Enqueue(InputControl control, InputValue value)
    {
        if (control.Kind != ControlKind.Motion)
        {
            writes.Enqueue((control, value));
            return;
        }

        foreach (var motion in motions)
        {
            if (motion.Control == control)
                motion.Pending += value.Vector2;
        }
    }

    /// <summary>Starts a frame: applies what was written since the last one.</summary>
    internal virtual void Advance()
    {
        Frame++;

        // What a listener writes meanwhile waits for the next frame.
        for (var count = writes.Count; count > 0 && writes.TryDequeue(out var write); count--)
            Set(write.Control, write.Value);

        foreach (var motion in motions)
        {
            var moved = motion.Pending;
            motion.Pending = Vector2.Zero;
            Set(motion.Control, moved);
        }
    }

    protected InputControl Add(ControlKind kind, params string[] names)
    {
        var control = new InputControl(this, kind, names);
        controls.Add(control);
        if (kind == ControlKind.Motion)
            motions.Add(new MotionSum(control));

        return control;
    }

    /// <summary>Changes a control at once; for the controls that a device derives from its others.</summary>
    protected void Set(InputControl control, InputValue value)
    {
        var repeatsMotion = control.Kind == ControlKind.Motion && !value.IsZero;
        if (value == control.Value && !repeatsMotion)
            return;

        control.Apply(value);
        ControlChanged?.Invoke(control);
        OnChanged(control);
    }

    protected virtual void OnChanged(InputControl control)
    {
    }

    /// <summary>Whether the control returns to zero when let go. A position does not.</summary>
    protected virtual bool SpringsBack(InputControl control) => control.Kind is ControlKind.Button or ControlKind.Axis;

    private sealed class MotionSum(InputControl control)
    {
        public InputControl Control { get; } = control;

        public Vector2 Pending { get; set; }
    }
}
