namespace Verdane.Content.Models;

/// <summary>A place on a bone to attach things, given at rest in the figure's own space.</summary>
public readonly record struct RigSocket(string Name, int Bone, Vector3 Position, Quaternion Rotation);
