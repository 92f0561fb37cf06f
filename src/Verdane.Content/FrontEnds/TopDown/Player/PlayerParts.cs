/*
 * Completes a top-down player whose core already stands on the draft. The constructor looks up the
 * shared controllers there and creates the movement and animator components, which stay unattached
 * until their references are set. AddAll then runs the steps for combat, movement, animation, item
 * handling, senses, ragdoll and hit shapes, and these read each other's results through this
 * object and the player controller. What belongs to the player's own copy hangs under Local, the
 * rest under Root and Body.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Adds the top-down player's parts, once the shared core is there for them to refer to.</summary>
internal sealed class PlayerParts(PlayerDraft draft)
{
    public PlayerDraft Draft { get; } = draft;

    public SceneObject Root => Draft.Root;

    /// <summary>
    /// Looked up while the object is constructed, like the three below, so the core has to be on
    /// the draft before then.
    /// </summary>
    public TopDownPlayerController Controller { get; } = draft.Find<TopDownPlayerController>();

    public InventoryController Inventory { get; } = draft.Find<InventoryController>();

    public PlayerAnimatorEvents AnimatorEvents { get; } = draft.Find<PlayerAnimatorEvents>();

    public PlayerModelsController Models { get; } = draft.Find<PlayerModelsController>();

    /// <summary>
    /// AddAnimator refers to this instance, and AddMovement attaches it to Root once its references
    /// and modes are set.
    /// </summary>
    public TopDownPlayerMovement Movement { get; } = new();

    /// <summary>
    /// Baking, fishing and the aligners keep this same instance. AddActivities passes it on before
    /// AddAnimator has filled it in, so its fields are still unset at that point.
    /// </summary>
    public TopDownPlayerAnimatorController Animator { get; } = new();

    public SceneObject Body => AnimatorEvents.Object;

    public SceneObject Local { get; } = draft.Local;

    /// <summary>
    /// The order matters. AddActivities sets the baking and fishing controllers that AddMovement
    /// and AddHands read back from Controller, and AddRagdoll takes the animator that AddAnimator
    /// has set.
    /// </summary>
    public void AddAll()
    {
        AddActivities();
        // Arguments are evaluated first, so combat is added before Movement has its references;
        // the aim mode it returns becomes one of the movement modes.
        AddMovement(PlayerCombat.Add(this));
        AddAnimator();
        AddHands();
        AddSenses();
        AddRagdoll();
        AddShootTarget();
        PlayerSoundParts.AddVoice(Draft, new TopDownVoiceChat());
        // Local is marked active for the player's own copy and inactive for others, so the
        // sensors, the stamina consumers and the heading arrow beneath it go with the own copy.
        Root.Add(new PlayerHierarchySetuper
        {
            objectToSetup = [new(Local.Transform, Root.Transform, activeForLocal: true, Root.Transform, activeForNonlocal: false)],
        });
        Controller.onAimInput += ZoomWhileAiming;
    }

    /// <summary>
    /// Makes a trigger of the given radius 0.8 above the origin of Local and returns its object, so
    /// that the detecting component can sit on the same object as the trigger.
    /// </summary>
    public SceneObject Sensor(string name, float radius)
    {
        var sensor = Local.Child(name).At(0, 0.8f, 0).OnLayer(LayerType.PlayerSensor);
        sensor.AddTrigger(radius);
        return sensor;
    }

    private static void ZoomWhileAiming(bool isAiming)
    {
        var zoom = CameraController.Instance.PlayerCameraAnimationController;
        if (isAiming)
            zoom?.StartZoom();
        else
            zoom?.ForceCancelZoom();
    }

    private void AddActivities()
    {
        // The nested Root.Add puts the seat on the root before the baking controller that holds
        // it. AddMovement later fetches the seat with Require.
        Controller.bakingController = Root.Add(new TopDownBakingController
        {
            seat = Root.Add(new FireSeat { player = Controller }),
            playerController = Controller,
            playerAnimatorController = Animator,
            animatorEvents = AnimatorEvents,
            cookingRequiredItem = GameItems.Skewer,
        });
        Controller.fishingController = Root.Add(new TopDownFishingController
        {
            playerController = Controller,
            inventoryController = Inventory,
            animatorController = Animator,
            animatorEvents = AnimatorEvents,
        });
        Root.Add(new TopDownItemsConsumer { playerController = Controller, inventoryController = Inventory });
    }

    private void AddMovement(TopDownAimMovementMode aimMode)
    {
        // The sprint controller was put on the draft before Movement existed, so its references
        // are filled in now.
        var sprint = Draft.Find<TopDownSprintController>();
        sprint.playerController = Controller;
        sprint.playerMovement = Movement;
        sprint.staminaController = Draft.Find<StaminaController>();
        sprint.sprintBlockingWeapons = [WeaponTypes.Rifle, WeaponTypes.Shotgun, WeaponTypes.SniperRifle];
        sprint.sprintBlockingUseTypes = [AnimationUseType.MetalDetector];

        var toFire = new TopDownBakingMovement
        {
            playerController = Controller,
            bakingController = Controller.BakingController,
            seat = Controller.Require<FireSeat>(),
            movemnetSpeed = PlayerLegs.WalkingPace,
        };
        Movement.playerController = Controller;
        Movement.characterController = Controller.characterController;
        Movement.animatorController = Animator;
        Movement.defaultMode = Root.Add(new TopDownStandardMovementMode
        {
            sprintController = sprint,
            interacter = Draft.Find<PlayerInteracter>(),
            rotationSpeed = 20,
            accelerationSpeed = 24,
        });
        Movement.movementModes = [Root.Add(toFire), aimMode];
        Root.Add(Movement);

        var marks = Local.Child("Heading");
        var arrow = AimingAids.Show(marks.Child("Arrow"), AimingAids.HeadingArrow, Color.White.WithAlpha(0.4f));
        marks.Add(new TopDownDirectionIndicator
        {
            playerMovement = Movement,
            indicatorsParent = marks.Transform,
            arrowPivot = arrow.Transform,
            lerpSpeed = 18,
        });
        Local.Add(new PlayerStaminaConsumersController
        {
            staminaController = sprint.staminaController,
            staminaConsumers = [Local.Add(new TopDownSprintStaminaConsumer
            {
                sprintController = sprint,
                bonusType = BonusType.SprintStaminaCostReduction,
            })],
        });
    }

    private void AddAnimator()
    {
        Animator.playerController = Controller;
        Animator.animator = Body.Require<MotionPlayer>();
        Animator.animEvents = AnimatorEvents;
        Animator.animatorsForItemTypes = PlayerGraphs.ByWeapon;
        Animator.metalDetectorOverride = PlayerGraphs.MetalDetector;
        Animator.movementComponent = Movement;
        Animator.inventoryController = Inventory;
        Animator.sprintController = Draft.Find<TopDownSprintController>();
        Animator.animationSpeedModifierController = Draft.Find<TopDownAnimatorSpeedModifiersController>();
        Animator.spineTransform = Draft.Find<BoneTree>()[BodyBone.Spine];
        Animator.hideZoomingAimDelay = 0.45f;
        Animator.weaponTypesWithAnimationDelay = [WeaponTypes.Melee, WeaponTypes.Bow];
        Body.Add(Animator);
        Body.Add(new PlayerAnimatorSync { playerIdentity = Draft.Find<PlayerIdentity>() });
        Local.Add(new ReloadIndicatorController { topDownPlayerAnimatorController = Animator });
    }

    private void AddHands()
    {
        var setter = Draft.Find<TopDownItemToHandsSetter>();
        setter.inventoryController = Inventory;
        setter.animatorController = Animator;
        setter.itemPositionAdjuster = Body.Add(new TopDownItemInHandAligner
        {
            inventoryController = Inventory,
            defaultAligner = Aligner(new TopDownItemBehaviourAligner()),
            itemAligners =
            [
                Aligner(new TopDownFirearmAligner()),
                Aligner(new TopDownMeleeAligner { animatorEvents = AnimatorEvents }),
                Aligner(new TopDownThrowableAligner()),
                Aligner(new TopDownTwoHandsItemAligner { fishingController = Controller.FishingController }),
                Aligner(new TopDownBowAligner()),
            ],
        });
        Draft.Find<TopDownItemReleaser>().inventoryController = Inventory;
        Root.Add(new TopDownHandSynchronizer { inventoryController = Inventory });
    }

    /// <summary>
    /// Sets what the aligners share and attaches them to Body. References that only some kinds
    /// need, such as the fishing controller, are set by the caller beforehand.
    /// </summary>
    private InHandAligner Aligner(InHandAligner aligner)
    {
        aligner.playerController = Controller;
        aligner.modelsController = Models;
        aligner.playerAnimatorController = Animator;
        return Body.Add(aligner);
    }

    /// <summary>
    /// Two nested ranges: a thing 3 away is inside Sight, with its radius of 7, but outside Reach,
    /// with 1.7. The manager needs the detector, and the highlighter needs both, which sets the
    /// order.
    /// </summary>
    private void AddSenses()
    {
        var detector = Sensor("Sight", radius: 7).Add(new PointerTargetDetector
        {
            playerController = Controller,
            itemsViewBlockerLayers = LayersConverter.GetLayerMask(LayerType.WorldCollision),
            secondCastTargetOffset = new(0, 0.9f, 0),
            rayCheckOffset = Vector3.Zero,
        });
        var manager = Sensor("Reach", radius: 1.7f).Add(new TopDownPointerTargetsManager
        {
            playerController = Controller,
            pointerTargetDetector = detector,
        });
        Local.Child("Highlights").Add(new ObjectsHighlighter { pointerTargetDetector = detector, pointerTargetsManager = manager });
    }

    private void AddRagdoll()
    {
        var bones = Draft.Find<BoneTree>();
        var limbs = HumanRagdoll.Add(bones);
        foreach (var model in Draft.FindAll<CharacterModel>())
            model.Hitboxes.AddRange(limbs.Select(limb => limb.Collider));
        // The knock-back acts on the second limb, so the order in which HumanRagdoll.Add returns
        // the limbs matters: a new limb put in front would shift the push to another body.
        var ragdoll = Body.Add(new PlayerRagdollController
        {
            playerController = Controller,
            animator = Animator.Animator,
            bonesRoot = bones.Transform,
            pelvis = bones[BodyBone.Hips],
            konckBackRigidbody = limbs[1].Rigidbody,
            ragdollColliders = limbs,
        });
        // PlayerHealth is looked up and subscribed to when the setup event fires, not while the
        // parts are being put together.
        Controller.OnPlayerSetup.Wire(() => Draft.Find<PlayerHealth>().OnDeath += ragdoll.OnDeath);
    }

    /// <summary>What a rival's shots hit. The capsule that walks stays up when the player falls, so it would not do.</summary>
    private void AddShootTarget()
    {
        // The trunk matches the walking capsule in height and centre, and its radius of 0.34 is
        // 0.01 larger. Its collider starts disabled.
        var trunk = Root.Child("Trunk").At(0, 0.92f, 0).OnLayer(LayerType.HitBox).Tagged(GameTags.Player);
        var target = Root.Add(new TopDownShootTargetPlayer
        {
            playerController = Controller,
            shootTarget = Draft.Find<BoneTree>()[BodyBone.Chest],
            shootTargetCollider = trunk.Add(new CapsuleCollider { Radius = 0.34f, Height = 1.8f, Enabled = false }),
        });
        // Needs a hitbox for the head on the draft; the first one found is used.
        Root.Add(new TopDownHeadshotController
        {
            shootTarget = target,
            headHitbox = Draft.FindAll<BodyPartHitbox>().Find(hitbox => hitbox.BodyPart == SimplifiedBodyPart.Head)!.Collider,

            // The aim assist always points at the chest, so only its sway makes the difference.
            headshotWidth = 0.01f,
        });
    }
}
