/*
 * Waits for a trigger hit by an allowed kind of object, then plays the spot's effects and saves it
 * as completed. The save is what keeps the state, so the colour is restored from it on creation
 * and later hits do nothing.
 */
namespace Verdane.Game.Quests;

/// <summary>A spot that is done by hitting it with something, such as a switchboard with a snowball.</summary>
public sealed class SideActivityTriggerEventsEffects : Component
{
    [Wired] internal InterfaceTriggerEventsNetworked triggerEvents;
    [Wired] internal SideActivitySpotController sideActivitySpotController;
    [Wired] internal Visual rendererToChangeColor;
    [Wired] internal ParticleEmitter particleOnDisable;
    [Wired] internal AudioEmiter audioEmiter;
    internal List<TriggerEventsDetectableObjectType> allowedObjectTypes = [];
    internal Color disabledColor;
    internal Color enabledColor;

    public void PlayDisableEffect()
    {
        // SaveCompletedSpot has a check of its own, but without this one each further hit would
        // replay the sound and particles.
        if (sideActivitySpotController.IsSpotCompleted)
            return;

        rendererToChangeColor.Tint = disabledColor;
        audioEmiter.Play();
        particleOnDisable.Play();
        // Comes last, since it can complete the area and so switch it off.
        sideActivitySpotController.SaveCompletedSpot();
    }

    protected override void OnCreate()
    {
        rendererToChangeColor.Tint = sideActivitySpotController.IsSpotCompleted ? disabledColor : enabledColor;
        triggerEvents.onTriggerEnterWithInterface += OnHit;
    }

    private void OnHit(Collider collider, ITriggerEventsDetectableObject thing)
    {
        // An empty list lets nothing through, so a spot needs at least one allowed type.
        if (allowedObjectTypes.Contains(thing.DetectableObjectType))
            PlayDisableEffect();
    }
}
