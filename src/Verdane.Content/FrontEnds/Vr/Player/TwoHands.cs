/*
 * Equips a headset player to hold one weapon with both hands. Add looks everything up on the
 * draft, so the inventory and a HandsController with its hand data and grabbers filled in must be
 * there first, which is why VrPlayerFrame.Link calls it and not VrPlayerFrame.Add. Weapon and item
 * controllers go on the root, while rigs, bow offsets and finger previews go under the player's
 * local object.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What the hands do for each other on a weapon: the stronger one takes its kick, and the other one steadies it.</summary>
internal static class TwoHands
{
    public static void Add(PlayerDraft player)
    {
        var hands = player.Find<HandsController>();
        var (left, right) = (RecoilOf(hands.handDataLeft), RecoilOf(hands.handDataRight));
        var (leftRig, rightRig) = (left.Require<Rig>(), right.Require<Rig>());
        var inventory = player.Find<InventoryController>();
        player.Root.Add(new BothHandsWeaponHoldingController
        {
            playerController = player.Find<VRPlayerController>(), inventoryController = inventory, hands = [left, right],
        });
        player.Root.Add(new ItemHoldingHandsIKController { inventoryController = inventory, playerController = player.Find<PlayerController>() });

        var local = player.Local;
        local.Add(new RigStack { Rigs = { leftRig, rightRig } });
        local.Add(new DominantHandIKRigEnabler
        {
            rigLeftHand = leftRig, rigRightHand = rightRig, playerController = player.Find<PlayerController>(),
        });
        local.Add(new DynamicBowOffsetController
        {
            inventoryController = inventory, leftOffset = left.Transform, rightOffset = right.Transform,
        });
        foreach (var hand in (PLMHandGrabber[])[hands.LeftHandGrabber, hands.RightHandGrabber])
        {
            var preview = local.Child("Hand on the second grip");
            // The controller sits on the hand itself, but the preview it shows hangs under local,
            // one child for each hand.
            hand.Object.Add(new OffHandPreviewController
            {
                hand = hand,
                previewObject = preview,
                handFingersIKHolder = HandSigns.AddPreview(preview, hand.HandSide == PLMHandSide.Left),
            });
        }
    }

    /// <summary>
    /// The hand data must already carry its recoil controller: Add goes straight on to require the
    /// Rig beside it, with no check for null.
    /// </summary>
    private static HandRecoilController RecoilOf(HandData hand) => hand.GetComponent<HandRecoilController>()!;
}
