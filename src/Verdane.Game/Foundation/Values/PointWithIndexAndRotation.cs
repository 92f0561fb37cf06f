namespace Verdane.Game.Foundation;

/// <summary>A numbered place, in a form that can be sent.</summary>
public record struct PointWithIndexAndRotation(int Index, Vector3 Point, Quaternion Rotation);
