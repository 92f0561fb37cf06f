using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has things fly into a hand that points at them and closes.</summary>
internal static class FarReach
{
    private const float Distance = 6;
    private const float Width = 1.6f;

    public static void Add(PlayerDraft player)
    {
        var hands = player.Find<HandsController>();
        var own = player.Find<VRPlayerController>().localGameObjectsToSetup;
        own.Add(Add(hands.LeftHandGrabber, hands.LeftHand));
        own.Add(Add(hands.RightHandGrabber, hands.RightHand));
        player.Root.Add(new HandTypeSetter { handTypesCompontents = player.FindAll<IHandType>() });
    }

    private static SceneObject Add(PLMHandGrabber hand, Transform controller)
    {
        // It meets nothing but things that can be taken.
        var root = controller.Object.Child("FarReach").Inactive().OnLayer(LayerType.PlayerSensor);
        root.Add(new BoxCollider { Center = new(0, 0, Distance / 2), Size = new(Width, Width, Distance), IsTrigger = true });
        var grabber = root.Add(new DistanceGrabber
        {
            HandGrabber = hand,
            GrabIndicator = HandSigns.AddRing(root, size: 2.5f),
            GrabBag = root.Add(new DistanceGrabRegion
            {
                grabOrigin = controller, handSide = hand.HandSide, layerMask = VrLayers.Graspable, MaxDistanceAllowed = Distance,
            }),
        });
        hand.ForceGrabber = grabber;
        hand.Require<VRHapticController>().forceGrabber = grabber;
        return root;
    }
}
