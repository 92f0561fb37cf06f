/*
 * Copies position and rotation from the marker transforms on the first read of SpawnPoints and
 * keeps that list, so later moves go unseen.
 */
namespace Verdane.Game.Spawning;

/// <summary>Places marked by objects in the scene.</summary>
public sealed class TransformSpawnPointsContainer : Component, ISpawnPointsContainer
{
    internal List<Transform> spawnPointTransforms = [];

    public IReadOnlyList<PositionWithRotation> SpawnPoints =>
        field ??= spawnPointTransforms.ConvertAll(point => new PositionWithRotation(point.Position, point.Rotation));
}
