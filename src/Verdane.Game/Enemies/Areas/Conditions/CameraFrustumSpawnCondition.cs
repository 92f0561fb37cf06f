namespace Verdane.Game.Enemies;

/// <summary>Refuses a point that is near a player, or ahead of one as the camera looks.</summary>
public sealed class CameraFrustumSpawnCondition : AdditionalSpawnCondition
{
    [Wired] internal RandomEnemySpawner randomEnemySpawner;
    internal float maxDotValue = 0.35f;
    internal float minDistanceFromPlayer = 25;

    public override bool CanSpawnOnPoint(Vector3 point)
    {
        var view = Camera.Main?.Transform.Forward ?? Vector3.Zero;
        var players = randomEnemySpawner.PlayersInside;
        for (var index = 0; index < players.Count; index++)
        {
            var way = point - players[index].MovementTransformRoot.Position;
            if (Vector3.Dot(view, way.Normalized) > maxDotValue || way.Length() < minDistanceFromPlayer)
                return false;
        }

        return true;
    }
}
