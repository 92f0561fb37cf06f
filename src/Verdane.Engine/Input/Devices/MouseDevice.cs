namespace Verdane.Engine.Input;

/// <summary>The mouse: a pointer, three buttons and a wheel.</summary>
public sealed class MouseDevice : PointingDevice
{
    private readonly InputControl wheel;
    private Vector2? lastWritten;

    public MouseDevice()
        : base("Mouse")
    {
        Left = Add(ControlKind.Button, "leftButton", "press");
        Right = Add(ControlKind.Button, "rightButton");
        Middle = Add(ControlKind.Button, "middleButton");
        wheel = Add(ControlKind.Motion, "scroll");
    }

    public InputControl Left { get; }

    public InputControl Right { get; }

    public InputControl Middle { get; }

    /// <summary>Where the left button last went down. In a slow frame the cursor may have gone on since.</summary>
    internal Vector2 PressedAt { get; private set; }

    internal Vector2 ReleasedAt { get; private set; }

    /// <summary>Notches the wheel turned since the last frame; y is positive away from the player.</summary>
    public Vector2 Wheel => wheel.Value.Vector2;

    /// <summary>
    /// Asks the window to hide the cursor and hold it in place, so that only <see cref="PointingDevice.Delta"/> changes. Let go, it appears at
    /// <see cref="Latest"/>.
    /// </summary>
    public bool IsCaptured { get; set; }

    /// <summary>Asks the window to hide the cursor, which is on nothing then. It is back as soon as the player moves or presses the mouse.</summary>
    public bool IsHidden { get; set; }

    /// <summary>Whether it is on something. One that has never moved reads as the corner, where it would be on whatever is there.</summary>
    internal bool IsPointing => !IsCaptured && !IsHidden && Position != Vector2.Zero;

    /// <summary>Whether the game has put the mouse somewhere, and the window has yet to bring the cursor there.</summary>
    public bool IsCursorAstray { get; set; }

    /// <summary>Where it was moved to last. The game may read that only from the next frame on.</summary>
    public Vector2 Latest => lastWritten ?? Position;

    public void MoveTo(Vector2 position)
    {
        DeltaControl.Write(position - (lastWritten ?? position));
        PositionControl.Write(position);
        lastWritten = position;
    }

    /// <summary>Puts the mouse somewhere, cursor and all, which counts as no movement.</summary>
    public void Put(Vector2 position)
    {
        PositionControl.Write(position);
        lastWritten = position;
        IsCursorAstray = true;
    }

    /// <summary>Moves a captured mouse.</summary>
    public void MoveBy(Vector2 pixels) => DeltaControl.Write(pixels);

    public void Scroll(Vector2 notches) => wheel.Write(notches);

    internal override void Enqueue(InputControl control, InputValue value)
    {
        IsHidden &= control == PositionControl || value.IsZero;
        base.Enqueue(control, value);
    }

    protected override void OnChanged(InputControl control)
    {
        if (control == Left)
            (PressedAt, ReleasedAt) = Left.IsDown ? (Position, ReleasedAt) : (PressedAt, Position);
    }
}
