namespace Verdane.Game.Pellam;

/// <summary>A grab that is under way, and that the grabber may still call off.</summary>
public sealed class PLMGrabArgs(PLMGrabbable grabbable, bool raiseEvents = true)
{
    public PLMGrabbable Grabbable => grabbable;

    public bool RaiseEvents => raiseEvents;

    public bool Cancel { get; set; }
}
