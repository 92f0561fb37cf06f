/*
 * Makes and replaces the joint between a hand and a thing. Take readies the body and calls Make,
 * with a soft joint if the thing is to be pulled in and a firm one if not. UpdatePull then watches
 * a pull at each physics step and calls Make again for the firm joint. Each Make finds the two
 * anchors first, since the joint is placed by them, and hand.PullingGrabbable tells which stage
 * the grab is in.
 */
namespace Verdane.Game.Pellam;

/// <summary>The joint by which a hand holds a thing: at first a soft one that draws it in, then a firm one.</summary>
internal sealed class GripJoint(PLMHandGrabber hand)
{
    private float pullTime;

    public SixAxisJoint? Joint { get; private set; }

    /// <summary>Where the thing is held, in its own space.</summary>
    public Vector3 GrabAnchor { get; set; }

    /// <summary>Where it belongs in the hand.</summary>
    public Vector3 HandAnchor { get; private set; }

    public Vector3 GrabAnchorWorld => hand.GrabbedTarget!.Transform.ToWorldPoint(GrabAnchor);

    public Vector3 HandAnchorWorld => hand.Transform.ToWorldPoint(HandAnchor);

    public void Take(PLMGrabbable grabbable, bool pulls)
    {
        var body = grabbable.Rigidbody.OrNull();
        // Only a body that is kinematic and asks to remain so is left alone; any other is made
        // dynamic, so that the joint can move it.
        var staysKinematic = body is { IsKinematic: true } && grabbable.RemainsKinematic;
        if (body is not null && !staysKinematic)
        {
            body.IsKinematic = false;
            body.IsContinuous = grabbable.IsContinuousWhileHeld;
        }

        if (!grabbable.IsJointGrab)
        {
            // No joint is made here, but the anchors are still set for GrabAnchorWorld and
            // HandAnchorWorld.
            FindAnchors(grabbable);
            return;
        }

        hand.PullingGrabbable =
            pulls && body is not null && !staysKinematic && !grabbable.Stationary && grabbable.GrabType != PLMGrabType.Offset;
        pullTime = 0;
        Make(grabbable, isFinal: !hand.PullingGrabbable);
    }

    /// <summary>Ties the thing to the hand as it is to be held, wherever the two are now.</summary>
    public void Make(PLMGrabbable grabbable, bool isFinal)
    {
        FindAnchors(grabbable);
        grabbable.RemoveJoint(hand);
        // This must come before the joint is made, because its locked axes keep whatever pose the
        // two have then.
        if (isFinal && grabbable.TrackingType == PLMGrabTracking.FixedJoint)
            PutIntoPose(grabbable);

        var carrier = grabbable.CustomJointTarget.OrNull() ?? grabbable.Rigidbody.OrNull()?.Object;
        Joint = carrier is null ? TieHandToWorld(grabbable) : TieToHand(grabbable, carrier);
        if (grabbable.OverrideJointAnchors)
            (Joint.Anchor, Joint.ConnectedAnchor) = (grabbable.OverridedAnchor, grabbable.OverridedConnectedAnchor);
        grabbable.AddJoint(Joint, hand);

        if (SettingsFor(grabbable, isFinal) is { } settings)
            settings.ApplySettings(Joint);
        else
            Log.Error("PLMGrabbable:JointOverride or PLMSettings:DefaultJointSettings must be populated.", grabbable);
        if (!isFinal)
            return;

        // The locks and the loosened line come after ApplySettings, which could otherwise
        // overwrite them.
        if (grabbable.TrackingType == PLMGrabTracking.FixedJoint)
            Joint.Slides = Joint.Turns = JointFreedom.Locked;
        hand.Line.Loosen();
        hand.UpdateGrabbableCOM(grabbable);
    }

    /// <summary>Makes the joint firm once the thing has arrived.</summary>
    public void UpdatePull()
    {
        if (!hand.PullingGrabbable || hand.GrabbedTarget.OrNull() is not { } grabbable)
            return;

        pullTime += Time.PhysicsStep;
        // With a limit of 0.01, anchors 0.02 apart are not yet in place. The angle does not count
        // while more than one grabber holds the thing, as they may keep it from turning.
        var isInPlace = Vector3.Distance(HandAnchorWorld, GrabAnchorWorld) < hand.ParentingMaxDistance
            && (grabbable.GrabberCount > 1 || hand.AngleFromPose < grabbable.FinalJointMaxAngle);
        // Only FinalJointQuick lets the timeout end a pull; without it the pull goes on until the
        // thing is in place.
        if (!isInPlace && !(grabbable.FinalJointQuick && pullTime > grabbable.FinalJointTimeout))
            return;

        if (PLMSettings.Instance.VerboseHandGrabberEvents)
            Log.Info($"final joint created {hand.AngleFromPose}", hand);
        hand.PullingGrabbable = false;
        Make(grabbable, isFinal: true);
    }

    public void Forget()
    {
        Joint = null;
        hand.PullingGrabbable = false;
    }

    private void FindAnchors(PLMGrabbable grabbable)
    {
        // The joint anchor in the space of the hand model, which PoseLocal can carry over to the
        // thing.
        var palm = hand.ModelPose.Inverted * hand.Transform.ToLocalPoint(hand.JointAnchor.Position);
        var held = hand.IsLineGrab ? hand.Line.Anchor
            : hand.PosableGrabPoint is { IsJointAnchor: true } point ? grabbable.Transform.Pose.Inverted * point.Transform.Position
            : hand.PoseLocal * palm;
        // The held point is relative to the thing's position and turn alone, so it goes through
        // world space to become the local point that ToWorldPoint reads back.
        GrabAnchor = grabbable.Transform.ToLocalPoint(grabbable.Transform.Pose * held);
        // For a plain palm grab PoseLocal cancels out, and this is the joint anchor's own place in
        // the hand.
        HandAnchor = hand.ModelPose * (hand.PoseLocal.Inverted * held);
    }

    private SixAxisJoint TieToHand(PLMGrabbable grabbable, SceneObject carrier)
    {
        var toCarrier = grabbable.Transform.Rotation.Inverted * carrier.Transform.Rotation;
        var joint = carrier.Add(new SixAxisJoint
        {
            ConnectedBody = hand.Rigidbody,
            Anchor = carrier.Transform.ToLocalPoint(GrabAnchorWorld),
            ConnectedAnchor = HandAnchor,
            Axis = hand.Line.Axis(carrier.Transform),
        });
        // The first two factors give the turn the thing should have in the hand, and toCarrier
        // adds how the carrier is turned to the thing. It is no turn at all if the carrier is the
        // thing itself.
        joint.TurnTowards(hand.CachedWorldRotation * hand.PoseLocalRotation.Inverted * toCarrier);
        return joint;
    }

    /// <summary>
    /// Without a body or a joint target the joint sits on the hand instead, so its anchors swap
    /// roles and the target is the turn of the hand.
    /// </summary>
    private SixAxisJoint TieHandToWorld(PLMGrabbable grabbable)
    {
        var joint = hand.Object.Add(new SixAxisJoint
        {
            Anchor = HandAnchor,
            ConnectedAnchor = GrabAnchorWorld,
            Axis = hand.Line.Axis(hand.Transform),
        });
        joint.TurnTowards(grabbable.Transform.Rotation * hand.PoseLocalRotation * hand.HandModelRotation.Inverted);
        return joint;
    }

    private PLMJointSettings? SettingsFor(PLMGrabbable grabbable, bool isFinal)
    {
        // Pull settings count only before the final joint. If there are none, the pull uses the
        // same settings as the firm hold.
        if (!isFinal && (grabbable.PullingSettingsOverride ?? hand.PullingSettings) is { } pulling)
            return pulling;

        var shared = PLMSettings.Instance;
        return grabbable.JointOverride ?? (hand.IsLineGrab ? shared.LineGrabSettings : null) ?? shared.DefaultJointSettings;
    }

    /// <summary>For a joint that keeps things as they are when it is made.</summary>
    private void PutIntoPose(PLMGrabbable grabbable)
    {
        // A thing that others hold too, or that is kinematic, is not moved.
        if (grabbable.GrabberCount > 1 || grabbable.Rigidbody.OrNull() is not { IsKinematic: false })
            return;

        var rotation = hand.CachedWorldRotation * hand.PoseLocalRotation.Inverted;
        grabbable.Transform.Rotation = rotation;
        // The turn comes first, because it shifts GrabAnchorWorld, from which this offset is
        // taken.
        grabbable.Transform.Position += HandAnchorWorld - GrabAnchorWorld;
    }
}
