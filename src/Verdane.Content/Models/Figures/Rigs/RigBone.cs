namespace Verdane.Content.Models;

/// <summary>A bone at rest, in the figure's own space. The first bone of a rig has parent -1.</summary>
public readonly record struct RigBone(string Name, int Parent, Vector3 Position);
