using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>
/// The places on a player's body for what is in the equipment slots: blade and pistol at the hips, long guns over the shoulders, a bow or
/// the like across the back, and things to use on the belt between them.
/// </summary>
internal sealed class BodyHolsters
{
    private const int BackSlot = 4;

    /// <summary>Over the shoulder nobody sees what they reach for, and on the belt one place is close to the next.</summary>
    private const float BlindReach = 0.14f;
    private const float Reach = 0.07f;

    private static readonly Vector3 EyesToNeck = new(0, -0.075f, -0.085f);

    /// <summary>Where on the belt the slots for things to use are, in degrees from the buckle to the right.</summary>
    private static readonly (int Slot, float Angle)[] Hooks = [(5, 128), (6, -128), (7, 180)];

    private static readonly Model Ring = new("Holster ring", m => m.Torus(0.075f, 0.004f, Palette.Lamplight, 20, 4).Glow());

    private readonly PlayerDraft player;

    private BodyHolsters(PlayerDraft player) => this.player = player;

    /// <returns>The player's trunk, which turns as the head does.</returns>
    public static SceneObject Add(PlayerDraft player) => new BodyHolsters(player).Build();

    /// <summary>Blades and barrels hang down, with the grip where the hand comes from. Other things hang as they are.</summary>
    public static void AddTo(ItemBehavior item)
    {
        if (!item.ItemData.Has(ItemAttribute.SettableToSlot))
            return;
        item.Object.Add(new CachedColliders());
        item.Object.Add(item.ItemType == ItemType.Weapon
            ? new ItemHolderOffset { customLocalRotation = new(item is FirearmBehavior ? 90 : 180, 0, 0) }
            : new ItemHolderOffset { customLocalPosition = new(0, -0.09f, 0.05f), customLocalRotation = new(0, 90, 0) });
    }

    /// <summary>Shows whether a slot is at the hips or over the shoulders.</summary>
    public static void AddTo(EquipmentSlotSelector wheel, Image middle)
    {
        var (hips, shoulders) = (OutfitLook.IconOf(OutfitType.trousers), OutfitLook.IconOf(OutfitType.top));
        wheel.Object.Add(new PlayerHoldersEquipmentSlotSelectorEffects
        {
            equipmentSlotSelector = wheel,
            iconImage = middle,
            defaultIcon = Icons.Swap,
            holdersIcons =
            [
                new(SlotOf(WeaponTypes.Melee), hips), new(SlotOf(WeaponTypes.Pistol), hips),
                new(SlotOf(WeaponTypes.Shotgun), shoulders), new(SlotOf(WeaponTypes.Rifle), shoulders),
            ],
        });
    }

    private static int SlotOf(WeaponTypes weapon) => ItemsCollection.GetEquipmentSlotsToType(weapon);

    private SceneObject Build()
    {
        var head = player.Find<PLMCamera>().Object;
        var trunk = head.Parent!.Child("Trunk");
        var turn = trunk.Add(new RotationConstraint { Enabled = false });
        var follow = trunk.Add(new PositionConstraint
        {
            source = head.Transform, target = trunk.Transform, offset = EyesToNeck, useLocalSpace = true, Enabled = false,
        });

        // Not on the trunk, which always turns as the head does.
        var waist = head.Parent!.Child("Waist");
        waist.Add(new PLMPlayerWaist { PlayerController = player.Walker.Transform, Camera = head.Transform });
        var (belt, back) = (waist.Child("Belt").Inactive(), trunk.Child("Back").Inactive());

        // What hugs the body casts no shadow of its own.
        belt.Add(BeltModels.Belt).CastsShadows = false;
        var onBack = OnAnyBody(back, trunk, BodyBone.Chest, 0.355f);
        player.Root.Add(new PlayerHoldersVisualController
        {
            cameraYPositionConstraint = follow,
            holdersParent = [OnAnyBody(belt, waist, BodyBone.Hips, 0.01f), onBack],
            holdersConstraint =
            [
                new(turn, [new(PlayerModelType.Male, head.Transform), new(PlayerModelType.Female, head.Transform)]),
            ],
        });
        player.Root.Add(new PlayerHoldersController
        {
            inventory = player.Find<InventoryController>(),
            itemHolders =
            [
                AtHip(belt, WeaponTypes.Melee, BeltModels.Sheath, isLeft: true),
                AtHip(belt, WeaponTypes.Pistol, BeltModels.PistolHolster, isLeft: false),
                OnBack(back, SlotOf(WeaponTypes.Shotgun), new(-0.19f, -0.05f, -0.12f), lean: 0),
                OnBack(back, SlotOf(WeaponTypes.Rifle), new(0.19f, -0.05f, -0.12f), lean: 0),
                OnBack(back, BackSlot, new(0, -0.42f, -0.2f), lean: 60),
                .. Hooks.Select(hook => OnBelt(belt, hook.Slot, hook.Angle)),
            ],
        });
        AddBackpack(trunk);
        Slings.Add(player, back, onBack.HolderParentDependencies[0].ParentIK.Object);
        return trunk;
    }

    private void AddBackpack(SceneObject trunk)
    {
        var root = trunk.Child("Backpack").At(0, -0.14f, -0.2f).Inactive();
        root.Layer = VrLayers.Hand;
        root.Add(new SphereCollider { Radius = BlindReach, IsTrigger = true });
        var controller = player.Find<VRPlayerController>();
        root.Add(new BackpackStash
        {
            player = controller, backpackTrigger = root.Add(new TriggerEvents()), inputs = player.Find<PLMPlayerInputs>(),
        });
        controller.localGameObjectsToSetup.Add(root);
    }

    /// <summary>Hangs a holster on the body that the player sees on looking down, or where that would be.</summary>
    private HolderParent OnAnyBody(SceneObject frame, SceneObject place, BodyBone bone, float above)
    {
        var seen = player.Find<PlayerModelsController>().Object.Require<BoneTree>()[bone].Object.Child($"{frame.Name} place").At(0, above, 0);
        return new(frame,
        [
            new(PlayerModelType.Male, seen.Transform, place.Transform), new(PlayerModelType.Female, seen.Transform, place.Transform),
        ]);
    }

    private PlayerItemHolder AtHip(SceneObject belt, WeaponTypes weapon, Model leather, bool isLeft)
    {
        var side = isLeft ? -1 : 1;
        var root = Place(belt.Child($"{weapon} holster").At(side * (BeltModels.HalfWidth + 0.015f), 0.03f, 0.05f));
        var visual = root.Child("Leather");
        visual.Add(leather).CastsShadows = false;
        visual.Transform.LocalScale = new Vector3(side, 1, 1);
        root.Require<HandedPlace>().mirrored = visual.Transform;
        return Holster(root.Child("Holster"), SlotOf(weapon), Reach, ItemType.Weapon);
    }

    private PlayerItemHolder OnBack(SceneObject back, int slot, Vector3 place, float lean) =>
        Holster(Place(back.Child($"Holster {slot}").At(place).Turned(0, roll: lean)).Child("Holster"), slot, BlindReach, ItemType.Weapon);

    private static SceneObject Place(SceneObject place)
    {
        place.Add(new HandedPlace());
        return place;
    }

    private PlayerItemHolder OnBelt(SceneObject belt, int slot, float angle)
    {
        var ahead = Quaternion.FromYaw(angle) * Vector3.Forward;
        var root = Place(belt.Child($"Hook {slot}").At(ahead * new Vector3(BeltModels.HalfWidth, 0, BeltModels.HalfDepth)).Turned(angle));
        root.Child("Leather").Add(BeltModels.Hook).CastsShadows = false;
        var hook = Holster(root.Child("Holster"), slot, Reach, ItemType.Usable, ItemType.Food, ItemType.Potion, ItemType.FoodNotEdible);
        hook.grabType = HolderGrabType.GrabPoint;
        return hook;
    }

    private PlayerItemHolder Holster(SceneObject root, int slot, float reach, params List<ItemType> types)
    {
        root.Inactive().Layer = VrLayers.Hand;
        root.Add(new SphereCollider { Radius = reach, IsTrigger = true });
        var ring = root.Child("Ring").Inactive();
        ring.Add(Ring);
        return root.Add(new PlayerItemHolder
        {
            inventory = player.Find<InventoryController>(),
            handsController = player.Find<HandsController>(),
            triggerEvents = root.Add(new TriggerEvents()),
            itemsParent = root.Transform,
            itemDirection = root.Child("Below").At(0, -1, 0).Transform,
            holderIndicator = ring,
            holderScaleMultiplierOnHover = 1.3f,
            holderNr = slot,
            grabType = HolderGrabType.Trigger,
            allowedTypes = types,
            itemInteractionInput = HandControls.OfEither(static hand => hand.GripPress),
        });
    }
}
