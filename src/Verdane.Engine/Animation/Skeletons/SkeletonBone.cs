namespace Verdane.Engine.Animation;

/// <summary>One bone at rest, relative to its parent (an earlier index in the skeleton, or -1 for a root).</summary>
public readonly record struct SkeletonBone(BoneName Name, int Parent, Vector3 Position, Quaternion Rotation);
