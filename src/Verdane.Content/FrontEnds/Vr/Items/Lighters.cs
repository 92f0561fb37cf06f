/*
 * Builds a lighter that is struck with the trigger of a hand, and things that burn once lit. Add
 * puts a flame with a trigger volume at the wick, and AddLightable gives a thing a wick whose
 * volume is made with twice the reach, which asks for less exact aim. Flames and sparks are kept
 * from starting by themselves, so the components they are handed to decide when they show.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The lighter, and things that it sets alight.</summary>
internal static class Lighters
{
    private const float Reach = 0.05f;

    public static void Add(SceneObject lighter, Transform wick)
    {
        var flame = wick.Object.Child("Flame").OnLayer(LayerType.PlayerSensor);
        flame.AddTrigger(Reach);
        lighter.Add(new Lighter
        {
            grabbable = lighter.Require<PLMGrabbable>(),
            audioEmiter = lighter.Add(new AudioEmiter()),
            triggerEvents = flame.Add(new TriggerEvents()),
            sparksParticle = FireEffects.Flint(flame).StartingByItself(false),
            fireParticle = FireEffects.Candle(flame).StartingByItself(false),
            failedLightingChance = 0.25f,
            lightingUpSounds = ToolSounds.Flint,
            input = HandControls.OfEither(static hand => hand.TriggerPress),
        });
    }

    /// <summary>Makes a thing one that burns once it is lit.</summary>
    public static LightableObject AddLightable(SceneObject thing, Vector3 wick, Func<SceneObject, ParticleEmitter> fire)
    {
        // Holds the volume, the sound and the fire together, so all three are at the wick. The
        // thing itself must have a MeshVisual.
        var head = thing.Child("Wick").At(wick).OnLayer(LayerType.Interactable);
        head.AddTrigger(Reach * 2);
        var crackle = head.AddSpeaker(FireSounds.Campfire);
        crackle.Loop = true;
        return thing.Add(new LightableObject
        {
            fireParticle = fire(head).StartingByItself(false), fireSound = crackle, burnRenderer = thing.Require<MeshVisual>(),
        });
    }
}
