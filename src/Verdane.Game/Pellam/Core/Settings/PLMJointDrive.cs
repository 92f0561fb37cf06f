namespace Verdane.Game.Pellam;

/// <summary>How a joint pulls along one axis.</summary>
public sealed record PLMJointDrive(float Spring = 1500, float Damper = 100, float MaxForce = 750)
{
    /// <summary>A critically damped one reaches its target as fast as can be without swinging past it.</summary>
    public SpringDrive CreateJointDrive(bool criticalDamp, float mass) =>
        new(Spring, criticalDamp ? 2 * MathF.Sqrt(Spring * mass) : Damper, MaxForce);
}
