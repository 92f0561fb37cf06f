/*
 * Gives items, furniture, creatures and quest objects the components through which hands in a
 * headset touch and hold them. AddToItem lays the ground for an item: it puts the collider, the
 * PLMGrabbable and the PLMItemGrabbableProperties on the root, and methods such as
 * AddToCollectable, AddToDroppable and AddToSkewered look these up, so they have to run after it.
 * Many overrides only pass on to a helper such as HeldGuns or HandledThings. Others wire handlers
 * once, and later grabs, releases and openings run through those. The class holds no state that
 * changes; that lives in the components on each object.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>In a headset things are solid, have their true size, and are held by the places that suit them.</summary>
internal sealed class VrFittings : Fittings
{
    /// <summary>
    /// The least that any side of an item's collider may measure after scaling. A sheet 0.004 thick
    /// gets a box 0.02 thick, while its longer sides keep their true size.
    /// </summary>
    private const float LeastThickness = 0.02f;

    /// <summary>How far from its mark something as small as dog tags can still be found in the grass.</summary>
    private const float FurthestDrop = 3;

    /// <summary>How far the player's own weapons and tools can be pulled out of the hand before they come back to it.</summary>
    private const float LongestStretch = 0.35f;

    /// <summary>
    /// Moved by the reverse of its own centre, so that its origin is in its middle: a piece centred
    /// on (0.01, 0.05, 0) shifts by (-0.01, -0.05, 0). AddPin relies on this when it places the pin
    /// by a centre.
    /// </summary>
    private static readonly Model Pin = new("Pin", m =>
    {
        var pin = m.Add(WeaponModels.Grenade.Slide!);
        pin.At(-pin.Extent.Center);
    });

    public override void Prepare(Model model) => GrabPointTemplates.Prepare(model, ScaleOf(model, 1));

    public override void AddToItem(ItemBehavior item, Transform grip)
    {
        var root = item.Object;
        var shown = item.ModelRootTransform!.Object;
        var model = Model.Of(shown.Require<MeshVisual>().Mesh!);
        // The collider sits on the root, outside the scaled model, so the mesh bounds have to be
        // multiplied by this: a length of 0.5 at a scale of 0.4 becomes 0.2. Only X is read, which
        // holds as long as the model is scaled evenly.
        var scale = shown.Transform.LocalScale.X;
        // A box that is already there is only fitted anew, and the list of colliders stays as it
        // was. A new box replaces that list, as the physics of the item would not know of it
        // otherwise.
        if (root.Get<BoxCollider>() is not { } solid)
        {
            solid = root.Add(new BoxCollider());
            item.ItemPhysics.colliders = [solid];
        }

        (solid.Center, solid.Size) = (model.Bounds.Center * scale, Vector3.Max(model.Bounds.Size * scale, new Vector3(LeastThickness)));
        var body = item.ItemPhysics.Body;
        (body.IsKinematic, body.HasGravity, body.FollowsParent) = (false, true, false);

        // Like the hand, or it would shake in it.
        body.IsInterpolated = true;

        // Whoever comes close would push the barrel aside.
        if (item is FirearmBehavior)
            body.PassesThrough = CollisionLayers.Creatures;

        // Those two show their pieces apart, and are held as a whole.
        var isInPieces = item is FirearmBehavior or BowBehaviour;
        if (!isInPieces)
            root.AddGrabPoints(model, scale);
        var grabbable = root.Add(new PLMGrabbable { TwoHandJointSettings = HandSettings.OneOfTwo });
        // Items that can be dropped keep the grabbable's own break distance.
        if (!item.ItemData.Has(ItemAttribute.Droppable))
            grabbable.BreakDistance = LongestStretch;
        // The owner is looked up at each activation, not now, since it can change after this
        // wiring. With no owner nothing happens.
        grabbable.Activated.Wire(() => item.OwnersPlayerController?.StartItemUse(item));
        root.Add(new PLMItemGrabbableProperties { grabbableRigidbody = body, plmGrabbable = grabbable, itemBehavior = item });
        if (!isInPieces)
            HandSigns.AddGlow(grabbable);
        // Does nothing for items that cannot be set to a slot. Otherwise a firearm is turned by 90
        // degrees in its holster and any other weapon by 180, while things to use are shifted a
        // little as well.
        BodyHolsters.AddTo(item);
    }

    public override void AddToCollectable(CollectableBehavior item, BoxCollider solid)
    {
        var root = item.Object;
        var grabbable = root.Require<PLMGrabbable>();
        root.Add(new GrabbableItemHighlighter { plmGrabbable = grabbable, highlight = root.Require<PointerTargetHighlighter>() });
        var sounds = ItemParts.Sounds(root, ItemSounds.Taken);
        root.Add(new PLMGrabbableItemSoundController { grabbableController = grabbable, objectDestroyer = root.Require<ItemDestroyer>() })
            .OnGrab.Wire(sounds.PlayRandomSound);
    }

    /// <summary>
    /// Has a dropped thing come to rest only while nobody holds it, or it would freeze in the hand, and the hand with it. Nor does it thud when
    /// the hand lowers it to the ground.
    /// </summary>
    public override void AddToDroppable(CollectableBehavior item, ItemAfterDropStateChanger rest)
    {
        var grabbable = item.Require<PLMGrabbable>();
        // Coming to rest waits until the thing has been out of the hand for two seconds. The sound
        // below has no such wait set, so that a thing let go can still be heard when it lands.
        item.Object.Add(new GrabbableHeldDisabler { grabbable = grabbable, secondsNotHeldToEnable = 2, objectsToDisable = [rest] });
        item.Object.Add(new GrabbableHeldDisabler { grabbable = grabbable, objectsToDisable = [item.Require<ItemDropSoundPlayer>()] });
    }

    public override void AddToGun(GunParts gun) => HeldGuns.Add(gun);

    /// <summary>Hands can carry it about, too.</summary>
    public override void AddToFurniture(InteriorSynchronizer furniture, Model model, Vector3 handle)
    {
        furniture.Object.AddGrabPoints(model, holds: Holds.Suitcase(handle));
        var grabbable = furniture.Object.Add(new PLMGrabbable
        {
            GrabColliders = [furniture.Require<BoxCollider>()], RemainsKinematic = false, ForceGrabbable = false,
        });
        HandSigns.AddGlow(grabbable);
        // The furniture keeps its own list of grabbables, so one that is added here must be
        // entered there too.
        furniture.plmGrabbables.Add(grabbable);
        // The event also comes for hands of other players, and only the player's own hand may
        // report the grab. The release below keeps the same rule.
        grabbable.HandGrabbed.Wire((hand, _) =>
        {
            if (hand.IsMine)
                furniture.OnGrabbed();
        });
        grabbable.HandFullReleased.Wire((hand, _) =>
        {
            if (!hand.IsMine)
                return;

            // Authority is asked for after the release has been reported, so the answer is the one
            // that holds from then on. Without it the furniture is not thrown from here.
            furniture.OnReleased();
            if (furniture.HasAuthority)
                hand.LetFly(grabbable);
        });
    }

    public override void AddBlows(MeleeParts melee) => HeldBlades.Add(melee);

    public override void AddToThrowable(CollectableBehavior item) => HeldReadouts.AddCount(item, new Vector3(-0.07f, 0.05f, 0));

    /// <summary>A grenade whose pin is in is only a thing that lies about.</summary>
    public override void AddPin(ThrowableWeapon grenade, Model pin)
    {
        // The model passed in gives only the place; what is pulled is the shared Pin, whose middle
        // lands on that centre. The bounds know nothing of the grenade's scale, so it goes along.
        var steps = Preparations.Add(grenade.collectableBehavior, Pin, pin.Bounds.Center, grenade.model.Transform.LocalScale.X, Opening.Pulled);
        steps.shouldResetCollectibleVisualsAfterInteractions = false;

        // The other hand is for the pin.
        steps.mainGrabbable.HoldType = PLMHoldType.OneHand;
    }

    public override void AddToFood(EdibleItem food) => HeldFood.Add(food);

    public override IEdibleFiller AddFilling(SceneObject barrel, RandomSoundPlayer sounds, float waterHeight) =>
        HeldFood.AddFilling(barrel, sounds, waterHeight);

    public override void AddToBow(BowParts bow) => HeldBows.Add(bow);

    public override void AddToSkewer(ItemBehavior skewer, Transform tip) => Skewers.Add(skewer, tip);

    public override void AddToSkewered(CollectableBehavior food, AttachableItem attachable) => Skewers.AddTo(food, attachable);

    /// <summary>Draws the place on the sheet itself.</summary>
    public override void AddToTreasureHint(ItemBehavior hint)
    {
        hint.Object.Add(new VRTreasureHintItem { itemBehaviour = hint, plmGrabbable = hint.Require<PLMGrabbable>() });
        // Pitched by -90 degrees to lie flat, and raised by 0.009 to stay clear of the sheet. At
        // 0.001 a unit, an icon of 190 comes to 0.19 across.
        hint.ModelRootTransform!.Object.Child("Sketch").At(0, 0.009f, 0).Turned(0, pitch: -90)
            .WorldPanel(0.001f, Ui.Icon(hint.ItemData.GetImage(), 190));
    }

    public override void AddToLighter(SceneObject lighter, Transform wick) => Lighters.Add(lighter, wick);

    /// <summary>Over the thing itself, in the size in which it can be read there.</summary>
    public override void AddScreen(SceneObject screen, StackLayout content) =>
        screen.At(0, 0.19f, 0.02f).WorldPanel(0.0006f, content).FacesCamera = true;

    public override IMetalDetectorGroundDetection AddGroundDetection(SceneObject detector)
    {
        // The model must carry the tip mark, for there is no fallback without it.
        var head = detector.Require<ItemBehavior>().ModelRootTransform!.Object.Find(ItemMarks.Tip)!;
        // The direction is given by a point 0.35 below the head. As a child of the head it tilts
        // with the detector.
        return head.Add(new VRMetalDetectorGroundDetection
        {
            directionPoint = head.Child("Below").At(0, -0.35f, 0).Transform, collisionMask = ItemParts.Ground,
        });
    }

    public override FishingRodController AddFishing(TackleParts tackle) => CastRods.Add(tackle);

    public override void AddToTarget(PointerTarget target, Sprite? icon) => PointingHands.AddTo(target);

    public override IWindowOpener AddOpener(
        WorldUIWindowDisplayer window, Transform place, Sprite icon, LocalPlayerTriggerEvents reach, IItemsSetter? storage)
    {
        var opener = PointingHands.AddOpener(window, place.Object, storage);
        // Only a campfire's window also seats the player. The position is read when the status
        // changes, not when the opener is made.
        if (window.windowType == InteractableWindowType.Campfire)
            opener.OnOpenStatusChanged += isSitting => RestAtFire(isSitting, window.Transform.Position);
        return opener;
    }

    public override StashGatherer AddStash(SceneObject root, PointerTarget target) => HandledThings.AddStash(root, target);

    public override void AddBellRope(SceneObject rope, StoryQuestStep step, Action ring) => HandledThings.AddBellRope(rope, step, ring);

    public override SceneObject AddFuel(SceneObject root, GeneratorController generator) => PouredFuel.Add(root, generator);

    public override void AddLevers(SceneObject bank, StoryQuestStep step, IReadOnlyList<SceneObject> stands) =>
        ThrownLevers.Add(bank, step, stands);

    public override void AddMissingPart(SceneObject machine, Model model, Item part, TopDownInteractQuestStepController fitting) =>
        FittedParts.Add(machine, model, part, fitting);

    public override void AddCodeEntry(SceneObject post, StoryQuestStep step, Keypad keypad) => PressedKeypads.Add(post, step, keypad);

    public override void AddHolds(ClimbingRoute route, Pose wall) => ClimbedWalls.Add(route, wall);

    public override void AddToLostItem(SceneObject item) => item.Require<PLMGrabbable>().KeepWithin(FurthestDrop);

    public override void AddDropOff(SceneObject ring, StoryQuestStep step, Item item) => CarriedThings.Add(ring, step, item);

    public override void AddToCreature(EnemyBody body)
    {
        // Measured from the middle, so the creature's radius is added to leave the same 0.6
        // outside any of them: a radius of 0.4 gives 1, and 0.9 gives 1.5.
        body.Root.Add(new ArmsLength { model = body.Model.Transform, parts = [body.Head, body.Chest], distance = body.Kind.Radius + 0.6f });
        body.Root.Add(new FirearmDamageHandler());
    }

    /// <summary>
    /// People have one fixed distance instead of a radius. The figure needs bones named Head and
    /// Chest.
    /// </summary>
    public override void AddToPerson(SceneObject root, SceneObject model, PlacedFigure figure) => root.Add(new ArmsLength
    {
        model = model.Transform, parts = [figure.Bones["Head"], figure.Bones["Chest"]], distance = 0.95f,
    });

    public override SlotWheelInput NewSlotWheelInput() => new VRButtonsItemWheelInput();

    public override void AddToSlotWheel(EquipmentSlotSelector wheel, Image middle)
    {
        wheel.hapticSender = wheel.Object.Add(new HandsHapticProxy());
        BodyHolsters.AddTo(wheel, middle);
    }

    private static void RestAtFire(bool isSitting, Vector3 fire)
    {
        // With no local player there is nobody to seat or to rouse.
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        if (!isSitting)
        {
            player.buffsEffectCollector.CancelRest();
            return;
        }

        // Reached only on opening. The player is settled round the fire first, and the rest begins
        // from that place.
        Elbowroom.SettleRound(fire, player);
        PlayerCoreParts.RestIfLocal(player);
    }
}
