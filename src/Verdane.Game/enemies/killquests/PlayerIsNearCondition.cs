namespace Verdane.Game.Enemies;

/// <summary>Holds the waves back until somebody stands in their midst.</summary>
public sealed class PlayerIsNearCondition : SpawnCondition
{
    internal float distance;

    public override bool CanSpawn()
    {
        foreach (var player in NetworkPool.Instance.PlayerControllers)
        {
            if (Vector3.DistanceSquared(player.AggroTarget.TargetTransform.Position, Transform.Position) < distance * distance)
                return true;
        }

        return false;
    }
}
