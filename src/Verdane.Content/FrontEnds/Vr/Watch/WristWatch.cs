using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The watch that a player in a headset wears in place of bars on a screen.</summary>
internal static class WristWatch
{
    /// <summary>From the joint of the wrist towards the elbow, and from the arm's middle out to the face.</summary>
    private const float FromJoint = 0.006f;
    private const float FromMiddle = 0.041f;

    private const float Width = 0.058f;
    private const float Height = 0.046f;
    private const float Thickness = 0.011f;

    private static readonly Color Rubber = Color.Hex(0x23282B);

    /// <summary>Its face looks along +Z, and the arm goes along X behind it.</summary>
    private static readonly Model Body = new("Wrist watch", m =>
    {
        m.Box(Width + 0.007f, Height + 0.007f, Thickness, Palette.Gunmetal, 0.003f).At(0, 0, -Thickness / 2 - 0.0005f);
        m.Box(Width, Height, 0.002f, Color.Black).At(0, 0, -0.001f);
        m.Cylinder(0.004f, 0.005f, Palette.Steel).Turn(z: -90).At(Width / 2 + 0.0035f, 0.008f, -Thickness / 2);

        // Open, or its player would look down on a lid wherever the wrist bends.
        m.Pipe(0.034f, 0.03f, 0.032f, Rubber, 16).At(0, -0.016f, 0).Scale(1, 1, 0.8f).Turn(z: 90).At(0, 0, -FromMiddle);
    });

    public static void Add(PlayerDraft player)
    {
        var hands = player.Find<HandsController>();
        var watch = player.Walker.Child("Watch").Inactive();
        watch.Add(Body).CastsShadows = false;
        watch.Add(new WatchAncorSelector
        {
            leftHandAnchor = AddAnchor(hands.LeftHandGrabber, isLeft: true), rightHandAnchor = AddAnchor(hands.RightHandGrabber, isLeft: false),
        });
        watch.Add(new PlayerWatchHapticNotificationController
        {
            notificationAudioSource = watch.Add(new SoundSource { Clip = NoticeSounds.Watch }),
        });
        WatchFace.Add(watch, player, new Vector2(Width, Height));
        watch.OnLayer(VrLayers.Hand);
        player.Find<VRPlayerController>().localGameObjectsToSetup.Add(watch);
    }

    /// <summary>On the back of the wrist, to be read with the fingers pointing inwards.</summary>
    private static Transform AddAnchor(PLMHandGrabber hand, bool isLeft)
    {
        var outwards = isLeft ? Vector3.Left : Vector3.Right;
        var wrist = isLeft ? HandRig.Mirrored(HandForm.Wrist) : HandForm.Wrist;
        var anchor = hand.HandModel!.Object.Require<BoneTree>().Transforms[HandRig.Hand].Object.Child("WatchAnchor").Transform;
        anchor.SetLocal(wrist + outwards * FromMiddle + Vector3.Back * FromJoint, Quaternion.Look(outwards, Vector3.Down));
        return anchor;
    }
}
