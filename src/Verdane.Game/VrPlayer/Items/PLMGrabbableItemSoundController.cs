using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lets content give an item sounds for being taken, let go and used up.</summary>
public sealed class PLMGrabbableItemSoundController : Component
{
    [Wired] internal PLMGrabbable grabbableController;
    [Wired] internal ItemDestroyer objectDestroyer;

    public WiredEvent OnGrab { get; } = new();

    public WiredEvent OnRelease { get; } = new();

    public WiredEvent OnDestroyed { get; } = new();

    protected override void OnCreate()
    {
        grabbableController.HandGrabbed.Add((_, _) => OnGrab.Raise());
        grabbableController.HandReleased.Add((_, _) => OnRelease.Raise());
        objectDestroyer.OnItemDestroyEvent += _ => OnDestroyed.Raise();
    }
}
