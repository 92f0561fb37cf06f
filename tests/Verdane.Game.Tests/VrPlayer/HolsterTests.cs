/*
 * Checks that a holster shows its ring to the hand of its own player and not to somebody else's.
 * The holster is wired while inactive, then a bench hand with a collider and body is added, and a
 * few steps let the physics report the contact through the trigger.
 */
using Verdane.Game.Pellam;
using Verdane.Game.Tests.Items;
using Verdane.Game.Tests.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.VrPlayer;

public class HolsterTests : InventoryTest
{
    [Theory]
    [InlineData(true)] [InlineData(false)]
    public void OnlyItsOwnPlayersHandsReachIntoAHolster(bool isOwn)
    {
        var place = new SceneObject("Holster").Inactive();
        // The ring starts switched off, so if it is active at the end, the holder has lit it.
        var ring = place.Child("Ring").Inactive();
        place.Add(new SphereCollider { Radius = 0.1f, IsTrigger = true });
        place.Add(new PlayerItemHolder
        {
            inventory = new InventoryController(), handsController = new HandsController(), triggerEvents = place.Add(new TriggerEvents()),
            itemsParent = place.Transform, itemDirection = place.Transform, holderIndicator = ring, holderNr = 1,
            itemInteractionInput = new() { leftHandInput = new("Left", ActionKind.Button), rightHandInput = new("Right", ActionKind.Button) },
        });
        place.SetActive(true);
        var hand = BenchHand.Make(PLMHandSide.Right);
        // Ownership is the one thing that differs between the two runs; the contact is the same.
        hand.IsMine = isOwn;
        hand.Object.Add(new SphereCollider { Radius = 0.05f });
        hand.Object.Add(new Body { IsKinematic = true });
        Step(5);
        Assert.Equal(isOwn, ring.IsActive);
    }
}
