/*
 * Gives each hand an inactive trigger box that stretches ahead of its controller, with a
 * DistanceGrabber, a grab region, a ring and a beam on it. The public Add makes both grabbers
 * first, because the death component and the interactor lists that follow refer to both. Each
 * grabber and its PLMHandGrabber end up pointing at each other. The hands must already be on the
 * player, along with their haptic controllers.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has things fly into a hand that points at them and closes.</summary>
internal static class FarReach
{
    private const float Width = 1.6f;
    private const float GripDistance = 0.16f;

    public static void Add(PlayerDraft player)
    {
        var hands = player.Find<HandsController>();
        var (left, right) = (Add(player, hands.LeftHandGrabber, hands.LeftHand), Add(player, hands.RightHandGrabber, hands.RightHand));
        player.Root.Add(new HandTypeSetter { handTypesCompontents = player.FindAll<IHandType>() });
        var death = player.Find<VRPlayerDeath>();
        (death.leftHandForceGrabber, death.rightHandForceGrabber) = (left, right);
        // The two lists differ only in their Grabber entry: the right-handed one names the right
        // grabber there, the left-handed one the left. Both grabbers stand under Default in either
        // list.
        player.Local.Add(new PlayerInteractorManager
        {
            rightHandedInteractors = Interactors(left, right, better: right),
            leftHandedInteractors = Interactors(left, right, better: left),
            leftHandItemDetector = AddDetector(player, hands.LeftHandGrabber),
            rightHandItemDetector = AddDetector(player, hands.RightHandGrabber),
        });
    }

    /// <summary>While the other hand is by a grip, the better one can still reach out. Beams work panels whenever they are on one.</summary>
    private static List<InteractorData> Interactors(DistanceGrabber left, DistanceGrabber right, DistanceGrabber better) =>
    [
        new(InteractorType.Default, left), new(InteractorType.Default, right),
        new(InteractorType.Grabber, better),
        new(InteractorType.UIPointer),
    ];

    private static ItemDetector AddDetector(PlayerDraft player, PLMHandGrabber hand)
    {
        var detector = hand.Object.Child("GripDetector");
        detector.Layer = VrLayers.Hand;
        detector.Add(new SphereCollider { Radius = GripDistance, IsTrigger = true });
        return detector.Add(new ItemDetector { inventory = player.Find<InventoryController>(), hand = hand, Enabled = false });
    }

    private static DistanceGrabber Add(PlayerDraft player, PLMHandGrabber hand, Transform controller)
    {
        // It meets nothing but things that can be taken.
        var root = controller.Object.Child("FarReach").Inactive().OnLayer(LayerType.PlayerSensor);
        // The box is centred half the reach ahead, so it starts at the controller and ends at the
        // full reach, 1.6 wide and 1.6 high all the way.
        var reach = Vector3.Forward * DistanceGrabber.Reach;
        root.Add(new BoxCollider { Center = reach / 2, Size = reach + new Vector3(Width, Width, 0), IsTrigger = true });
        var grabber = root.Add(new DistanceGrabber
        {
            HandGrabber = hand,
            HapticsDuration = 0,
            GrabIndicator = HandSigns.AddRing(root, size: 2.5f),
            Laser = AddBeam(root.Child("Beam")),
            GrabBag = root.Add(new DistanceGrabRegion
            {
                RayCastOrigin = controller,
                handSide = hand.HandSide,
                LayerMask = VrLayers.Graspable,
                MaxDistanceAllowed = DistanceGrabber.Reach,
            }),
        });
        // The hand and its haptic controller both need this link back. The grabber's own haptics
        // have a duration of zero.
        hand.ForceGrabber = grabber;
        hand.Require<VRHapticController>().forceGrabber = grabber;
        // The object was made inactive above, so it has to be in this list to be set up with the
        // player's other local objects.
        player.Find<VRPlayerController>().localGameObjectsToSetup.Add(root);
        return grabber;
    }

    private static PLMForceGrabberLaser AddBeam(SceneObject beam)
    {
        beam.Add(new LineVisual
        {
            Enabled = false, Material = TeleportMarks.Light, StartWidth = 0.006f, EndWidth = 0.04f, StartColor = Theme.Gold, EndColor = Theme.Gold,
        });
        return beam.Add(new PLMForceGrabberLaser());
    }
}
