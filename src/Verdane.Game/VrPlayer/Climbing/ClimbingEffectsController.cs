/*
 * Plays the effects of a hold by two ways that meet in OnSurfaceGrabbed. A grab by handGrabber
 * goes through OnGrab, which adds a haptic pulse and clears the dominant hand; a surface reported
 * by handSynchronizer brings the sound alone. Both handlers are attached only while the component
 * is enabled.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lets a climber hear and feel each hold, has friends hear it, and frees the hands for the next.</summary>
public sealed class ClimbingEffectsController : Component
{
    [Wired] internal PLMHandGrabber handGrabber;
    [Wired] internal HandSynchronizer handSynchronizer;
    [Wired] internal AudioEmiter grabEmiter;
    [Wired] internal InventoryController inventoryController;
    internal List<SoundForSurface> surfaceSounds = [];
    internal MinMax<float> minMaxGrabVolume;
    internal MinMax<float> minMaxAudioGrabPitchRange;
    internal float hapticAmplitude = 0.4f;
    internal float hapticDuration = 0.1f;

    public void OnGrab(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (!grabbable.IsClimbable)
            return;
        // A hold without an ObjectSurface makes no sound, but the pulse and the clearing of the
        // hand still follow.
        if (grabbable.Get<ObjectSurface>() is { } surface)
            OnSurfaceGrabbed(surface.SurfaceType);
        HandsHapticController.SendHapticImpulse(handGrabber.HandSide, hapticAmplitude, hapticDuration);
        ClearHandsOnGrab();
    }

    public void OnSurfaceGrabbed(SurfaceType surfaceType)
    {
        if (TryGetSoundsForSurface(surfaceType) is { } sounds)
            grabEmiter.Play(sounds, minMaxGrabVolume, minMaxAudioGrabPitchRange);
    }

    protected override void OnEnable()
    {
        handGrabber.Grabbed.Add(OnGrab);
        handSynchronizer.OnGrabbedSurfaceChanged += OnSurfaceGrabbed;
    }

    protected override void OnDisable()
    {
        handGrabber.Grabbed.Remove(OnGrab);
        handSynchronizer.OnGrabbedSurfaceChanged -= OnSurfaceGrabbed;
    }

    /// <summary>A climber puts the weapon away, and needs the hand that held it.</summary>
    private void ClearHandsOnGrab()
    {
        if (inventoryController.DominantHandItem is not { } item)
            return;
        // The item was read into a local before this, so it can still be released once it is
        // unequipped.
        inventoryController.UnequipItem(true, false);
        item.Get<PLMGrabbable>()?.ForceRelease();
    }

    /// <summary>
    /// Null for a surface with no entry or no clips, so Play never gets an empty list; of two
    /// entries for a surface the first counts.
    /// </summary>
    private IReadOnlyList<SoundClip>? TryGetSoundsForSurface(SurfaceType surfaceType) =>
        surfaceSounds.Find(entry => entry.SurfaceType == surfaceType) is { GrabSounds: { Count: > 0 } sounds } ? sounds : null;
}
