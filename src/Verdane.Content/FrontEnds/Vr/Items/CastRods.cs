/*
 * Fits out a fishing rod so that one arm casts it and the other hand winds it. Add sets the limits
 * of the cast, then has AddCrank build the handle, the clicking and the spool. The
 * RotationInteraction that comes back is shared by the controller, the haptics and the fight with
 * a fish, so the crank has to be built before them. The rod must already carry a PLMGrabbable and
 * an ItemBehavior, and the hook a FishingLineFollower, for they are looked up here and not added.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What makes a fishing rod one that an arm casts and the other hand reels in.</summary>
internal static class CastRods
{
    /// <summary>
    /// Relative to the crank, about 0.059 from its origin (the root of 0.022² + 0.055²). The handle
    /// is a child of the crank, so it goes round with it at that distance.
    /// </summary>
    private static readonly Vector3 Knob = new(-0.022f, 0.055f, 0);

    public static VRFishingRodController Add(TackleParts tackle)
    {
        var (rod, cast) = (tackle.Rod, tackle.Cast);

        // From a little behind upright to well ahead of it, at the speed at which an arm swings.
        (cast.swingBackMinAngle, cast.swingForwardMinAngle, cast.swingSideMaxAngle) = (70, 40, 40);
        cast.castSpeedMultiplier = 0.05f;

        var reel = AddCrank(rod, tackle.Crank);
        var controller = rod.Add(new VRFishingRodController
        {
            fishingHook = tackle.Hook, fishingRodCast = cast, rotationInteraction = reel,
            fishingLineFollower = tackle.Hook.Require<FishingLineFollower>(),
        });
        // Needs the finished controller, and is itself handed to the fight below, which fixes its
        // place between the two.
        var haptics = rod.Add(new FishingRodHapticsController
        {
            rotationInteraction = reel, fishingController = controller, itemBehavior = rod.Require<ItemBehavior>(),
        });
        var ripples = tackle.Hook.Object.Child("Fight");
        rod.Add(new FishEscapingController
        {
            fishingController = controller,
            reel = reel,
            fishingHook = tackle.Hook,
            splashSoundPlayer = ItemParts.Sounds(tackle.Hook.Object, FishingSounds.Thrash),
            fishingRodHapticsController = haptics,
            escapingParticle = ripples.Add(new FishingParticleRippleEffectControllerRandom
            {
                particleSystem = WorldEffects.Ripples(ripples).StartingByItself(false),
                raycastPoint = ripples.Child("Above").At(0, 1, 0).Transform,
                waterLayer = LayersConverter.GetLayerMask(LayerType.Water),
            }),
            lineOnRodRenderer = tackle.LineOnRod,
            lineToHookRenderer = tackle.LineToHook,
        });
        rod.Add(new WeaponPartsToGrab
        {
            weaponPartDataList = [new(WeaponPart.Firearm, rod.Require<PLMGrabbable>()), new(WeaponPart.Gate, reel.plmGrabbable)],
        });
        rod.Add(new GameObjectsDisabler { objectsToDisableWhenOnHolder = [tackle.Hook.Object] });
        return controller;
    }

    private static RotationInteraction AddCrank(SceneObject rod, SceneObject crank)
    {
        var handle = crank.Child("Handle").At(Knob).OnLayer(LayerType.Item);
        handle.Add(new SphereCollider { Radius = 0.03f });
        handle.AddGrabPoints(ToolModels.FishingCrank, holds: Holds.Crank(Vector3.Zero));
        // Ties the knob to the rod: letting go of the rod makes the other hand drop the knob too.
        handle.Add(new PLMRequireOtherGrabbable { Grabbable = rod.Require<PLMGrabbable>(), DropIfReleased = true });
        var grabbable = handle.Add(new PLMGrabbable
        {
            TrackingType = PLMGrabTracking.None, ForceGrabbable = false, RequireLineOfSight = false, MasterGrabbable = rod.Require<PLMGrabbable>(),
        });

        // The fingers stay as they are while the knob goes round.
        handle.Add(new RotationHandler { objectToFollow = rod.Transform, objectToRotate = handle.Transform });
        var click = crank.AddSpeaker(PropSounds.Detent);
        var reel = crank.Add(new RotationInteraction
        {
            plmGrabbable = grabbable, rotationAudio = click, handleTransform = handle.Transform, crankTransform = crank.Transform,
        });

        // Heard as often as it is felt. At every few degrees it would click in each frame, which is as loud as a fight.
        reel.minimalAngleToPlaySound = reel.minimalAngleToTriggerTick;
        // Hangs on the crank's parent, so the crank does not carry it along when it turns;
        // ReelRotation gets the same interaction instead. The crank must have a parent.
        var spool = crank.Parent!.Child("Spool").At(crank.Transform.LocalPosition + Vector3.Right * 0.03f);
        spool.Add(ToolModels.FishingSpool);
        spool.Add(new ReelRotation { rotationInteraction = reel });
        return reel;
    }
}
