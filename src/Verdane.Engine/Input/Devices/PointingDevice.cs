namespace Verdane.Engine.Input;

/// <summary>A device that points at the screen. Positions are pixels from the bottom left.</summary>
public abstract class PointingDevice : InputDevice
{
    protected PointingDevice(string layout)
        : base(layout)
    {
        PositionControl = Add(ControlKind.Vector2, "position", "primaryTouch/position");
        DeltaControl = Add(ControlKind.Motion, "delta", "primaryTouch/delta");
    }

    public Vector2 Position => PositionControl.Value.Vector2;

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta => DeltaControl.Value.Vector2;

    protected InputControl PositionControl { get; }

    protected InputControl DeltaControl { get; }

    internal override bool HasLayout(string name) => base.HasLayout(name) || name.Equals("Pointer", StringComparison.OrdinalIgnoreCase);
}
