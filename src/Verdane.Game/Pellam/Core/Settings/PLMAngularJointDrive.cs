namespace Verdane.Game.Pellam;

/// <summary>How a joint turns what it holds.</summary>
public sealed record PLMAngularJointDrive(float Spring = 200, float Damper = 10, float MaxForce = 50)
{
    public SpringDrive CreateJointDrive() => new(Spring, Damper, MaxForce);
}
