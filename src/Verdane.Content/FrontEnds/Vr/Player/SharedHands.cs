using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Shows friends what the player's hands hold, and keeps their copies of this player from acting on their own.</summary>
internal static class SharedHands
{
    public static void Add(PlayerDraft player)
    {
        var hands = player.Find<HandsController>();
        foreach (var hand in (PLMHandGrabber[])[hands.LeftHandGrabber, hands.RightHandGrabber])
        {
            var shared = hand.Object.Add(new HandSynchronizer
            {
                handGrabber = hand,
                handsController = hands,
                player = player.Find<PlayerController>(),
                inventoryController = player.Find<InventoryController>(),
                itemToHandsSetter = player.Find<PLMItemToHandsSetter>(),
            });
            player.Find<PLMItemReleaser>().synchronizers.Add(shared);
            hand.Require<ClimbingEffectsController>().handSynchronizer = shared;
        }

        player.Root.Add(new PLMGunSynchronizer
        {
            inventoryController = player.Find<InventoryController>(), playerController = player.Find<VRPlayerController>(),
        });
        var beams = player.FindAll<PLMUIPointer>();
        player.Root.Add(new PLMPlayerUIController
        {
            leftPointer = beams.Find(beam => beam.HandSide == PLMHandSide.Left)!,
            rightPointer = beams.Find(beam => beam.HandSide == PLMHandSide.Right)!,
        });
        player.Find<VRPlayerController>().xrComponentToSetForMine =
        [
            .. player.FindAll<PLMTrackedPoseDriver>(), .. player.FindAll<PLMTrackedController>(),
            .. player.FindAll<VRHapticController>(), .. player.FindAll<StepSpread>(), .. player.FindAll<StepBlend>(),
            .. player.FindAll<PLMGhostHand>(),
            player.Find<PLMPlayerController>(), player.Find<PLMTeleporter>(), player.Find<PLMTeleportCollisonHandler>(),
        ];
    }
}
