namespace Verdane.Game.Hud;

/// <summary>A navigation target's own limits: the distance within which its path is hidden, and the path's greatest length.</summary>
public sealed class RoadPathTargetData : Component
{
    internal MinMax<float> distanceToTarget;

    public MinMax<float> DistanceToTarget => distanceToTarget;
}
