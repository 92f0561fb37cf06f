namespace Verdane.Engine.Physics;

/// <summary>Holds two bodies exactly as they were.</summary>
public sealed class WeldJoint : Joint
{
    private protected override JointRules Describe() => new();
}
