/*
 * Forwards the grab events of each registered grabber to overridable methods that do nothing here.
 * Grabbers come in through PLMManager when they start and leave when they are destroyed.
 */
namespace Verdane.Game.Pellam;

/// <summary>Hears of every grab. A game derives from it to act on them.</summary>
public class PLMGrabberManager : Component
{
    public void RegisterGrabber(PLMGrabberBase grabber)
    {
        grabber.BeforeGrabbed.Add(OnBeforeGrabberGrabbed);
        grabber.Grabbed.Add(OnGrabberGrabbed);
        grabber.Released.Add(OnGrabberReleased);
    }

    public void UnregisterGrabber(PLMGrabberBase grabber)
    {
        grabber.BeforeGrabbed.Remove(OnBeforeGrabberGrabbed);
        grabber.Grabbed.Remove(OnGrabberGrabbed);
        grabber.Released.Remove(OnGrabberReleased);
    }

    /// <summary>
    /// Comes before a grab can be called off, so OnGrabberGrabbed need not follow.
    /// </summary>
    protected virtual void OnBeforeGrabberGrabbed(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
    }

    protected virtual void OnGrabberReleased(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
    }

    protected virtual void OnGrabberGrabbed(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
    }
}
