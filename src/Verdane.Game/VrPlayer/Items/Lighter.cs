/*
 * Turns trigger pulls of the local hand that holds it into sparks and, by chance, a flame, and in
 * each frame that it burns calls LightUp on the LightableObjects in its trigger volume. Grabs and
 * releases set currentGrabber, which the input handlers check before they act. ChangeLightState
 * keeps IsLighted and the fire particles in step, and is called for a pull, for letting go of the
 * trigger, shortly after a release and on disabling.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Burns for as long as the trigger of the hand that holds it is pulled, unless it only sparks.</summary>
public sealed class Lighter : Component
{
    [Wired] internal PLMGrabbable grabbable;
    [Wired] internal AudioEmiter audioEmiter;
    [Wired] internal ParticleEmitter sparksParticle;
    [Wired] internal ParticleEmitter fireParticle;
    [Wired] internal InputHandSideDependency input;
    [Wired] internal TriggerEvents triggerEvents;
    internal float failedLightingChance;
    internal float fireDisableDelayAfterRelease = 0.1f;
    internal SoundClip[] lightingUpSounds = [];

    private readonly List<LightableObject> lightableObjects = [];
    private PLMHandGrabber? currentGrabber;

    public bool IsLighted { get; private set; }

    public Transform Flame => fireParticle.Transform;

    public void ChangeLightState(bool isLighted)
    {
        IsLighted = isLighted;
        if (isLighted)
            fireParticle.Play();
        else
            fireParticle.Stop();
    }

    protected override void OnStart()
    {
        input.AssignInputEvents(true);
        input.InputPerfomed += OnPressed;
        input.InputCanceled += OnLetGo;
        grabbable.HandGrabbed.Add(OnHandGrabbed);
        grabbable.HandReleased.Add(OnHandReleased);
        triggerEvents.onTriggerEnter += OnEntered;
        triggerEvents.onTriggerExit += OnLeft;
    }

    protected override void OnDestroy() => input.AssignInputEvents(false);

    protected override void OnDisable() => ChangeLightState(false);

    protected override void OnFrame()
    {
        if (!IsLighted)
            return;
        foreach (var lightable in lightableObjects)
            lightable.LightUp();
    }

    private void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable lighter)
    {
        // Drops the call that a release left waiting, so a lighter taken again within
        // fireDisableDelayAfterRelease goes on burning.
        CancelCalls();
        currentGrabber = hand;
    }

    private void OnHandReleased(PLMHandGrabber hand, PLMGrabbable lighter)
    {
        // Without a grabber, letting go of the trigger no longer puts the flame out, so the
        // delayed call below has to.
        currentGrabber = null;
        if (Object.IsActiveInHierarchy)
            CallAfter(fireDisableDelayAfterRelease, () => ChangeLightState(false));
    }

    private void OnPressed(PLMHandSide side)
    {
        if (!IsInOwnHand(side))
            return;
        sparksParticle.Play();
        audioEmiter.Play(lightingUpSounds);
        // Sparks and sound come with every pull in the right hand, the flame does not: with a
        // chance of 0.25, a draw of 0.3 lights it and one of 0.2 leaves it out.
        if (Rng.Value() > failedLightingChance)
            ChangeLightState(true);
    }

    private void OnLetGo(PLMHandSide side)
    {
        if (IsInOwnHand(side))
            ChangeLightState(false);
    }

    private bool IsInOwnHand(PLMHandSide side) => currentGrabber.OrNull() is { IsMine: true } hand && hand.HandSide == side;

    private void OnEntered(Collider other)
    {
        // An object with several colliders can enter more than once, and a second entry in the
        // list would char it twice as fast.
        if (other.GetInParents<LightableObject>() is { } lightable && !lightableObjects.Contains(lightable))
            lightableObjects.Add(lightable);
    }

    private void OnLeft(Collider other)
    {
        if (other.GetInParents<LightableObject>() is { } lightable)
            lightableObjects.Remove(lightable);
    }
}
