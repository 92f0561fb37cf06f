namespace Verdane.Engine.Animation;

/// <summary>The local pose that a clip's turns, offsets and scales are relative to.</summary>
internal readonly record struct RestPose(Vector3 Position, Quaternion Rotation, Vector3 Scale);
