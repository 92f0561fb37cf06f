/*
 * Sends a hit to all peers by remote call, and each then runs the fall for itself. FallDown starts
 * the motion, OnPhysicsStep moves tilt towards its goal, and once the target lies down StandUp is
 * scheduled to raise it. HasBeenHit stays set until StandUp, so hits in between do not restart the
 * fall.
 */
namespace Verdane.Game.World;

/// <summary>A target that falls over for everyone when it is hit, and then stands up again.</summary>
public sealed partial class ShootingRangeTarget : NetComponent
{
    [Wired] internal ShootingTargetHealth health;

    /// <summary>Degrees of backward tilt when lying and when upright.</summary>
    internal float minimumAngle = 85;

    internal float maximumAngle;
    internal float fallVelocity = 400;
    internal float standUpVelocity = 120;
    internal float standUpCooldownTime = 1;

    private float tilt;
    private bool isMoving;
    private bool isMovingUp;

    public ShootingTargetHealth Health => health;

    public bool HasBeenHit { get; set; }

    public bool CanBeShooted => !isMoving && isMovingUp;

    public void FallDown()
    {
        health.canBeShooted = false;
        (isMoving, isMovingUp) = (true, false);
    }

    protected override void OnStart()
    {
        health.canBeShooted = true;
        health.OnTargetHit += OnTargetHit;
    }

    protected override void OnPhysicsStep()
    {
        if (!isMoving)
            return;

        var goal = MathF.Abs(isMovingUp ? maximumAngle : minimumAngle);
        // At 400 degrees a second the fall through 85 degrees takes about 0.21 seconds, and at 120
        // the rise takes about 0.71.
        var next = Scalar.Approach(tilt, goal, MathF.Abs(isMovingUp ? standUpVelocity : fallVelocity) * Time.PhysicsStep);
        // Turns by the change alone, so the tilt adds to the pose the target was placed in.
        Transform.Turn(new Vector3(tilt - next, 0, 0));
        tilt = next;
        isMoving = tilt != goal;
        if (!isMoving && isMovingUp)
            health.canBeShooted = true;
        else if (!isMoving)
            CallAfter(standUpCooldownTime, StandUp);
    }

    private void StandUp() => (isMoving, isMovingUp, HasBeenHit) = (true, true, false);

    private void OnTargetHit() => RPC_OnShootingRangeTargetHit();

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    private void RPC_OnShootingRangeTargetHit()
    {
        if (!HasBeenHit)
            FallDown();

        HasBeenHit = true;
    }
}
