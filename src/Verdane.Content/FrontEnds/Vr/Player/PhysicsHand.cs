using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A solid hand that follows its controller, and takes what it touches.</summary>
internal sealed class PhysicsHand
{
    private const float Reach = 0.11f;

    public PhysicsHand(SceneObject root, SceneObject controller, PLMHandSide side)
    {
        var isLeft = side == PLMHandSide.Left;
        var hand = root.Child($"{side}Hand");
        hand.Add(new Body { Mass = 1, HasGravity = false, IsInterpolated = true, IsContinuous = true });
        hand.Add(new BoxCollider { Size = new(0.035f, 0.085f, 0.1f) });

        var model = hand.Child("Model");
        Animator = HandTemplates.AddTo(model, isLeft).Animator;

        var palm = hand.Child("Grasp");
        palm.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        Grabber = hand.Add(new PLMHandGrabber
        {
            HandSide = side,
            PullingSettings = HandSettings.IntoHand,
            GrabBag = palm.Add(new PLMTriggerGrabbableBag()),
            HandModel = model.Transform,
            HandAnimator = Animator,
            PhysicsPoser = Animator.PhysicsPoser,
            JointAnchor = hand.Child("Anchor").Transform,
            RaycastOrigin = palm.Transform,
            RaycastLayermask = CollisionLayers.Scenery,
            TrackedController = controller.Transform,
        });
        Joint = hand.Add(new PLMJointHand { JointSettings = HandSettings.OnController, Target = controller.Transform });
        controller.Add(new StepSpread());
        Data = new HandData { handTransform = hand.Transform, handRoot = hand.Transform, handModel = model.Transform, pointer = hand.Transform };
        hand.OnLayer(VrLayers.Hand);
    }

    public PLMHandGrabber Grabber { get; }

    public PLMJointHand Joint { get; }

    public PLMHandAnimator Animator { get; }

    public HandData Data { get; }
}
