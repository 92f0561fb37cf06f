namespace Verdane.Game.TopDown;

/// <summary>With no enemy to aim at, shows where a throw straight ahead would come down.</summary>
public sealed class TopDownFreeThrowPreview : Component
{
    [Wired] internal TopDownThrowingController throwing;
    [Wired] internal TrajectoryDrawer drawer;

    protected override void OnLateFrame()
    {
        if (throwing is not { IsActive: true, ShouldActiveCurve: false, inventoryController.DominantHandItem.ItemPhysics.Body: { } body })
        {
            drawer.ClearTrajectory();
            return;
        }

        var landing = throwing.PointAhead;
        throwing.CalculateThrow(ref landing, out var velocity, out _);
        drawer.UpdateTrajectory(velocity * body.Mass / Time.PhysicsStep, body);
    }
}
