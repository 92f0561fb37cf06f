/*
 * Fits the player's model with a solver that follows a neck target under the camera and a wrist
 * target on each physical hand, and with components that move its legs as the walker goes. Build
 * runs once, through the static Add, and the instance only carries the shared parts from step to
 * step. The targets are made first because the solver takes them, and the teleport handler is
 * passed on to Share, which wires it a second time. The rig, hands, models and teleporter must
 * exist beforehand.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The body that friends and mirrors show: it wears the player's head and hands, and walks as they go.</summary>
internal sealed class SeenBody
{
    /// <summary>From between the eyes to the joint on which the head turns.</summary>
    private static readonly Vector3 EyesToNeck = new(0, -0.11f, -0.09f);

    /// <summary>
    /// Used as a mask: its complement is what the owner still sees, so a head part that is missing
    /// here would show in front of the owner's own eyes.
    /// </summary>
    private const BodyPart Head = BodyPart.bodyHead | BodyPart.headEyesArea | BodyPart.headHair | BodyPart.hatHair
        | BodyPart.baseballHatHair | BodyPart.witchHatHair | BodyPart.facialHair;

    private static readonly OutfitType[] OnHead =
        [OutfitType.head, OutfitType.hair, OutfitType.beard, OutfitType.moustache, OutfitType.goatee, OutfitType.sideburns];

    private readonly PlayerDraft player;
    private readonly PLMCameraRig rig;
    private readonly PlayerModelsController models;
    private readonly PhysicsHand left;
    private readonly PhysicsHand right;

    private SeenBody(PlayerDraft player, PLMCameraRig rig, PlayerModelsController models, PhysicsHand left, PhysicsHand right) =>
        (this.player, this.rig, this.models, this.left, this.right) = (player, rig, models, left, right);

    public static void Add(PlayerDraft player, PLMCameraRig rig, PlayerModelsController models, PhysicsHand left, PhysicsHand right) =>
        new SeenBody(player, rig, models, left, right).Build();

    private void Build()
    {
        var neck = AddNeck();
        var solver = models.Object.Add(new TrackedBody
        {
            Head = neck, LeftHand = WristOf(left), RightHand = WristOf(right), Footholds = CollisionLayers.Scenery,
        });
        models.Object.Add(new PlayerIKUpdater { vRIK = solver });
        models.Object.Add(
            new VRIKSettingsChanger { vrIK = solver, vrIKSettingsMine = new(0.4f, 25, 0.6f), vrIKSettingsNotMine = new(0.4f, 25, 0.6f) });
        var teleports = models.Object.Add(new PLMVRIKTeleportHandler());
        // This covers the player's own teleports. Share wires the same handler to jumps of the
        // synchronized position.
        player.Find<PLMTeleporter>().AfterTeleport.Wire(teleports.AfterTeleport);
        AddLegs();
        AlignForearms();
        HideHandsAndForearms();
        HideHeadFromOwner();
        player.Root.Add(new SimplifiedPlayerHiboxController
        {
            capsule = player.Find<CharacterCapsule>(), cameraRig = rig, handGrabbers = [left.Grabber, right.Grabber],
        });
        Share(teleports);
    }

    /// <summary>
    /// The target is a child of the camera, so it turns with the head and the offset swings along
    /// with it. The limiter sits on the target itself and compares it with the model's head bone,
    /// which is why the models need their BoneTree by now.
    /// </summary>
    private Transform AddNeck()
    {
        var neck = rig.Camera.Object.Child("Neck").At(EyesToNeck);
        neck.Add(new VRIKHeadTargetHeightLimiter
        {
            trackedHead = rig.Camera,
            playerModelRoot = models.Transform,
            playerModelHead = models.Require<BoneTree>()[BodyBone.Head],
            ownSetback = 0.08f,
            friendsSetback = 0.04f,
        });
        models.Object.Add(new PlayerModelPositionAdjuster { headTransform = neck.Transform });
        return neck.Transform;
    }

    /// <summary>
    /// The foot placement and the walking animation work on the same MotionPlayer. The owner gets
    /// the silent animator and everybody else the full graph.
    /// </summary>
    private void AddLegs()
    {
        var legs = models.Require<MotionPlayer>();
        models.Object.Add(new FootIKController { animator = legs, ikCollision = CollisionLayers.Scenery, feetHeightOffset = HumanRig.AnkleY });
        models.Object.Add(new XRPlayerAnimatorController
        {
            rotationToAnimatorParameterDivider = 60,
            maxRotationSpeed = 3,
            minRotationToRotate = 0.15f,
            calculationTime = 0.15f,
            speedAnimatorMultiplier = 0.15f,
            speedAnimationToAdd = 0.75f,
            speedMinMax = (0.8f, 1.1f),
            blendTreeWalkingDivisor = BodyMoves.WalkingDivisor,
            animator = legs,
            animatorLocal = BodyMoves.Silent,
            animatorNotLocal = BodyMoves.Graph,
            positionTarget = player.Walker.Transform,
            player = player.Find<VRPlayerController>(),
            playerModelsController = models,
        });
    }

    /// <summary>
    /// A bone's local position is its offset from its parent, so the length of the forearm bone's
    /// offset is the upper arm, and that of the hand bone's is the forearm. Only the left arm is
    /// measured, and its lengths stand for both, so the skeleton has to be symmetrical.
    /// </summary>
    private void AlignForearms()
    {
        var bones = models.Require<BoneTree>();
        models.Object.Add(new ForearmAligner
        {
            leftForearm = left.Look.Elbow, rightForearm = right.Look.Elbow,
            leftElbow = bones[BodyBone.LeftForearm], rightElbow = bones[BodyBone.RightForearm],
            upperArmLength = bones[BodyBone.LeftForearm].LocalPosition.Length(),
            forearmLength = bones[BodyBone.LeftHand].LocalPosition.Length(),
        });
    }

    /// <summary>
    /// The two outfit lists are complements: a type that is added to OutfitType stays visible to
    /// the owner unless it is also put into OnHead.
    /// </summary>
    private void HideHeadFromOwner() => player.Root.Add(new LocalPlayerLayerChanger
    {
        playerModelsController = models,
        localyVisibleBodyParts = ~Head,
        localyInvisibleBodyParts = Head,
        localyVisibleOutfitParts = [.. Enum.GetValues<OutfitType>().Except(OnHead)],
        localyInvisibleOutfitParts = OnHead,
    });

    /// <summary>Where the body's own hand has to be for the hand that everybody sees.</summary>
    private static Transform WristOf(PhysicsHand hand)
    {
        var isLeft = hand.Grabber.HandSide == PLMHandSide.Left;
        // The wrist hangs beside the elbow on the drawn hand, and so moves with what is seen
        // rather than with the controller. HandForm.Wrist is given for the right hand and mirrored
        // for the left.
        var wrist = hand.Look.Elbow.Parent!.Object.Child("Wrist").At(isLeft ? HandRig.Mirrored(HandForm.Wrist) : HandForm.Wrist);
        // The inverse takes the grip's rotation back out, so that the body's hand bone lines up
        // with the drawn hand.
        wrist.Transform.LocalRotation = HumanRig.GripRotation.Inverted;
        return wrist.Transform;
    }

    /// <summary>The bare ones, and gloves. Sleeves stay, and the better hands come out of them.</summary>
    private void HideHandsAndForearms()
    {
        // Meshes are matched by object name, so these names must agree with those that the models
        // are built with. A garment counts only if it hides exactly the hands.
        var gloves = Wardrobe.All.Where(garment => garment.Hides == BodyRegion.Hands).Select(garment => garment.Name);
        string[] names = [$"Body{BodyRegion.Hands}", $"Body{BodyRegion.Forearms}", .. gloves];
        // Inactive visuals are included, or the hands would come back when another model or
        // garment is switched on.
        foreach (var visual in models.Object.GetAllInChildren<SkinnedVisual>(includeInactive: true))
        {
            if (names.Contains(visual.Object.Name))
                visual.Mesh = null;
        }
    }

    private void Share(PLMVRIKTeleportHandler teleports)
    {
        var (root, walker) = (player.Root, player.Walker.Transform);
        // The threshold is a squared distance: 2.25 stands for a move of 1.5.
        var sync = root.Add(new PlayerTransformSynchronizer { target = walker, minSqrDistanceToTeleport = 2.25f });
        sync.Jumped.Wire(teleports.AfterTeleport);
        root.Add(new CameraOffsetSynchronizer { cameraRig = rig });
        root.Add(new FingersSynchronizer { leftHandAnimator = left.Animator, rightHandAnimator = right.Animator });
        // The head and hands are shared relative to the walker, whose own position the
        // synchronizer above sends. They therefore stay in place on the body while it moves or
        // jumps.
        foreach (var part in (SceneObject[])[rig.Camera.Object, left.Grabber.Object, right.Grabber.Object])
            part.Add(new NetTransform { Space = walker });
    }
}
