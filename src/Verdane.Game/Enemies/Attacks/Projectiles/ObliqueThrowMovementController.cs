namespace Verdane.Game.Enemies;

/// <summary>Throws a body in an arc that ends on its target.</summary>
public sealed class ObliqueThrowMovementController : Component, IProjectileMovementController
{
    private const float LowestArc = 0.001f;

    [Wired] internal Body rigidbody;
    internal Vector3 targetOffset;

    /// <summary>The height of the arc for each metre of its length.</summary>
    internal float maxHeightMultiplier = 0.25f;

    public static Vector3 CalculateVelocity(Vector3 start, Vector3 target, float maxHeightMultiplier, out float maxHeight)
    {
        var gravity = PhysicsWorld.Gravity.Y;
        var way = target - start;
        maxHeight = MathF.Max(LowestArc, way.Flat.Length() * maxHeightMultiplier) + MathF.Max(0, way.Y);
        var flightTime = MathF.Sqrt(-2 * maxHeight / gravity) + MathF.Sqrt(2 * (way.Y - maxHeight) / gravity);
        return way.Flat / flightTime + Vector3.Up * MathF.Sqrt(-2 * gravity * maxHeight);
    }

    public void Initialize(Vector3 target) =>
        rigidbody.Velocity = CalculateVelocity(Transform.Position, target + targetOffset, maxHeightMultiplier, out _);
}
