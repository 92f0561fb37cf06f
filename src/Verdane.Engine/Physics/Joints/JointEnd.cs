namespace Verdane.Engine.Physics;

/// <summary>Where a joint holds one of its bodies, from its centre of mass, and how much lighter it takes it to be.</summary>
internal readonly record struct JointEnd(Vector3 Anchor, Quaternion Frame, float Lightness)
{
    /// <summary>Finite exactly when every member is.</summary>
    public float Checksum => Anchor.LengthSquared() + Frame.LengthSquared() + Lightness;
}
