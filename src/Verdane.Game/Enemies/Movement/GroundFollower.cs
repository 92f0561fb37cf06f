/*
 * Works in late frames on the model's local transform, leaving the agent's own untouched. Rays
 * give the slope, followed every frame when tilting is on, and the height, which is probed only
 * now and then; in between the model glides towards the last targetHeight. Shift moves that same
 * target.
 */
namespace Verdane.Game.Enemies;

/// <summary>Keeps a creature's model on the ground, which the walk mesh only approximates, and tilts a long body with the slope.</summary>
public sealed class GroundFollower : Component
{
    private const float AdjustToGroundAngleSpeed = 30;
    private const float RayStartHeight = 1;
    private const float AdjustToGroundRaycastDistance = 5;
    private const float CheckJitter = 0.1f;

    [Wired] internal WalkAgent agent;
    internal bool adjustToGround;
    internal float adjustToGroundMaxAngle = 35;

    /// <summary>Metres a second at which the model's height follows the ground.</summary>
    internal float maxDelta = 0.2f;
    internal float offsetToGroundCheckFrequency = 0.5f;
    internal LayerMask groundLayers;

    private FrequencyTimeChecker probeThrottle = null!;
    private float targetHeight;
    private bool isProbePending;

    /// <summary>Whatever lies on the ground lies along its slope, or a hillside would swallow it.</summary>
    public bool IsLyingDown { get; set; }

    /// <summary>
    /// Lasts until the next probe, which sets the target afresh.
    /// </summary>
    public void Shift(float height) => targetHeight += height;

    protected override void OnCreate() => probeThrottle = new FrequencyTimeChecker(offsetToGroundCheckFrequency, CheckJitter);

    protected override void OnEnable()
    {
        Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
        targetHeight = 0;
        // Forces one probe after enabling, even if the agent is off or the throttle is not ready.
        isProbePending = true;
        IsLyingDown = false;
    }

    protected override void OnLateFrame()
    {
        if ((adjustToGround || IsLyingDown) && FindGround(agent.Transform.Position, out var slope))
            TiltTo(slope.Normal);

        var height = Transform.LocalPosition.Y;
        if (isProbePending || (agent.Enabled && probeThrottle.CanProcess))
        {
            // The ray starts 1 above the model, so that much is taken off: a hit at 1.2 means the
            // ground is 0.2 below, and the target drops by 0.2. Without a hit the model returns to
            // height 0.
            targetHeight = FindGround(Transform.Position, out var ground) ? height - (ground.Distance - RayStartHeight) : 0;
            isProbePending = false;
        }

        if (height != targetHeight)
            Transform.LocalPosition = Vector3.Up * Scalar.Approach(height, targetHeight, maxDelta * Time.Delta);
    }

    private bool FindGround(Vector3 point, out CastHit hit) => Probe.CastRay(
        point + Vector3.Up * RayStartHeight, Vector3.Down, out hit, AdjustToGroundRaycastDistance, groundLayers, triggers: false);

    private void TiltTo(Vector3 normal)
    {
        var angle = Vector3.Angle(Vector3.Up, normal);
        // Limits the tilt while keeping its direction: a slope of 70 degrees with a maximum of 35
        // is mixed half and half with upright.
        if (angle > adjustToGroundMaxAngle)
            normal = Vector3.Mix(Vector3.Up, normal, adjustToGroundMaxAngle / angle).Normalized;

        // The rotation is local, so the normal has to be too, or the tilt would turn with the
        // creature's heading.
        var tilt = Quaternion.Between(Vector3.Up, agent.Transform.ToLocalDirection(normal));
        Transform.LocalRotation = Quaternion.Approach(Transform.LocalRotation, tilt, AdjustToGroundAngleSpeed * Time.Delta);
    }
}
