namespace Verdane.Game.Pellam;

/// <summary>Something that a hand only touches, such as a pouch that hands out magazines. It never stays in the hand.</summary>
public class PLMHandGrabEvent : Component
{
    public WiredEvent Grabbed { get; } = new();

    public PLMGrabbable Grabbable { get; private set; } = null!;

    protected override void OnCreate()
    {
        Grabbable = Require<PLMGrabbable>();
        Grabbable.TrackingType = PLMGrabTracking.None;
        Grabbable.ForceGrabbable = false;
        Grabbable.HandGrabbed.Add(OnHandGrabbed);
    }

    protected override void OnFrame() => Grabbable.CanBeGrabbed = CheckEnableGrab();

    protected virtual bool CheckEnableGrab() => true;

    protected virtual void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        grabbable.ForceRelease();
        Grabbed.Raise();
    }
}
