namespace Verdane.Development;

/// <summary>Its children are the points that developers can go to.</summary>
public sealed class TeleportPointsContainer : Component
{
    internal Transform[] teleportPoints = [];

    protected override void OnCreate()
    {
        teleportPoints = new Transform[Object.Children.Length];
        for (var index = 0; index < teleportPoints.Length; index++)
            teleportPoints[index] = Object.Children[index].Transform;
    }
}
