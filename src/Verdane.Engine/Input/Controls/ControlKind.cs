namespace Verdane.Engine.Input;

/// <summary>What a control measures.</summary>
public enum ControlKind
{
    Button,
    Axis,
    Vector2,

    /// <summary>A 2D movement that adds up during a frame and starts the next one at zero.</summary>
    Motion,
    Vector3,
    Rotation,
}
