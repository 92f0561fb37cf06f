using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where a player's ammunition is at hand: in pouches at the belt, or floating beside the gun.</summary>
internal static class AmmoPlaces
{

    /// <summary>Before the belly, clear of the holsters at the hips.</summary>
    private static readonly Vector3 Left = new(-0.16f, -0.52f, 0.2f);

    private static readonly WeaponTypes[] Guns = [WeaponTypes.Pistol, WeaponTypes.Shotgun, WeaponTypes.Rifle, WeaponTypes.SniperRifle];

    public static void Add(PlayerDraft player)
    {
        var slots = player.Root.Add(new PlayerAmmoGrabSlotsController());
        for (var hand = 0; hand < 2; hand++)
        {
            var place = player.Root.Child("Ammo slot");
            slots.grabSlots.Add(place.Add(new PlayerAmmoGrabSlot { parentConstraint = place.Add(new ParentConstraint { Enabled = false }) }));
        }

        player.Find<VRPlayerController>().AmmoGrabSlotsController = slots;
        var trunk = player.Find<PLMCamera>().Object.Parent!.Find("Trunk")!;
        player.Find<PlayerHoldersController>().AmmoContainers =
        [
            Pouch(player, trunk, AmmoContainerHandRelation.Dominant), Pouch(player, trunk, AmmoContainerHandRelation.Offhand),
        ];
    }

    private static AmmoPouch Pouch(PlayerDraft player, SceneObject trunk, AmmoContainerHandRelation hand)
    {
        var root = trunk.Child($"{hand} pouch").Inactive();
        return root.Add(new AmmoPouch
        {
            playerController = player.Find<VRPlayerController>(),
            HandledTypes = [.. Guns],
            CorrespondingHand = hand,
            ammoVisuals = root.Add(new PouchAmmoVisualsController()),
            positionChanger = root.Add(new AmmoContainerPositionChanger
            {
                containerPositions =
                [
                    Place(trunk, ContainerSlotPosition.RightHand, Left), Place(trunk, ContainerSlotPosition.LeftHand, Left with { X = -Left.X }),
                ],
            }),
        });
    }

    private static ContainerPosition Place(SceneObject trunk, ContainerSlotPosition weaponHand, Vector3 at)
    {
        var place = trunk.Child($"Pouch for {weaponHand}").At(at);
        return new(weaponHand, place.Transform, place.Child("Ammunition").Transform);
    }
}
