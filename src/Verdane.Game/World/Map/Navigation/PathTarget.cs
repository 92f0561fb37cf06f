namespace Verdane.Game.World;

/// <summary>A stored route to a point of the road graph. Its first point is where the player is sent first.</summary>
public sealed record PathTarget(PathPoint TargetPoint, IReadOnlyList<PathPoint> Points, float PathLength);
