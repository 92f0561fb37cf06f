namespace Verdane.Game.Development;

/// <summary>The places that the panel can send the player to: one for each child.</summary>
public sealed class TeleportPointsContainer : Component
{
    public Transform[] teleportPoints { get; private set; } = [];

    protected override void OnCreate()
    {
        teleportPoints = new Transform[Object.Children.Length];
        for (var index = 0; index < teleportPoints.Length; index++)
            teleportPoints[index] = Object.Children[index].Transform;
    }
}
