/*
 * Fills a canteen while both of its markers, top and bottom, are in the water's trigger.
 * OnTriggerEnter remembers which item each marker belongs to and, once both name the same one,
 * starts two routines: Refill adds the water and PlayFillSounds repeats the sound. OnTriggerExit
 * forgets the marker that left and stops both. The routines rely on handGrabbers and
 * refilledTopCollider, which are set before they start.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>Water that fills a canteen for as long as it is held under.</summary>
public sealed class WaterBarrelController : Component, IEdibleFiller
{
    [Wired] internal AudioEmiter fillAudioEmiter;
    [Wired] internal RandomSoundPlayer fillSoundsPlayer;
    [Wired] internal ParticleEmitter refillParticles;
    [Wired] internal Transform surfaceTopCenter;
    internal float timeToFullRefillInSecond = 5;
    internal float hapticAmplitutde = 0.3f;
    internal float hapticDuration = 0.5f;
    internal float secondsBetweenFillSounds = 1.5f;
    internal float refillStepInSeconds = 1;
    internal float radiusForParticlesArea = 0.2f;

    private readonly List<PLMHandGrabber> handGrabbers = [];
    private Collider? refilledTopCollider;
    private EdibleItem? refilledTop;
    private EdibleItem? refilledBottom;

    /// <summary>
    /// Raised when both markers have come into the water, even for a full item, and then after each
    /// step of filling.
    /// </summary>
    public event Action<EdibleItem>? OnFill;

    /// <summary>The middle of the water's surface.</summary>
    public Vector3 Surface => surfaceTopCenter.Position;

    protected override void OnTriggerEnter(Collider other)
    {
        var (isTop, isBottom) = GetTriggeredRefilledParts(other);
        if ((!isTop && !isBottom) || GetItemToRefill(other) is not { ItemBehavior.IsReadyToUse: true } item)
            return;

        if (isTop)
            (refilledTop, refilledTopCollider) = (item, other);
        if (isBottom)
            refilledBottom = item;
        if (refilledTop is null || refilledTop != refilledBottom)
            return;

        // The hands are copied as filling starts, so one that takes hold later feels no pulses
        // from this round.
        handGrabbers.Clear();
        handGrabbers.AddRange(item.Get<PLMGrabbable>()?.HandGrabbers ?? []);
        OnFill?.Invoke(item);
        // Ends routines left from an earlier entry, or two of them would add water at once.
        StopRoutines();
        if (item.IsFull)
            return;
        refillParticles.Play();
        StartRoutine(PlayFillSounds(item));
        StartRoutine(Refill(item));
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (GetItemToRefill(other) is not { } item)
            return;

        var (isTop, isBottom) = GetTriggeredRefilledParts(other);
        if (isTop && refilledTop == item)
            refilledTop = null;
        else if (isBottom && refilledBottom == item)
            refilledBottom = null;
        // Both are still set if what left was some other collider of the item, or a marker of a
        // different item, so filling goes on.
        if (refilledTop is not null && refilledBottom is not null)
            return;
        StopRoutines();
        refillParticles.Stop();
    }

    private static (bool IsTop, bool IsBottom) GetTriggeredRefilledParts(Collider marker) =>
        (marker.Object.Tag == TagConverter.GetTag(GameTags.RefilledTop), marker.Object.Tag == TagConverter.GetTag(GameTags.RefilledBottom));

    private static EdibleItem? GetItemToRefill(Collider marker) =>
        marker.GetInParents<EdibleItem>() is { CanBeFilled: true, IsMine: true } item ? item : null;

    private IEnumerator<Wait> Refill(EdibleItem item)
    {
        while (item is { IsLive: true, IsFull: false })
        {
            foreach (var hand in handGrabbers)
                HandsHapticController.SendHapticImpulse(hand.HandSide, hapticAmplitutde, hapticDuration);
            PlaceParticles();
            // With the values 5 and 1, a pass each second adds a fifth of the use quantity, put
            // through StepOf.
            item.RemainingUses += EdibleItem.StepOf(item.GetUseQuantity() / timeToFullRefillInSecond);
            OnFill?.Invoke(item);
            yield return Wait.Seconds(refillStepInSeconds);
        }

        // Ends PlayFillSounds too, which only watches whether the item is live and would go on
        // sounding over a full canteen.
        StopRoutines();
        refillParticles.Stop();
    }

    private IEnumerator<Wait> PlayFillSounds(EdibleItem item)
    {
        while (item.IsLive)
        {
            fillAudioEmiter.Transform.Position = item.Transform.Position;
            fillSoundsPlayer.PlayRandomSound();
            yield return Wait.Seconds(secondsBetweenFillSounds);
        }
    }

    private void PlaceParticles()
    {
        var center = surfaceTopCenter.Position;
        // Taking the surface's height leaves only the sideways offset. A marker 0.5 m to the side
        // puts the particles 0.2 m from the centre, towards the marker.
        var beside = refilledTopCollider!.Transform.Position with { Y = center.Y } - center;
        refillParticles.Transform.Position = center + beside.LimitedTo(radiusForParticlesArea);
    }
}
