namespace Verdane.Engine.Xr;

/// <summary>A tracked device. Its features are ordinary controls, so actions bind to them; poses are in the play area's space.</summary>
public abstract class XrDevice : InputDevice
{
    private readonly InputControl position;
    private readonly InputControl rotation;
    private readonly InputControl velocity;
    private readonly InputControl spin;
    private readonly InputControl tracked;

    protected XrDevice(string layout, string positionAlias, string rotationAlias)
        : base(layout)
    {
        position = Add(ControlKind.Vector3, "devicePosition", positionAlias);
        rotation = Add(ControlKind.Rotation, "deviceRotation", rotationAlias);
        velocity = Add(ControlKind.Vector3, "deviceVelocity");
        spin = Add(ControlKind.Vector3, "deviceAngularVelocity");
        tracked = Add(ControlKind.Button, "isTracked");
    }

    public string Name { get; set; } = "";

    public string Manufacturer { get; set; } = "";

    public Vector3 Position => position.Value.Vector3;

    public Quaternion Rotation => rotation.Value.Rotation;

    public Vector3 Velocity => velocity.Value.Vector3;

    /// <summary>
    /// Set by a runtime that knows how the device got to where it is: which share of the frame's way lay behind it after a share of the frame.
    /// </summary>
    public Func<float, float>? Pace { get; set; }

    /// <summary>What merely feels a finger, or that it is worn, says nothing of what its player does.</summary>
    internal override bool IsPressed => false;

    /// <summary>In radians a second about each axis.</summary>
    public Vector3 AngularVelocity => spin.Value.Vector3;

    /// <summary>Reads a feature by name; false when the device is not connected or has no such feature.</summary>
    public bool TryRead(string feature, out InputValue value)
    {
        var control = IsConnected ? Find(feature) : null;
        value = control?.Value ?? default;
        return control is not null;
    }

    /// <summary>Reports where the device is. Called by the runtime.</summary>
    public virtual void Track(Vector3 newPosition, Quaternion newRotation, Vector3 newVelocity = default, Vector3 newSpin = default)
    {
        tracked.Write(true);
        position.Write(newPosition);
        rotation.Write(newRotation);
        velocity.Write(newVelocity);
        spin.Write(newSpin);
    }

    protected override bool SpringsBack(InputControl control) =>
        control != tracked && control.Kind is ControlKind.Button or ControlKind.Axis or ControlKind.Vector2;
}
