namespace Verdane.Game.Pellam;

/// <summary>Lets a button of the holding hand's controller move that hand to the next of several grab points.</summary>
public class PLMGrabPointSwapper : PLMInputAction
{
    public PLMPosableGrabPoint[] GrabPoints { get; set; } = [];

    /// <summary>For each grab point, the axis about which the thing turns on its way there.</summary>
    public PLMAxis[] RotateAxis { get; set; } = [];

    public float SwapTime { get; set; } = 0.2f;

    /// <summary>For hand models with a poser index above 0.</summary>
    public PoserGrabPoints[] OtherHands { get; set; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        GrabPoints = Array.FindAll(GrabPoints, static point => point.Exists());
    }

    protected override void CheckInput(PLMController controller)
    {
        if (GetActivated(controller))
            Swap();
    }

    protected virtual bool GetActivated(PLMController controller) => controller switch
    {
        { Vive: true } => PLMInputManager.Instance?.RightController is { TrackPadDown.JustActivated: true },
        { WMR: true, Side: PLMHandSide.Right } => controller.TrackPadLeft.JustActivated,
        { WMR: true } => controller.TrackPadRight.JustActivated,
        _ => controller.PrimaryButtonState.JustActivated,
    };

    protected virtual void Swap()
    {
        if (Grabbable is not { HandGrabbers: [var hand, ..] } || PointsFor(hand) is not { Length: > 0 } points)
            return;

        var previous = hand.PosableGrabPoint;
        var index = Array.IndexOf(points, previous);
        if (index < 0)
            return;

        index = (index + 1) % points.Length;
        hand.ChangeGrabPoint(points[index], SwapTime, index < RotateAxis.Length ? RotateAxis[index] : PLMAxis.X);
        OnGrabPointSwapped(previous!, points[index]);
    }

    protected virtual void OnGrabPointSwapped(PLMPosableGrabPoint previous, PLMPosableGrabPoint next)
    {
    }

    private PLMPosableGrabPoint[]? PointsFor(PLMHandGrabber hand) =>
        hand.PoserIndex <= 0 ? GrabPoints : hand.PoserIndex <= OtherHands.Length ? OtherHands[hand.PoserIndex - 1].GrabPoints : null;
}
