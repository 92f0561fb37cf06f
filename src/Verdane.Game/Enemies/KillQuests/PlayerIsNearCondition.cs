/*
 * Latches open once a player's aggro target comes closer than distance to this component's
 * transform: CanSpawn stores its own answer, so the wave stays released even if everybody walks
 * away again.
 */
namespace Verdane.Game.Enemies;

/// <summary>Holds the first wave back until somebody stands in their midst.</summary>
public sealed class PlayerIsNearCondition : SpawnCondition
{
    internal float distance;

    private bool wasMet;

    public override bool CanSpawn() => wasMet = wasMet || IsSomebodyNear();

    private bool IsSomebodyNear()
    {
        foreach (var player in NetworkPool.Instance.PlayerControllers)
        {
            if (Vector3.DistanceSquared(player.AggroTarget.TargetTransform.Position, Transform.Position) < distance * distance)
                return true;
        }

        return false;
    }
}
