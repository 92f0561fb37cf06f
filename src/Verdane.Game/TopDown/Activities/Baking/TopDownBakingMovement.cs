namespace Verdane.Game.TopDown;

/// <summary>Walks the player to a free spot at baking distance, facing the fire.</summary>
public sealed class TopDownBakingMovement : Component, IMovementMode
{
    private const float SearchRadius = 10;
    private const float ElbowRoom = 0.7f;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal TopDownBakingController bakingController;
    internal float movemnetSpeed = 1;
    internal float offsetAngleCheck = 10;
    internal float maxCheckAngle = 90;

    private Vector3 target;

    public bool IsActive => bakingController.ShouldBeInBackingPosition;

    public float MovementMagnitude => bakingController.IsInValidDistanceToBake ? 0 : movemnetSpeed;

    public float MovementAngle => Vector3.SignedAngle((Fire - Position).Flat, (target - Position).Flat, Vector3.Up);

    public float MovementThreshold => 0;

    public Pose LookTarget => new(Fire, Quaternion.Identity);

    private Vector3 Fire => bakingController.FirePosition;

    private Vector3 Position => playerController.MovementTransformRoot.Position;

    public void SetMovementVector(Vector2 input)
    {
        // The walk to the fire steers itself.
    }

    public void Change(IMovementMode previousMode)
    {
        var offset = (Position - Fire).Normalized * bakingController.ValidDistanceToFire;
        for (var angle = 0f; angle < maxCheckAngle; angle += offsetAngleCheck)
        {
            if (TryTarget(Quaternion.FromYaw(angle) * offset) || TryTarget(Quaternion.FromYaw(-angle) * offset))
                return;
        }

        target = Fire + offset;
    }

    private bool TryTarget(Vector3 offset) =>
        WalkWorld.TryNearest(Fire + offset, SearchRadius, out target)
        && bakingController.IsPositionInValidDistanceToBake(target)
        && !IsTaken(target);

    private bool IsTaken(Vector3 spot) => NetworkPool.Instance.PlayerControllers.Any(
        other => other != playerController && Vector3.Distance(other.MovementTransformRoot.Position, spot) < ElbowRoom);
}
