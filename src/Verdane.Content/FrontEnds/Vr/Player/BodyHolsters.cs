using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The places on a player's body for weapons: blade and pistol at the hips, long guns over the shoulders.</summary>
internal sealed class BodyHolsters
{
    private const float Reach = 0.14f;
    private const float HipHeight = -0.72f;

    private static readonly Model Ring = new("Holster ring", m => m.Torus(0.075f, 0.004f, Palette.Lamplight, 20, 4).Glow());

    private readonly PlayerDraft player;
    private readonly BoundAction leftGrip = Grip("LeftHand");
    private readonly BoundAction rightGrip = Grip("RightHand");

    private BodyHolsters(PlayerDraft player) => this.player = player;

    public static void Add(PlayerDraft player) => new BodyHolsters(player).Build();

    /// <summary>Blades and barrels hang down, with the grip where the hand comes from.</summary>
    public static void AddTo(ItemBehavior item)
    {
        if (item.ItemType != ItemType.Weapon)
            return;
        item.Object.Add(new CachedColliders());
        item.Object.Add(new ItemHolderOffset { customLocalRotation = new(item is FirearmBehavior ? 90 : 180, 0, 0) });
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

    private static BoundAction Grip(string hand) =>
        new BoundAction($"{hand}Holster", ActionKind.Button).Bind($"<XRController>{{{hand}}}/gripPressed");

    private void Build()
    {
        var head = player.Find<PLMCamera>().Object;
        var trunk = head.Parent!.Child("Trunk");
        var turn = trunk.Add(new RotationConstraint { Enabled = false });
        var follow = trunk.Add(new PositionConstraint
        {
            source = head.Transform, target = trunk.Transform, useLocalSpace = true, Enabled = false,
        });

        var waist = trunk.Child("Waist").At(0, HipHeight, 0);
        var (belt, shoulders) = (waist.Child("Belt").Inactive(), trunk.Child("Shoulders").Inactive());
        player.Root.Add(new PlayerHoldersVisualController
        {
            cameraYPositionConstraint = follow,
            holdersParent = [OnAnyBody(belt, waist), OnAnyBody(shoulders, trunk)],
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
                Holster(belt, WeaponTypes.Melee, new(-0.24f, 0, 0.02f)),
                Holster(belt, WeaponTypes.Pistol, new(0.24f, 0, 0.02f)),
                Holster(shoulders, WeaponTypes.Shotgun, new(-0.2f, -0.1f, -0.14f)),
                Holster(shoulders, WeaponTypes.Rifle, new(0.2f, -0.1f, -0.14f)),
            ],
        });
        AddBackpack(trunk);
        player.Root.Add(new SlotsAutoEquipController
        {
            playerController = player.Find<PlayerController>(),
            inventoryController = player.Find<InventoryController>(),
            itemsCollection = GameItems.Catalogue,
        });
    }

    private void AddBackpack(SceneObject trunk)
    {
        var root = trunk.Child("Backpack").At(0, -0.28f, -0.26f).Inactive();
        root.Layer = VrLayers.Hand;
        root.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        var controller = player.Find<VRPlayerController>();
        root.Add(new BackpackStash
        {
            player = controller, backpackTrigger = root.Add(new TriggerEvents()), inputs = player.Find<PLMPlayerInputs>(),
        });
        controller.localGameObjectsToSetup.Add(root);
    }

    private static HolderParent OnAnyBody(SceneObject frame, SceneObject place) => new(frame,
    [
        new(PlayerModelType.Male, place.Transform, place.Transform), new(PlayerModelType.Female, place.Transform, place.Transform),
    ]);

    private PlayerItemHolder Holster(SceneObject frame, WeaponTypes weapon, Vector3 place)
    {
        var root = frame.Child($"{weapon} holster").At(place).Inactive();
        root.Layer = VrLayers.Hand;
        root.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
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
            holderNr = SlotOf(weapon),
            grabType = HolderGrabType.Trigger,
            allowedTypes = [ItemType.Weapon],
            itemInteractionInput = new() { leftHandInput = leftGrip, rightHandInput = rightGrip },
        });
    }
}
