namespace Verdane.Engine.Physics;

/// <summary>Where a wheel stands. The slip is 0 while the tyre grips, and nears 1 as it is asked for ever more than it can give.</summary>
/// <param name="Load">The force that the suspension carries.</param>
/// <param name="ForwardSlip">Positive when the wheel spins, negative when it skids.</param>
public readonly record struct WheelContact(Collider Collider, Vector3 Point, Vector3 Normal, float Load, float ForwardSlip);
