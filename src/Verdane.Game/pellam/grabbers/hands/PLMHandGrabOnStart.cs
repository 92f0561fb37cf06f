namespace Verdane.Game.Pellam;

/// <summary>Puts a thing into a hand as the scene starts.</summary>
public sealed class PLMHandGrabOnStart : Component
{
    public PLMHandGrabber? Grabber { get; set; }

    public PLMGrabbable? Grabbable { get; set; }
}
