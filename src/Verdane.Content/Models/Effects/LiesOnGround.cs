namespace Verdane.Content.Models;

/// <summary>
/// Lays its object flat on the ground below the parent whenever it is switched on: what breaks against a wall burns at its foot, and
/// a fire on a slope neither floats nor sinks.
/// </summary>
internal sealed class LiesOnGround : Component
{
    private const float Headroom = 0.5f;
    private const float Reach = 5;

    protected override void OnEnable()
    {
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        if (!Probe.CastRay(Transform.Position + Vector3.UnitY * Headroom, -Vector3.UnitY, out var hit, Reach, CollisionLayers.Scenery, false))
            return;

        Transform.Position = hit.Point;
        Transform.Rotation = Quaternion.Between(Vector3.UnitY, hit.Normal) * Transform.Rotation;
    }
}
