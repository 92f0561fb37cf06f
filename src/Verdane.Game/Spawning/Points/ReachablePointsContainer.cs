namespace Verdane.Game.Spawning;

/// <summary>Places that a player is known to be able to get to.</summary>
public sealed class ReachablePointsContainer : Component
{
    internal List<Transform> playerReachablePoints = [];

    public IReadOnlyList<Transform> PlayerReachableTransforms => playerReachablePoints;

    public List<Vector3> PlayerReachablePoints => playerReachablePoints.ConvertAll(point => point.Position);
}
