namespace Verdane.Game.Pellam;

/// <summary>Something that a hand only touches, such as a pouch that hands out magazines. It lets go at once.</summary>
public class PLMHandGrabEvent : Component
{
    public WiredEvent Grabbed { get; } = new();

    public PLMGrabbable Grabbable { get; private set; } = null!;

    protected virtual bool CheckEnableGrab() => true;

    protected virtual void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        grabbable.ForceRelease();
        Grabbed.Raise();
    }
}
