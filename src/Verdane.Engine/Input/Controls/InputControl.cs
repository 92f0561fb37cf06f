namespace Verdane.Engine.Input;

/// <summary>One key, button, stick or tracked value of a device. It holds still for the whole of a frame.</summary>
public sealed class InputControl
{
    /// <summary>How far an analogue control travels before it counts as pressed.</summary>
    public const float PressPoint = 0.5f;

    // Lower than the press point, so that a trigger resting on it does not chatter.
    internal const float ReleasePoint = 0.375f;

    private readonly string[] names;
    private int downOnFrame = -1;

    internal InputControl(InputDevice device, ControlKind kind, string[] names)
    {
        Device = device;
        Kind = kind;
        this.names = names;
    }

    public InputDevice Device { get; }

    public ControlKind Kind { get; }

    public string Name => names[0];

    public InputValue Value { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>Pressed in this frame, even if it was released again before the frame began.</summary>
    public bool WentDown => downOnFrame == Device.Frame;

    /// <summary>Set while it goes about something on the screen, and so must do nothing else: no action hears of it meanwhile.</summary>
    internal bool IsTaken
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ActionRouter.OnTakenOrFreed(this);
        }
    }

    /// <summary>Sets the value from the next frame on. Every write is seen, in order, so no quick tap is lost.</summary>
    public void Write(InputValue value) => Device.Enqueue(this, value);

    public override string ToString() => $"<{Device.Layout}>/{Name}";

    internal bool IsCalled(string name) => names.Contains(name, StringComparer.OrdinalIgnoreCase);

    internal void Apply(InputValue value)
    {
        Value = value;
        var down = value.Magnitude >= (IsDown ? ReleasePoint : PressPoint);
        if (down == IsDown)
            return;

        IsDown = down;
        if (down)
            downOnFrame = Device.Frame;
    }
}
