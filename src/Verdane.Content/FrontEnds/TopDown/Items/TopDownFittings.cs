using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>
/// From above, things are picked out by a pointer target or the automatic aim, an item is aligned to the hand that the animation moves,
/// and what is small is shown enlarged.
/// </summary>
internal sealed class TopDownFittings : Fittings
{
    private const float HeadshotWidth = 0.17f;

    /// <summary>
    /// A creature with a trunk thinner than this, in metres, is hardly ever hit, so it gets a wider volume to be shot in.
    /// </summary>
    private const float SmallRadius = 0.3f;

    public override Vector3 PlaceNameOffset => new(0, 0, -1.1f);

    public override float Enlarged(float factor) => factor;

    public override float EffectScale => 1;

    public override float HitFlash => 0.6f;

    /// <summary>A swing that is only pressed has a direction, but no speed.</summary>
    public override float ReelingSwing => 0;

    public override float LeastWarning(float reach) => 0;

    public override float LungeShare => 1;

    public override float MarkScale => 1;

    public override float DistanceInView => 1.2f;

    /// <summary>The camera is always about as far away.</summary>
    public override float MarksKeepSizeFrom => float.PositiveInfinity;

    public override float ScaleOf(Model model, float enlargement) => enlargement;

    public override void AddToItem(ItemBehavior item, Transform grip) =>
        item.Object.Add(new TopDownItemGrabPoints { rightHandPoint = grip });

    public override void AddToCollectable(CollectableBehavior item, BoxCollider solid)
    {
        var collectible = new TopDownCollectible
        {
            collectible = item, grabbableRigidbody = item.itemPhysicsController.Body, colliders = [solid],
        };
        AddToTarget(item.Object.Add(collectible), Icons.Hand);
    }

    public override void AddToGun(GunParts gun)
    {
        var root = gun.Root;
        AnimatedGuns.Add(gun);

        // The game aims and the button is held, so a gun that waited for another press would leave its owner standing there.
        gun.Gun.continuousUse = true;
        root.Require<TopDownItemGrabPoints>().leftHandPoint = gun.OffHand;
        root.Add(new TopDownGunController { firearmBehavior = gun.Gun, bulletsController = gun.Gun.bulletsShootingController });
        root.Add(new TopDownGunImpulseController { firearmBehavior = gun.Gun, impulseSource = Jolt(root, 0.04f * gun.Design.Kick) });
    }

    public override void AddBlows(MeleeParts melee)
    {
        var weapon = TopDownBlades.Add(melee);
        melee.Root.Add(new TopDownMeleeWeaponImpulseController
        {
            meleeBehaviour = weapon, impulseSource = Jolt(melee.Root, melee.Design.Interval * 0.12f),
        });
    }

    public override void AddToBow(BowParts bow) => TopDownBows.Add(bow);

    public override IEdibleFiller AddFilling(SceneObject barrel, RandomSoundPlayer sounds, float waterHeight)
    {
        var filler = new TopDownWaterBarrelController
        {
            fillAudioEmiter = sounds.audioEmiter,
            fillSoundsPlayer = sounds,
            triggerEvents = barrel.AddPlayerZone(radius: 2.6f),
            percentageToRefillInStep = 0.1f,
            refillStepInSeconds = 0.3f,
        };
        barrel.AddUsable(filler, "TopDown_WaterBarrel", Icons.Tap, InteractionType.None, waterHeight);
        return filler;
    }

    public override void AddToBreakable(DestructibleController thing) =>
        thing.Object.Add(new TopDownBreakableTarget { shootTarget = thing.effectOrigin });

    public override void AddThrowTarget(SceneObject mark, Item thrown) =>
        mark.Add(new TopDownBreakableTarget { shootTarget = mark.Transform, thrownItem = thrown });

    public override void AddToExplosion(ExplosionController explosion) =>
        explosion.Object.Add(new ExplosionCameraShakeController
        {
            explosionController = explosion,
            randomImpulseSource = Jolt(explosion.Object, 0.5f),
            maxExplosionImpulseRange = 4 * explosion.explosionDamageController.Radius,
        });

    public override void AddToSkewer(ItemBehavior skewer, Transform tip) =>
        skewer.Object.Add(new TopDownAttachPoint { attachmentPoint = tip });

    /// <summary>The screen of a thing in the hand is far too small to read from above, so it is shown on the HUD.</summary>
    public override void AddScreen(SceneObject screen, StackLayout content) =>
        screen.Hud(HudOrders.HeldItem, content.Docked(Dock.Bottom).Shifted(0, 150));

    public override void AddToTreasureHint(ItemBehavior hint) => hint.Object.Add(new TopDownTreasureHintItem { itemBehaviour = hint });

    public override FishingRodController AddFishing(TackleParts tackle) => tackle.Rod.Add(new TopDownFishingRodController
    {
        fishingHook = tackle.Hook, fishingRodCast = tackle.Cast, rodEnd = tackle.Tip,
    });

    public override IMetalDetectorGroundDetection AddGroundDetection(SceneObject detector) =>
        detector.Add(new TopDownMetalDetectorGroundDetection());

    public override void AddToWriting(SceneObject writing, float distance) =>
        writing.Add(new HangingSign { distance = distance, room = new Vector2(110, 28) });

    public override void AddToTarget(PointerTarget target, Sprite? icon) =>
        target.Object.Add(new PointerTargetInteractionDisplayInfo { interactionIcon = icon });

    public override IWindowOpener AddOpener(
        WorldUIWindowDisplayer window, Transform place, Sprite icon, LocalPlayerTriggerEvents reach, IItemsSetter? storage)
    {
        var opener = window.Object.Add(new TopDownOpenUIWindowInteractable
        {
            customTransform = place, uiWindowDisplayer = window, localPlayerTriggerEvents = reach,
        });
        if (storage is not null)
        {
            opener.interactableLocker =
                window.Object.Add(new TopDownStorageItemsProxy { openUIWindowInteractable = opener, itemsSetter = storage });
        }

        AddToTarget(opener, icon);
        return opener;
    }

    public override SceneObject? AddFuel(SceneObject root, GeneratorController generator)
    {
        TippedCan.Add(root, generator);
        return null;
    }

    public override void AddLevers(SceneObject bank, StoryQuestStep step, IReadOnlyList<SceneObject> stands) =>
        TopDownDeeds.AddLevers(bank, step, stands);

    public override void AddCodeEntry(SceneObject post, StoryQuestStep step, Keypad keypad) => TopDownDeeds.AddCodeEntry(post, step, keypad);

    public override void AddDropOff(SceneObject ring, StoryQuestStep step, Item item) =>
        ring.Add(new TopDownDetectQuestItemInAreaController { questStep = step, itemToProgressStep = item });

    public override void AddToCampfire(SceneObject fire, LocalPlayerTriggerEvents area) =>
        fire.Add(new TopDownCampfireBakingTargetSetter { fire = fire.Transform, triggerEvents = area });

    public override void AddAimPoint(SceneObject owner, Transform point) => owner.Add(new TopDownShootTarget { shootTarget = point });

    public override void AddToEnemy(EnemyAssembly enemy)
    {
        enemy.Root.Add(new TopDownShootTargetEnemy
        {
            enemy = enemy.Enemy, shootTarget = enemy.Body.Chest, shootTargetCollider = enemy.Trunk,
        });

        // Shot comes down on what runs along the ground, and most of it would only hit the earth around.
        var trunk = enemy.Trunk;
        if (trunk.Radius < SmallRadius)
        {
            var surround = enemy.Root.Child("Surround").OnLayer(LayerType.HitBox).Add(new CapsuleCollider
            {
                Radius = 2 * SmallRadius, Height = trunk.Height, Axis = trunk.Axis, Center = trunk.Center, IsTrigger = true,
            });
            enemy.AddHitBox(surround, SimplifiedBodyPart.Chest);
        }
    }

    /// <summary>A well-centred shot counts as one to the head.</summary>
    public override void AddHeadshots(EnemyAssembly enemy) => enemy.Root.Add(new TopDownHeadshotController
    {
        shootTarget = enemy.Root.Require<TopDownShootTarget>(), headHitbox = enemy.Skull, headshotWidth = HeadshotWidth,
    });

    private static CameraRandomImpulseSource Jolt(SceneObject root, float strength) => root.Add(new CameraRandomImpulseSource
    {
        xShake = (-strength, strength), yShake = (-strength, strength), zShake = (-strength, strength),
    });
}
