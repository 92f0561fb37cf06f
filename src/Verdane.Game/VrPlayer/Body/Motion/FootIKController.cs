/*
 * Moves each foot goal to the ground found by a ray, keeping the lift that the animation gives it
 * above its standing height.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Sets the feet on the ground under them.</summary>
public sealed class FootIKController : Component, ILimbPoser
{
    private const float FeetIKRayDistance = 1.5f;

    [Wired] internal MotionPlayer animator;
    internal LayerMask ikCollision;

    /// <summary>How high above the ground an ankle stands.</summary>
    internal float feetHeightOffset;

    private float? standingDistanceFromFootToRoot;

    public void OnPoseLimbs(LimbGoals goals)
    {
        // Measured once, from the first pose, and before Plant moves the left foot; it serves both
        // feet.
        standingDistanceFromFootToRoot ??= goals.LeftFoot.Position.Y - animator.Transform.Position.Y;
        Plant(goals.RightFoot);
        Plant(goals.LeftFoot);
    }

    private void Plant(LimbGoal foot)
    {
        // The ray starts 1 above the foot, so it finds ground down to 0.5 below it; on a miss,
        // zero weights switch the goal off.
        if (!Probe.CastRay(foot.Position + Vector3.Up, Vector3.Down, out var hit, FeetIKRayDistance, ikCollision, triggers: false))
        {
            (foot.PositionWeight, foot.RotationWeight) = (0, 0);
            return;
        }

        // With a standing distance of 0.1, a foot 0.3 above the root has a lift of 0.2; on ground
        // at 0.5 with an offset of 0.08 it goes to 0.78.
        var lift = foot.Position.Y - animator.Transform.Position.Y - standingDistanceFromFootToRoot!.Value;
        (foot.PositionWeight, foot.RotationWeight) = (1, 1);
        foot.Position = foot.Position with { Y = hit.Point.Y + feetHeightOffset + lift };
        foot.Rotation = Quaternion.Look(Transform.Forward.OnPlane(hit.Normal), hit.Normal);
    }
}
