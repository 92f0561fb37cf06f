/*
 * Builds the networked player for a headset in two passes. Add makes the skeleton: a root with the
 * controllers, a walker below it that carries the capsule, the body, the tracked rig and the
 * physics hands, and then the walking and teleporting parts, which are wired to one another. Link
 * adds what finds its partners by type on the draft, such as TwoHands, so it has to run after Add.
 * What belongs to the player's own view, like the board, the fade and the teleport line, is
 * gathered under player.Local.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Protocol;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The player in a headset: the body that walks, the tracked rig and the physics hands.</summary>
internal static class VrPlayerFrame
{
    public static void Add(PlayerDraft player)
    {
        var root = player.Root.OnLayer(LayerType.Player).Tagged(GameTags.Player);
        root.Add(new NetObject { WhenAuthorityLeaves = Succession.Never, Quota = Quotas.Players });
        // The walker moves, not the root: it has the capsule, the inputs and the tracked space,
        // and its transform is the one handed to the synchronizer below.
        var walker = root.Child("Walker").Tagged(GameTags.Player);
        // With its middle at 0.87 and half its height 0.85, the capsule spans 0.02 to 1.72 above
        // the walker's origin, so it starts just clear of the floor.
        var capsule = walker.Add(new CharacterCapsule
        {
            Height = 1.7f, Radius = 0.2f, Center = new(0, 0.87f, 0), StepHeight = 0.4f, SlopeLimit = 50,
        });
        walker.Add(new StepBlend());

        var body = walker.Child("Body");
        var models = PlayerModels.Add(body, isMenuModel: false).Controller;
        body.Add(new PlayerAnimatorEvents());
        body.Add(new MotionPlayer());

        // Made under the walker, so that head, controllers and hands travel along when it walks,
        // turns or teleports.
        var rig = new TrackedRig(walker);
        rig.Space.Object.Add(new StepBlend());
        var local = player.Local;
        HandControls.AddTo(local);
        WindowBoard.Add(local, rig.Head.Transform);

        // The left stick only walks. The right one both turns and teleports, so another binding
        // for one of these has to be weighed against the other.
        walker.Add(new GameControlsPLMPlayerInputs
        {
            IsMixedMovementEnabled = true,
            movementAxis = HandControls.Left.Primary2DAxis,
            turnAxis = HandControls.Right.Primary2DAxis,
            teleport = HandControls.Right.Primary2DAxis,
            teleportDev = HandControls.Right.Primary2DAxis,
        });
        // Both hands have to exist before either is set up further, because PassThrough takes the
        // other hand as its partner.
        var (left, right) = (new PhysicsHand(walker, rig.Left, PLMHandSide.Left), new PhysicsHand(walker, rig.Right, PLMHandSide.Right));
        left.PassThrough(right);
        left.ComeFree(rig.Head.Transform);
        right.ComeFree(rig.Head.Transform);
        HandTemplates.Dress(root, models, left.Look, right.Look);
        HandTemplates.AddRecorder(local, left.Look, right.Look);
        // The order matters from here on: the teleporter takes the walk as its Player, and the
        // controller below takes the walk too.
        var walk = AddWalk(walker, local, rig, left, right);
        var teleporter = AddTeleporter(walker, local, rig, walk, left, right);

        // AddController leaves the models and the teleporter unset, and they are filled in right
        // after. Until then the controller is incomplete and shouldn't be handed on.
        var controller = AddController(root, rig, walk, left, right);
        (controller.playerModelsController, controller.plmTeleporter) = (models, teleporter);
        // Everything put under local is reached through this one entry, so new parts for the
        // player's own view belong under local and need no entry of their own.
        controller.localGameObjectsToSetup = [local];
        root.Add(new PlayerPositionSynchronizer
        {
            characterController = capsule, playerController = controller, childsToSynchronize = [walker.Transform],
        });

        // Kept in a variable because VRPlayerDeath, two steps on, is given this same releaser.
        var releaser = root.Add(new PLMItemReleaser { playerController = controller });
        root.Add(new PLMItemToHandsSetter { playerController = controller });
        root.Add(new VRPlayerDeath { plmPlayerController = walk, plmTeleporter = teleporter, itemReleaser = releaser });
        SeenBody.Add(player, rig.Space, models, left, right);
        Company.Add(player, models, left, right);
    }

    /// <summary>
    /// Second pass, for parts that look up what Add has left on the draft. TwoHands, for one, finds
    /// the HandsController and VRPlayerController that AddController put on the root, and would
    /// have nothing to work with before.
    /// </summary>
    public static void Link(PlayerDraft player)
    {
        // Holsters come first because the archer's gear needs the trunk they return.
        var trunk = BodyHolsters.Add(player);
        AmmoPlaces.Add(player);
        HeldBows.AddArcher(player, trunk);
        FarReach.Add(player);
        PointingHands.Add(player);
        Comfort.Add(player);
        HeldFood.AddMouth(player);
        Legs.Add(player);
        WristWatch.Add(player);
        TwoHands.Add(player);
        SharedHands.Add(player);
        Lifebelt.Add(player);
        Company.HangName(player);

        // A headset doesn't show who is behind the player, so they need time to turn, and a blade only ever keeps one attacker busy.
        player.Find<AggroTarget>().shortestDeath = 20;
    }

    /// <summary>
    /// Puts the walking controller on the walker and ties it to head, controllers and hands. Only
    /// the fade goes under local. The caller passes the result on to the teleporter, the player
    /// controller and the death handling.
    /// </summary>
    private static PLMPlayerController AddWalk(SceneObject walker, SceneObject local, TrackedRig rig, PhysicsHand left, PhysicsHand right)
    {
        // The neck pivots are children of the head, 8 to 9 cm below and 6 to 7 cm behind the eyes,
        // so they swing with it. MaxFallSpeed caps a fall after about two seconds, as 20 / 9.81 is
        // roughly 2.
        var walk = walker.Add(new PLMPlayerControllerWithSliding
        {
            Camera = rig.Head.Transform,
            MaleNeckPivot = rig.Head.Child("MaleNeck").At(0, -0.09f, -0.07f).Transform,
            FemaleNeckPivot = rig.Head.Child("FemaleNeck").At(0, -0.08f, -0.06f).Transform,
            LeftControllerTransform = rig.Left.Transform,
            RightControllerTransform = rig.Right.Transform,
            CameraRig = rig.Space,
            LeftHand = left.Grabber,
            RightHand = right.Grabber,
            LeftJointHand = left.Joint,
            RightJointHand = right.Joint,
            MovementFade = HudPlaces.AddFade(local.Child("MovementFade")),
            RotationType = RotationType.Snap,
            GroundedLayerMask = CollisionLayers.Scenery,
            Gravity = 9.81f,
            MaxFallSpeed = 20,

            // The island is too wide for a stroll.
            MoveSpeed = 2,
        });
        // Walk and head collision point at each other, so the walk is built first and gets this
        // reference afterwards.
        walk.HeadCollision = rig.Head.Add(new PLMHeadCollision { Player = walk, LayerMask = CollisionLayers.Scenery });
        return walk;
    }

    /// <summary>
    /// Adds three components to the root that refer to the same hands, rig and walk. The
    /// initializer is created within the controller's own initializer, so it is on the root before
    /// the controller is.
    /// </summary>
    private static VRPlayerController AddController(
        SceneObject root, TrackedRig rig, PLMPlayerController walk, PhysicsHand left, PhysicsHand right)
    {
        var hands = root.Add(new HandsController
        {
            handDataLeft = left.Data,
            handDataRight = right.Data,
            leftHandController = rig.Left.Transform,
            rightHandController = rig.Right.Transform,
            LeftHandGrabber = left.Grabber,
            RightHandGrabber = right.Grabber,
        });
        var controller = root.Add(new VRPlayerController
        {
            cameraRig = rig.Space,
            handsController = hands,
            plmPlayerController = walk,
            plmInitializer = root.Add(new PlayerPLMComponentsInitializer
            {
                plmPlayerController = walk,
                cameraRig = rig.Space,
                handsController = hands,
                handAnimators = [left.Animator, right.Animator],
            }),
        });
        // Closes the circle: the controller needed the hands to be built, so the hands learn of
        // their controller only now.
        hands.playerController = controller;
        return controller;
    }

    private static PLMTeleporter AddTeleporter(
        SceneObject walker, SceneObject local, TrackedRig rig, PLMPlayerController walk, PhysicsHand left, PhysicsHand right)
    {
        // Used below as a mask of what to ignore, hence the inversion: only scenery and vehicles
        // stop the downward ray and the check whether the player fits. A vehicle can thus be in
        // the way, but is no place to land, since TeleportableLayers holds scenery alone.
        var passable = ~(CollisionLayers.Scenery | LayersConverter.GetLayerMask(LayerType.Vehicle));
        var teleporter = walker.Add(new PLMTeleporterWithCooldown
        {
            Camera = rig.Head.Transform,
            TeleportLineSourceLeft = rig.Left.Transform,
            TeleportLineSourceRight = rig.Right.Transform,
            LeftHand = left.Grabber,
            RightHand = right.Grabber,
            Player = walk,
            LineRenderer = local.Child("TeleportLine").Add(new LineVisual { StartWidth = 0.005f, EndWidth = 0.03f, Material = TeleportMarks.Light }),
            DownRenderer = local.Child("TeleportDrop").Add(new LineVisual { Width = 0.01f, Material = TeleportMarks.Light }),
            DownLineMaxLength = 3,
            TeleportMarker = TeleportMarks.Add(local),
            TeleportDistance = 8,
            CurveType = PLMTeleportCurve.Bezier,

            // The line begins one segment away from the hand. Longer ones would have it begin in mid-air.
            LineSegments = 50,
            BezierAngleOffsetCurve = Curve.Constant(1),
            LayerMask = CollisionLayers.Scenery,
            waterLayer = LayersConverter.GetLayerMask(LayerType.Water),
            DownRayIgnoreMask = passable,
            PlayerFitIgnoreLayerMask = passable,
            TeleportableLayers = CollisionLayers.Scenery,
            CheckDropDistance = true,
            CheckJumpDistance = true,
        });
        // Shares the teleporter, grabbers and joints with the parts above, so it can only be added
        // once the teleporter exists.
        walker.Add(new PLMTeleportCollisonHandler
        {
            Teleporter = teleporter,
            LeftHand = left.Grabber,
            RightHand = right.Grabber,
            LeftJointHand = left.Joint,
            RightJointHand = right.Joint,
            LayerMask = CollisionLayers.Scenery,
        });
        return teleporter;
    }
}
