namespace Verdane.Engine.Physics;

/// <summary>
/// Pulls with <c>Spring × position error + Damper × velocity error</c>, up to a greatest force. Angles count in radians.
/// It is stable however stiff it is. The default does nothing.
/// </summary>
public readonly record struct SpringDrive(float Spring, float Damper, float MaxForce = float.PositiveInfinity)
{
    internal bool IsActive => MaxForce > 0 && Spring >= 0 && Damper >= 0 && Spring + Damper > 0;
}
