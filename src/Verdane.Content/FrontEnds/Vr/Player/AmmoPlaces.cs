/*
 * Gives a player two floating ammo slots and two belt pouches, and hands the first to the
 * VRPlayerController and the second to the PlayerHoldersController. Add finds both holder
 * controllers on the player, so it has to run after BodyHolsters has built them. Each pouch gets
 * its own rounds to show and a place on either side of the buckle, to suit the hand that holds the
 * weapon.
 */
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where a player's ammunition is at hand: in pouches at the belt, or floating beside the gun.</summary>
internal static class AmmoPlaces
{
    /// <summary>In degrees round the belt, which keeps it clear of the holsters at the hips.</summary>
    private const float FromBuckle = 28;

    /// <summary>
    /// Both pouches take all of these, each in a list of its own. Only shotgun and sniper rifle
    /// have loose rounds to show in Pouch.
    /// </summary>
    private static readonly WeaponTypes[] Guns = [WeaponTypes.Pistol, WeaponTypes.Shotgun, WeaponTypes.Rifle, WeaponTypes.SniperRifle];

    public static void Add(PlayerDraft player)
    {
        var slots = player.Root.Add(new PlayerAmmoGrabSlotsController());
        for (var hand = 0; hand < 2; hand++)
        {
            var place = player.Walker.Child("Ammo slot");
            slots.grabSlots.Add(place.Add(new PlayerAmmoGrabSlot { parentConstraint = place.Add(new ParentConstraint { Enabled = false }) }));
        }

        player.Find<VRPlayerController>().AmmoGrabSlotsController = slots;
        // The first entry is the belt and the second the back, in the order in which BodyHolsters
        // lists them.
        var belt = player.Find<PlayerHoldersVisualController>().holdersParent[0].Holder;
        player.Find<PlayerHoldersController>().AmmoContainers =
        [
            Pouch(player, belt, AmmoContainerHandRelation.Dominant), Pouch(player, belt, AmmoContainerHandRelation.Offhand),
        ];
    }

    private static AmmoPouch Pouch(PlayerDraft player, SceneObject belt, AmmoContainerHandRelation hand)
    {
        var root = belt.Child($"{hand} pouch").Inactive();
        root.Add(BeltModels.Pouch);
        return root.Add(new AmmoPouch
        {
            playerController = player.Find<VRPlayerController>(),
            HandledTypes = [.. Guns],
            CorrespondingHand = hand,
            ammoVisuals = root.Add(new PouchAmmoVisualsController
            {
                ammoRepresentations =
                [
                    Filling(root, WeaponTypes.Shotgun, Cartridges.Shell), Filling(root, WeaponTypes.SniperRifle, Cartridges.Rifle),
                ],
            }),
            positionChanger = root.Add(new AmmoContainerPositionChanger
            {
                containerPositions =
                [
                    Place(belt, ContainerSlotPosition.RightHand, side: -1), Place(belt, ContainerSlotPosition.LeftHand, side: 1),
                ],
            }),
        });
    }

    /// <summary>As many rounds as there is room for, round the one in the middle that the hand takes.</summary>
    private static WeaponTypeVisualRepresentation Filling(SceneObject pouch, WeaponTypes weapon, Model round)
    {
        var rounds = pouch.Child($"{weapon} rounds").At(0, BeltModels.PouchFloor, 0).Inactive();
        var width = round.Bounds.Size.X;
        for (var turn = 0; turn < 360; turn += 60)
        {
            // Six places in a ring, five per cent wider apart than the rounds are. Only the room
            // from side to side is tested: rounds 0.01 wide all fit, but at 0.02 those at 60
            // degrees would reach 0.028, past the 0.024 of the pouch, and just the two in front
            // and behind stay.
            var place = Quaternion.FromYaw(turn) * Vector3.Forward * width * 1.05f;
            if (MathF.Abs(place.X) + width / 2 < BeltModels.PouchHalfWidth)
                rounds.Child("Round").At(place).Turned(0, pitch: -90).Add(round);
        }

        return new(weapon, rounds);
    }

    /// <summary>Flat against the belly, with the bullets towards the buckle.</summary>
    private static ContainerPosition Place(SceneObject belt, ContainerSlotPosition weaponHand, int side)
    {
        // A positive yaw goes to the right, so a weapon in the right hand, with side -1, has its
        // pouch 28 degrees left of the buckle, where the free hand is.
        var ahead = Quaternion.FromYaw(side * FromBuckle) * Vector3.Forward;
        // Half a pouch is added so that it sits outside the belt: about 0.098 to the side and
        // 0.145 ahead.
        var reach = new Vector3(BeltModels.HalfWidth + BeltModels.PouchHalfWidth, 0, BeltModels.HalfDepth + BeltModels.PouchHalfWidth);
        var place = belt.Child($"Pouch for {weaponHand}").At(ahead * reach).Turned(side * (FromBuckle - 90));
        return new(weaponHand, place.Transform, place.Child("Ammunition").At(0, BeltModels.PouchFloor, 0).Transform);
    }
}
