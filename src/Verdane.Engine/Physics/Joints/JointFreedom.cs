namespace Verdane.Engine.Physics;

/// <summary>How far a joint lets its bodies move along, or turn about, one axis.</summary>
public enum JointFreedom
{
    Locked,
    Limited,
    Free,
}
