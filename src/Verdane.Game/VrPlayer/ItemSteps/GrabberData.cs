namespace Verdane.Game.VrPlayer;

/// <summary>A controller whose turns about an axis count.</summary>
internal sealed class GrabberData
{
    private const float TooSteep = 0.8f;

    private readonly Transform trackedController;
    private readonly CustomAxes.Axis rotateAroundAxis;
    private readonly CustomAxes? controllerAxesToTrack;

    // In the controller's space: a hand that points along the axis shows its turns by its thumb.
    private readonly Vector3 pointer = Vector3.Forward;
    private Vector3 previous;

    public GrabberData(Transform controller, CustomAxes.Axis axis)
    {
        (trackedController, rotateAroundAxis, controllerAxesToTrack) = (controller, axis, controller.Object.Get<CustomAxes>());
        if (MathF.Abs(Vector3.Dot(controller.Forward, Axis)) > TooSteep)
            pointer = Vector3.Up;
        previous = Pointing;
    }

    private Vector3 Axis => controllerAxesToTrack?.Along(rotateAroundAxis) ?? CustomAxes.VectorOf(rotateAroundAxis);

    /// <summary>Seen along the axis.</summary>
    private Vector3 Pointing
    {
        get
        {
            var way = trackedController.Rotation * pointer;
            return way - Axis * Vector3.Dot(way, Axis);
        }
    }

    /// <summary>By how many degrees it has turned since it was last asked.</summary>
    public float TakeTurn()
    {
        var now = Pointing;
        var angle = Vector3.SignedAngle(previous, now, Axis);
        previous = now;
        return angle;
    }
}
