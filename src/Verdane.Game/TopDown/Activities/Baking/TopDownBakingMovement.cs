/*
 * Steers the player while the baking controller wants them at the fire. ChooseSeat claims a place
 * in FireSeat when this mode takes over, and again on the way if a friend turns out to have the
 * same one. The angle and magnitude then lead to that place, until IsAtSeat brings the walk to a
 * halt.
 */
namespace Verdane.Game.TopDown;

/// <summary>Walks the player to a free spot at baking distance, facing the fire.</summary>
public sealed class TopDownBakingMovement : Component, IMovementMode
{
    private const float SearchRadius = 10;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal TopDownBakingController bakingController;
    [Wired] internal FireSeat seat;
    internal float movemnetSpeed = 1;
    internal float offsetAngleCheck = 10;
    internal float maxCheckAngle = 90;

    public bool IsActive => bakingController.ShouldBeInBackingPosition;

    public float MovementMagnitude => bakingController.IsAtSeat ? 0 : movemnetSpeed;

    /// <summary>
    /// Measured on the ground from the direction of the fire, which is also the look target: 0
    /// walks straight at the fire.
    /// </summary>
    public float MovementAngle => Vector3.SignedAngle((Fire - Position).Flat, (seat.Place - Position).Flat, Vector3.Up);

    public float MovementThreshold => 0;

    public Pose LookTarget => new(Fire, Quaternion.Identity);

    private Vector3 Fire => bakingController.FirePosition;

    private Vector3 Position => playerController.MovementTransformRoot.Position;

    public void SetMovementVector(Vector2 input)
    {
        // The walk to the fire steers itself.
    }

    public void Change(IMovementMode previousMode) => ChooseSeat();

    protected override void OnFrame()
    {
        if (seat.HasAuthority && IsActive && !bakingController.IsAtSeat && seat.IsContested)
            ChooseSeat();
    }

    private void ChooseSeat()
    {
        // Begins on the player's own side of the fire, so the shortest walk is tried first.
        var offset = (Position - Fire).Normalized * bakingController.ValidDistanceToFire;
        // With the defaults it tries 0, then 10 to either side, and so on up to 80, as the limit
        // itself is left out.
        for (var angle = 0f; angle < maxCheckAngle; angle += offsetAngleCheck)
        {
            if (TryTake(Quaternion.FromYaw(angle) * offset) || TryTake(Quaternion.FromYaw(-angle) * offset))
                return;
        }

        seat.Share(Fire + offset);
    }

    /// <summary>
    /// The nearest walkable point can lie off the ring round the fire, so its distance is checked
    /// before the claim. TryTake on the seat comes last because success already records the place.
    /// </summary>
    private bool TryTake(Vector3 offset) =>
        WalkWorld.TryNearest(Fire + offset, SearchRadius, out var place)
        && bakingController.IsPositionInValidDistanceToBake(place)
        && seat.TryTake(place);
}
