/*
 * Builds a table, a floor and a rig with two physics hands, then gives derived tests the verbs to
 * act with. The constructor sets up the session, the layers and the joint settings before it adds
 * the hands, and lets 1.5 seconds pass before a test begins. Reach moves a tracked controller, and
 * joints draw the body of the hand after it, so a hand can lag behind or be held back by something
 * solid. Squeeze writes the grip, and Take joins the two with a check. These helpers step the
 * engine themselves.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

/// <summary>Two physics hands before a table, moved by a headset's controllers at the pace of a person.</summary>
public abstract class HandBench : EngineTest
{
    protected const float TableHeight = 0.8f;

    private const int HandLayer = 1;
    /// <summary>
    /// Serves as frame rate and as physics rate, so a frame in Wait or Reach is as long as one
    /// physics step of 1/90 s.
    /// </summary>
    private const float Fps = 90;

    private readonly TestHeadset headset = new();

    protected HandBench()
    {
        Time.PhysicsStep = 1 / Fps;
        XrSession.Available = headset;
        XrSession.Start();
        // Both hands share a layer that does not collide with itself, so they can meet at one
        // thing without pushing each other away.
        PhysicsWorld.SetLayersCollide(HandLayer, HandLayer, false);
        PLMSettings.Instance.DefaultJointSettings = Drives(10000, 300);
        new SceneObject("Input").Add(new PLMInputManager { OculusInputMap = new PLMInputSettings() });
        // The top lies at TableHeight, as the centre is at 0.75 and half the thickness is 0.05.
        // The front edge is at z = 0.5 - 0.3 = 0.2.
        new SceneObject("Table").At(0, TableHeight - 0.05f, 0.5f).Add(new BoxCollider { Size = new Vector3(1.6f, 0.1f, 0.6f) });
        new SceneObject("Floor").At(0, -0.5f, 0).Add(new BoxCollider { Size = new Vector3(40, 1, 40) });

        Rig = new SceneObject("Rig");
        Rig.Add<PLMPlayerInputs>();
        Left = AddHand(PLMHandSide.Left);
        Right = AddHand(PLMHandSide.Right);
        Wait(1.5f);
    }

    protected SceneObject Rig { get; }

    protected PLMHandGrabber Left { get; }

    protected PLMHandGrabber Right { get; }

    protected float LastVibration => headset.LastVibration.Strength;

    protected static PLMJointSettings Drives(float spring, float damper, float turnSpring = 2000, float turnDamper = 20) => new()
    {
        XDrive = new PLMJointDrive(spring, damper),
        SlerpDrive = new PLMAngularJointDrive(turnSpring, turnDamper, MaxForce: 100),
    };

    protected static XrHand Device(PLMHandGrabber hand) => hand.HandSide == PLMHandSide.Left ? XrSession.LeftHand : XrSession.RightHand;

    /// <summary>A can of soup, unless a test wants something else.</summary>
    protected static PLMGrabbable Place(
        string name, Vector3 position, PLMGrabbable? grabbable = null, Pose? grabPoint = null, Component? part = null)
    {
        var owner = new SceneObject(name);
        owner.Transform.Position = position;
        // Kept inactive until the collider, the body, the grab point and the extra part are on it,
        // so that the grabbable starts with them in place.
        owner.SetActive(false);
        owner.Add(new BoxCollider { Size = new Vector3(0.07f, 0.11f, 0.07f) });
        owner.Add(new Body { Mass = 0.4f });
        if (grabPoint is { } hand)
            AddGrabPoint(owner.Child("GrabPoints").Child("Grip"), hand);
        if (part is not null)
            owner.Add(part);
        owner.Add(grabbable ??= new PLMGrabbable());
        owner.SetActive(true);
        return grabbable;
    }

    protected void Wait(float seconds) => Run(seconds, Fps);

    /// <summary>Moves a controller there, starting and ending gently.</summary>
    protected void Reach(PLMHandGrabber hand, Vector3 target, float seconds = 0.4f, Quaternion? turn = null)
    {
        var device = Device(hand);
        var (from, to) = (new Pose(device.Position, device.Rotation), new Pose(target, turn ?? device.Rotation));
        // Elapsed stays below seconds, so the last frame falls short of the target and the exact
        // pose is tracked after the loop. With 0.4 s this makes about 36 frames.
        for (var elapsed = 0f; elapsed < seconds; elapsed += 1 / Fps)
        {
            var next = Pose.Mix(from, to, Scalar.Smooth(0, 1, elapsed / seconds));
            device.Track(next.Position, next.Rotation);
            Step(1, Fps);
        }

        device.Track(to.Position, to.Rotation);
        // Lets the body of the hand catch up with the controller before the caller squeezes or
        // checks.
        Wait(0.15f);
    }

    /// <summary>
    /// Runs about nine frames, so that the grabber can act on the new value. The grip keeps that
    /// value until the next write.
    /// </summary>
    protected void Squeeze(PLMHandGrabber hand, bool squeezes = true)
    {
        Device(hand).Grip.Write(squeezes ? 1f : 0f);
        Wait(0.1f);
    }

    /// <summary>
    /// Goes for the centre of the thing, not for its grab point, and fails the test at once if the
    /// hand did not get it.
    /// </summary>
    protected void Take(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        Reach(hand, grabbable.Transform.Position);
        Squeeze(hand);
        Assert.Equal(grabbable, hand.GrabbedTarget);
    }

    private static void AddGrabPoint(SceneObject owner, Pose hand)
    {
        // Both hands get the same data object, so the grip is not mirrored for the left one.
        var data = new PLMHandPoseData { Position = hand.Position, Rotation = hand.Rotation };
        owner.Add(new PLMHandPoser { PrimaryPose = new PLMHandPoseBlend { Pose = new PLMHandPose { LeftHand = data, RightHand = data } } });
        owner.Add<PLMPosableGrabPoint>();
    }

    /// <summary>
    /// Makes the controller and the hand siblings under the rig. Both travel with it, but the hand
    /// has its own body, which PLMJointHand drives toward the controller.
    /// </summary>
    private PLMHandGrabber AddHand(PLMHandSide side)
    {
        var controller = Rig.Child($"{side} controller");
        controller.Add(new PLMTrackedPoseDriver { Side = side });
        controller.Add<StepSpread>();

        var owner = Rig.Child($"{side} hand");
        owner.SetActive(false);
        owner.Add(new Body { Mass = 1, HasGravity = false });
        owner.Add(new BoxCollider { Size = new Vector3(0.08f, 0.03f, 0.1f) });
        var near = owner.Child("Reach");
        near.Add(new SphereCollider { Radius = 0.1f, IsTrigger = true });
        var hand = owner.Add(new PLMHandGrabber
        {
            HandSide = side, TrackedController = controller.Transform, JointAnchor = owner.Transform, RaycastOrigin = owner.Transform,
            RaycastLayermask = ~LayerMask.Of(HandLayer), GrabBag = near.Add<PLMTriggerGrabbableBag>(), HandModel = owner.Child("Model").Transform,
        });
        owner.Add(new PLMJointHand { Target = controller.Transform, JointSettings = Drives(10000, 300) });
        // Must come after the children are made: a part added later would miss the layer that the
        // raycast mask leaves out and that hands pass through.
        foreach (var part in owner.Hierarchy())
            part.Layer = HandLayer;
        owner.SetActive(true);
        return hand;
    }
}
