namespace Verdane.Game.Pellam;

/// <summary>What the framework knows of the player: the rig, the camera and the fade before it.</summary>
public sealed class PLMManager : SceneSingleton<PLMManager>
{
    /// <summary>The object's own, unless content names another.</summary>
    public PLMGrabberManager? GrabberManager { get; set; }

    public PLMPlayerController? PlayerController { get; set; }

    public Transform? Camera { get; set; }

    public PLMScreenFade? ScreenFader { get; set; }

    protected override bool DontDestroySingletonOnLoad => true;

    public void RegisterGrabber(PLMGrabberBase grabber) => GrabberManager.OrNull()?.RegisterGrabber(grabber);

    public void UnregisterGrabber(PLMGrabberBase grabber) => GrabberManager.OrNull()?.UnregisterGrabber(grabber);

    /// <summary>Has the player walk through what these colliders belong to.</summary>
    public void IgnorePlayerCollision(IEnumerable<Collider> colliders) => PlayerController.OrNull()?.IgnoreCollision(colliders);

    public void ScreenFade(float fade, float speed) => ScreenFader.OrNull()?.Fade(fade, speed);

    protected override void OnCreate()
    {
        base.OnCreate();
        var manager = IsDuplicate ? Instance : this;
        manager.GrabberManager ??= manager.Object.GetOrAdd<PLMGrabberManager>();
        manager.ScreenFader = Stage.Find<PLMGlobalFadeFinder>()?.Get<PLMScreenFade>() ?? manager.ScreenFader;
        manager.PlayerController = manager.PlayerController.OrNull() ?? Stage.Find<PLMPlayerController>();
    }
}
