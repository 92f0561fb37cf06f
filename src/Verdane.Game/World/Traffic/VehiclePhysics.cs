/*
 * Drives a car through Move, which sets steering angles, turns the velocity with the body, applies
 * torque and brakes, caps the speed and then adjusts the torque for wheel slip. That adjusted
 * torque is kept in currentTorque, so slip seen in one call changes the drive of the next. The
 * physics step adds downforce, and each frame lays the wheel meshes over their colliders.
 */
namespace Verdane.Game.World;

/// <summary>Turns steering and pedals into the forces on a wheeled body.</summary>
public sealed class VehiclePhysics : Component
{
    private const float KmhPerMetrePerSecond = 3.6f;
    private const float LargestAssistedTurn = 10;
    private const float LargestBrakingDrift = 50;
    private const float TractionStep = 10;

    /// <summary>
    /// The heading at the last assisted call; it stands still while any wheel is off the ground.
    /// </summary>
    private float oldRotation;
    /// <summary>
    /// Shared by the motor wheels together, not held for each.
    /// </summary>
    private float currentTorque;

    public List<Wheel> WheelColliders { get; init; } = [];

    public List<Wheel> MotorWheels { get; init; } = [];

    public List<Wheel> BrakeWheels { get; init; } = [];

    public List<Wheel> SteeringWheels { get; init; } = [];

    /// <summary>In the order of <see cref="WheelColliders"/>.</summary>
    public List<SceneObject> WheelMeshes { get; init; } = [];

    public float MaximumSteerAngle { get; init; } = 25;

    /// <summary>The share of each change of heading that the velocity follows.</summary>
    public float SteerHelper { get; init; }

    public float TractionControl { get; init; }

    public float FullTorqueOverAllWheels { get; init; }

    public float ReverseTorque { get; init; }

    public float BrakeTorque { get; init; }

    public float Downforce { get; init; } = 100;

    public float SlipLimit { get; init; }

    /// <summary>In km/h.</summary>
    public float Topspeed { get; set; } = 200;

    private Body Body => field ??= Require<Body>();

    /// <summary>The brake is pressed by values from 0 down to -1; at a standstill it reverses.</summary>
    public void Move(float steering, float acceleration, float brake)
    {
        if (!Enabled)
            return;

        foreach (var wheel in SteeringWheels)
            wheel.SteerAngle = MaximumSteerAngle * Scalar.Clamp(steering, -1, 1);

        AssistSteering();
        Drive(Scalar.Clamp01(acceleration), Scalar.Clamp01(-brake));
        // The cap comes after the steering assist and is in metres per second: 200 km/h gives
        // about 55.6.
        Body.Velocity = Body.Velocity.LimitedTo(Topspeed / KmhPerMetrePerSecond);
        foreach (var wheel in MotorWheels)
        {
            // A wheel in the air has no slip to compare, so it counts as gripping. Below zero the
            // torque may only rise again, as from 3 to -7 and back to 3 in steps of 10.
            var isSlipping = wheel.Ground?.ForwardSlip >= SlipLimit && currentTorque >= 0;
            var change = (isSlipping ? -TractionStep : TractionStep) * TractionControl;
            currentTorque = MathF.Min(FullTorqueOverAllWheels, currentTorque + change);
        }
    }

    public void Halt() => Body.Velocity = Body.AngularVelocity = Vector3.Zero;

    /// <summary>
    /// Without traction control the torque starts full and stays so; at 1 it starts from zero and
    /// builds up.
    /// </summary>
    protected override void OnStart() => currentTorque = FullTorqueOverAllWheels * (1 - TractionControl);

    protected override void OnPhysicsStep() => Body.Push(-Transform.Up * Downforce * Body.Velocity.Length());

    protected override void OnFrame()
    {
        // Needs a collider for each mesh, at the same index.
        for (var index = 0; index < WheelMeshes.Count; index++)
            WheelMeshes[index].Transform.Pose = WheelColliders[index].HubPose;
    }

    private void AssistSteering()
    {
        if (WheelColliders.Exists(static wheel => wheel.Ground is null))
            return;

        var heading = Transform.Euler.Y;
        // A jump of 10 degrees or more, such as a heading that wraps round, leaves the velocity
        // alone but is still remembered below.
        if (MathF.Abs(heading - oldRotation) < LargestAssistedTurn)
            Body.Velocity = Quaternion.FromYaw((heading - oldRotation) * SteerHelper) * Body.Velocity;

        oldRotation = heading;
    }

    private void Drive(float throttle, float brake)
    {
        // Faster than 1 metre per second and roughly forward. Otherwise the brake input reverses
        // the car, and the brakes are let go so that they do not work against it.
        var isRolling = Body.Velocity.Length() > 1 && Vector3.Angle(Transform.Forward, Body.Velocity) < LargestBrakingDrift;
        // Forward torque is split, so 2000 over four wheels gives 500 each at full throttle, while
        // each wheel gets the whole reverse torque.
        foreach (var wheel in MotorWheels)
            wheel.MotorTorque = !isRolling && brake > 0 ? -ReverseTorque * brake : currentTorque / MotorWheels.Count * throttle;

        foreach (var wheel in BrakeWheels)
            wheel.BrakeTorque = isRolling ? BrakeTorque * brake : 0;
    }
}
