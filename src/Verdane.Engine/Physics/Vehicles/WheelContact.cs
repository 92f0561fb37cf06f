namespace Verdane.Engine.Physics;

/// <summary>How a wheel stands on the ground.</summary>
/// <param name="Load">The force that the suspension carries.</param>
/// <param name="ForwardSlip">0 while the tyre grips; it nears 1 as the wheel spins, and -1 as it skids.</param>
public readonly record struct WheelContact(float Load, float ForwardSlip);
