namespace Verdane.Game.Hud;

/// <summary>
/// A navigation target's own limits: the distance within which its path is hidden, the path's greatest length, and how large the spot is.
/// </summary>
public sealed class RoadPathTargetData : Component
{
    internal MinMax<float> distanceToTarget;

    /// <summary>Whoever is as near as this stands on the spot. Somebody right behind the player is further away.</summary>
    internal float spotRadius = 0.4f;

    public MinMax<float> DistanceToTarget => distanceToTarget;

    public float SpotRadius => spotRadius;
}
