/*
 * Puts a HandSynchronizer on each hand and hands both to the player controller and the item
 * releaser, then adds the gun and panel components on the player's root. Last, it lists the
 * components that depend on whose player this is. Everything is looked up at the moment of the
 * call, so Add has to run after the hands, pointers and teleporter are in place.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Shows friends what the player's hands hold, and keeps their copies of this player from acting on their own.</summary>
internal static class SharedHands
{
    public static void Add(PlayerDraft player)
    {
        var controller = player.Find<VRPlayerController>();
        controller.leftHandSynchronizer = Share(player, controller.handsController.LeftHandGrabber);
        controller.rightHandSynchronizer = Share(player, controller.handsController.RightHandGrabber);
        player.Find<PLMItemReleaser>().synchronizers = [controller.leftHandSynchronizer, controller.rightHandSynchronizer];
        player.Root.Add(new PLMGunSynchronizer
        {
            inventoryController = player.Find<InventoryController>(), playerController = controller,
        });
        // There has to be one pointer for each side, since Find gives null where none matches and
        // the exclamation mark only quiets the compiler.
        var beams = player.FindAll<PLMUIPointer>();
        player.Root.Add(new PLMPlayerUIController
        {
            leftPointer = beams.Find(beam => beam.HandSide == PLMHandSide.Left)!,
            rightPointer = beams.Find(beam => beam.HandSide == PLMHandSide.Right)!,
        });
        // The searches run once, so a tracked or haptic component that is added to the player
        // later does not get into this list.
        controller.xrComponentToSetForMine.AddRange(
        [
            .. player.FindAll<PLMTrackedPoseDriver>(), .. player.FindAll<PLMTrackedController>(),
            .. player.FindAll<VRHapticController>(), .. player.FindAll<StepSpread>(), .. player.FindAll<StepBlend>(),
            .. player.FindAll<PLMGhostHand>(),
            player.Find<PLMPlayerController>(), player.Find<PLMTeleporter>(), player.Find<PLMTeleportCollisonHandler>(),
        ]);
    }

    private static HandSynchronizer Share(PlayerDraft player, PLMHandGrabber hand)
    {
        var shared = hand.Object.Add(new HandSynchronizer
        {
            handGrabber = hand,
            handsController = player.Find<HandsController>(),
            player = player.Find<PlayerController>(),
            inventoryController = player.Find<InventoryController>(),
            itemToHandsSetter = player.Find<PLMItemToHandsSetter>(),
        });
        // The hand must already carry its ClimbingEffectsController, which needs the synchronizer
        // made just above.
        hand.Require<ClimbingEffectsController>().handSynchronizer = shared;
        return shared;
    }
}
