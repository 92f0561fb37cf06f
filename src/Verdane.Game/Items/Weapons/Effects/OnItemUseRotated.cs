namespace Verdane.Game.Items;

/// <summary>Plays a pooled effect that points at what was shot at.</summary>
public sealed class OnItemUseRotated : Component
{
    [Wired] internal Template shootEffect;
    internal float minDistanceToTarget = 0.4f;

    public void OnUseAt(Vector3 point)
    {
        if (Vector3.DistanceSquared(point, Transform.Position) < minDistanceToTarget * minDistanceToTarget)
            return;
        Transform.LookAt(point);
        PrefabPoolController.Instance.InstantiateFromPool(shootEffect, Transform.Position, Transform.Rotation);
    }
}
