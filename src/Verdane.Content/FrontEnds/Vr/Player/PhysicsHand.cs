using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A solid hand that follows its controller, and takes what it touches.</summary>
internal sealed class PhysicsHand
{
    private const float Reach = 0.11f;

    /// <summary>Nothing tells the hand that what it touched was put elsewhere, as when a weapon is drawn from its holster by a key.</summary>
    private const float LosingDistance = 0.25f;

    private static readonly Vector3 PalmSize = new(2 * HandForm.PalmThickness, 0.08f, 0.085f);

    private readonly BoxCollider solid;

    public PhysicsHand(SceneObject root, SceneObject controller, PLMHandSide side)
    {
        var isLeft = side == PLMHandSide.Left;
        var hand = root.Child($"{side}Hand");
        hand.Add(new Body
        {
            Mass = 1, HasGravity = false, IsInterpolated = true, IsContinuous = true,

            // Or a hand that reaches for a can would knock it over, and whoever comes close would push its weapon aside.
            PassesThrough = LayersConverter.GetLayerMask(LayerType.Item) | CollisionLayers.Creatures,
        });

        solid = hand.Add(new BoxCollider { Center = new(isLeft ? -HandForm.Depth : HandForm.Depth, 0, -0.012f), Size = PalmSize });

        var model = hand.Child("Model");
        Look = HandTemplates.AddTo(model, isLeft);

        var palm = hand.Child("Grasp");
        palm.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        Grabber = hand.Add(new PLMHandGrabber
        {
            HandSide = side,

            // The haptic controller below does it as strongly as the player likes.
            HapticsDuration = 0,
            PullingSettings = HandSettings.IntoHand,
            GrabBag = palm.Add(new PLMTriggerGrabbableBag { MaxDistanceAllowed = LosingDistance }),
            HandModel = model.Transform,
            HandAnimator = Animator,
            PhysicsPoser = Animator.PhysicsPoser,
            HoverPoser = HandTemplates.AddFree(hand.Child("Reaching"), HandPoses.Hover),
            JointAnchor = hand.Child("Anchor").Transform,
            RaycastOrigin = palm.Transform,
            RaycastLayermask = VrLayers.Graspable,
            TrackedController = controller.Transform,
            ApplyLayerExceptionMask = LayerMask.Of(VrLayers.Finger),
        });
        AddWeight(hand, side);
        AddSigns(hand);
        hand.Add(new VRHapticController { grabberBase = Grabber, HoverAmplitude = 0.1f, GrabAmplitude = 0.4f, ReleaseAmplitude = 0.15f });
        var target = new HandTarget(controller);
        Joint = hand.Add(new PLMJointHand { JointSettings = HandSettings.OnController, Target = target.Transform });
        controller.Parent!.Add(new StepSpread
        {
            Pace = share => (isLeft ? XrSession.LeftHand : XrSession.RightHand).Pace?.Invoke(share) ?? share,
        });
        Data = new HandData
        {
            handTransform = hand.Transform, handRoot = hand.Transform, handModel = model.Transform, pointer = controller.Transform,
            components = [target.Recoil],
        };
        hand.OnLayer(VrLayers.Hand);
        AddFinger(hand, isLeft);
    }

    public PLMHandGrabber Grabber { get; }

    public PLMJointHand Joint { get; }

    public PlacedHand Look { get; }

    public PLMHandAnimator Animator => Look.Animator;

    public HandData Data { get; }

    /// <summary>
    /// Lets the two hands pass through each other. To load a gun, one has to reach past the other, and would push it aside.
    /// </summary>
    public void PassThrough(PhysicsHand other) => PhysicsWorld.IgnorePair(solid, other.solid);

    /// <summary>Has the hand come free of what it is caught on while the player sees where it belongs.</summary>
    public void ComeFree(Transform eyes)
    {
        var opaque = CollisionLayers.Scenery | LayersConverter.GetLayerMask(LayerType.Vehicle);
        Joint.Object.Add(new CaughtHand
        {
            joint = Joint, grabber = Grabber, eyes = eyes, opaque = opaque, obstacles = opaque | LayersConverter.GetLayerMask(LayerType.Player),
        });
    }

    /// <summary>What is thrown turns about the middle of what the player really holds.</summary>
    private static void AddWeight(SceneObject hand, PLMHandSide side)
    {
        var weight = hand.Child("Weight of the controller");
        weight.Add(new PLMThrowingCenterOfMass { HandSide = side, Oculus = weight.Child("Touch").At(HandSettings.TouchWeight).Transform });
    }

    private void AddSigns(SceneObject hand)
    {
        Grabber.GrabIndicator = HandSigns.AddRing(hand);
        Grabber.TriggerGrabIndicator = HandSigns.AddRing(hand);
        HandSigns.AddGhost(Grabber);

        // Small, or a hand at a gun's slide would pull out the magazine.
        var fist = hand.Child("Sockets");
        fist.Add(new SphereCollider { Radius = 0.05f, IsTrigger = true });
        Grabber.SocketBag = fist.Add(new PLMSocketBag { Grabber = Grabber });
    }

    private void AddFinger(SceneObject hand, bool isLeft)
    {
        var finger = HandForm.Index;
        var place = finger.Point(finger.Length - finger.Width);
        var tip = hand.Child("Fingertip").At(isLeft ? place with { X = -place.X } : place);
        tip.Layer = VrLayers.Finger;
        hand.Add(new PointingFinger
        {
            hand = Grabber, tip = tip.Transform, finger = tip.Add(new SphereCollider { Radius = finger.Width, Enabled = false }),
        });
    }
}
