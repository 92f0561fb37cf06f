namespace Verdane.Game.Pellam;

/// <summary>What the framework knows of the player: the rig, the camera and the fade before it.</summary>
public sealed class PLMManager : SceneSingleton<PLMManager>
{
    public PLMGrabberManager? GrabberManager { get; set; }

    public PLMPlayerController? PlayerController { get; set; }

    public Transform? Camera { get; set; }

    public PLMScreenFade? ScreenFader { get; set; }

    protected override bool DontDestroySingletonOnLoad => true;

    public void RegisterGrabber(PLMGrabberBase grabber) => GrabberManager?.RegisterGrabber(grabber);

    public void UnregisterGrabber(PLMGrabberBase grabber) => GrabberManager?.UnregisterGrabber(grabber);

    /// <summary>Has the player walk through what these colliders belong to.</summary>
    public void IgnorePlayerCollision(IEnumerable<Collider> colliders)
    {
    }

    public void ScreenFade(float fade, float speed)
    {
    }
}
