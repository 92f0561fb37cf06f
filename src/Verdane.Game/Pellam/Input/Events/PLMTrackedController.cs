namespace Verdane.Game.Pellam;

/// <summary>How fast a controller moves and how it rolls about its own forward axis.</summary>
public sealed class PLMTrackedController : Component
{
    private const float LeastDisplayed = 2;

    private Vector3 previousUp;

    public PLMHandSide HandSide { get; set; }

    public float VelocityMagnitude { get; private set; }

    public float AngularVelocityMagnitude { get; private set; }

    public Quaternion DeltaRotationZ { get; private set; } = Quaternion.Identity;

    /// <summary>The roll of the last physics step, in degrees.</summary>
    public float DeltaEulerZ { get; private set; }

    /// <summary>The last roll that was more than a tremor.</summary>
    public float DeltaZDisplay { get; private set; }

    protected override void OnEnable() => previousUp = Transform.Up;

    protected override void OnPhysicsStep()
    {
        var up = Transform.Up;
        DeltaEulerZ = float.RadiansToDegrees(
            MathF.Atan2(Vector3.Dot(Vector3.Cross(previousUp, up), Transform.Forward), Vector3.Dot(previousUp, up)));
        DeltaRotationZ = Quaternion.AroundAxis(Vector3.UnitZ, DeltaEulerZ);
        previousUp = up;
        if (MathF.Abs(DeltaEulerZ) > LeastDisplayed)
            DeltaZDisplay = DeltaEulerZ;
    }

    protected override void OnLateFrame()
    {
        var controller = PLMInputManager.Instance.GetController(HandSide);
        (VelocityMagnitude, AngularVelocityMagnitude) = (controller.VelocityMagnitude, controller.AngularVelocityMagnitude);
    }
}
