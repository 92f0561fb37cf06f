/*
 * Builds the yard's moving controls on objects that the caller has already placed: each method
 * adds model, colliders, grab points, body and joint, and shares the movement with friends. Most
 * give back the part whose events the caller wires, while FlagPole takes a callback instead. The
 * order inside a method matters where a later part refers to an earlier one, as the door does to
 * its handle's grip.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Things to turn, pull and press, each of which does something that can be seen from where it stands.</summary>
internal static class YardControls
{
    /// <summary>
    /// Sets both the crank's limit and the share of the way that the flag has gone, so the flag
    /// reaches the top just as the crank stops.
    /// </summary>
    private const int FlagTurns = 3;
    private const float FlagHeight = 3.9f;

    /// <summary>A door that opens only once its handle has been turned.</summary>
    public static PLMPhysicsDoor Door(SceneObject hinge)
    {
        hinge.Add(YardModels.DoorLeaf);
        hinge.AddBox(YardModels.DoorLeaf);
        // The handle's joint is tied to this body, so that the handle swings along with the leaf.
        var leaf = hinge.Add(new Body());
        hinge.Add(new PLMRotationTracker { Axis = PLMAxis.Y });

        var handle = hinge.Child("Handle", YardModels.DoorLeaf.Mark("Handle"));
        handle.Add(YardModels.DoorHandle);
        handle.AddBox(YardModels.DoorHandle);
        handle.AddGrabPoints(YardModels.DoorHandle, holds: Holds.Bar(new Vector3(-0.07f, 0, 0.075f)));
        handle.Add(new Body { Mass = 0.5f });
        handle.Add(new SharedTurn());
        var grip = handle.Add(new PLMGrabbable { ForceGrabbable = false, RequireLineOfSight = false });
        // The leaf's own turning is shared through the grip on the handle, as that is what a hand
        // holds while it moves the door.
        hinge.ShareTurns(grip);
        // The handle can turn 50 degrees either way and frees the door at 35, which leaves 15 to
        // spare. A door within 6 degrees of its frame for 0.3 seconds is drawn shut over another
        // 0.25.
        return hinge.Add(new PLMPhysicsDoor
        {
            Axis = PLMAxis.Y, Mass = 12, MinAngle = 110, Damper = 10,
            CloseAngle = 6, CloseDetectionTime = 0.3f, CloseOverTime = 0.25f,
            SFXThresholdAngle = 4, SFXOpened = PropSounds.DoorOpen[0], SFXClosed = PropSounds.DoorClose[0],
            HandleRequiresRotation = true, HandleThreshold = 35, HandleGrabbable = grip,
            HandleRotationTracker = handle.Add(new PLMRotationTracker { Axis = PLMAxis.Z }),
            DoorKnob = handle.Add(new PLMPhysicsDial
            {
                Axis = PLMAxis.Z, ConnectedBody = leaf, LimitRotation = true, MinAngle = 50, MaxAngle = 50,
                Spring = 1.5f, Damper = 0.1f, GrabbedDamper = 0.3f,
            }),
        });
    }

    public static PLMPhysicsDrawer Drawer(SceneObject front)
    {
        front.AddSolid(YardModels.Drawer);
        front.Add(new BoxCollider { Size = new(0.6f, 0.17f, 0.03f) });
        var handle = front.Add(new BoxCollider { Size = new(0.2f, 0.04f, 0.04f), Center = new(0, 0, 0.04f) });
        front.AddGrabPoints(YardModels.Drawer, holds: Holds.Bar(new Vector3(0, 0, 0.045f)));
        front.Add(new Body { Mass = 2 });
        front.Add(new DrawerItemAfterDropStateChanger());

        // A hand inside it means what lies there.
        front.Add(new PLMGrabbable { ForceGrabbable = false, GrabColliders = [handle] }).ShareWithFriends();

        // Hands go through things, or they would push it shut as they reach in.
        front.OnLayer(LayerType.Item);
        // Where the drawer stands at this moment counts as shut, so it must be placed before the
        // call. On the bench that is z 0.36, which makes it open from 0.41 and stops it at 0.78.
        var shut = front.Transform.LocalPosition;
        return front.Add(new PLMPhysicsDrawer
        {
            Axis = PLMAxis.Z, StartPosition = shut, EndPosition = shut + Vector3.Forward * 0.42f, Damper = 80,
            OpenPosition = shut + Vector3.Forward * 0.05f,
            SFXOpened = PropSounds.ChestOpen, SFXClosed = PropSounds.ChestClose,
        });
    }

    /// <summary>A button that does the same for all friends, whoever presses it.</summary>
    public static SharedButton SharedButton(SceneObject socket, Color color)
    {
        // The button's cap carries the network object and the shared press; callers wire what it
        // does to Pressed on the part returned.
        var cap = PushButtons.Add(socket, color).Object;
        cap.Add(new NetObject());
        return cap.Add(new SharedButton());
    }

    /// <summary>A knob with four places.</summary>
    public static PLMDial Dial(SceneObject socket)
    {
        // The hand holds this unseen knob, which does not follow it, and the dial turns the
        // separate model below to match.
        var knob = socket.Child("Dial");
        knob.Add(new BoxCollider { Size = new(0.12f, 0.07f, 0.12f), Center = Vector3.Up * 0.035f });
        knob.AddGrabPoints(YardModels.Dial, holds: Holds.Dial(Vector3.Up * 0.064f));
        knob.Add(new Body { IsKinematic = true });
        knob.ShareTurns(knob.Add(new PLMGrabbable { TrackingType = PLMGrabTracking.None, ForceGrabbable = false }));
        var shown = socket.Child("Shown");
        shown.Add(YardModels.Dial);
        // Four steps make a quarter turn each.
        var dial = knob.Add(new PLMDial
        {
            RotationTarget = shown.Transform, Steps = 4, Deadzone = 0.2f, LocalRotationAxis = Vector3.Up, LocalAxisStart = Vector3.Forward,
            AudioClip = PropSounds.Detent,
        });
        knob.Add(new PLMRotationTracker { Axis = PLMAxis.Y }).AngleChanged.Wire(() =>
        {
            // In a friend's game no hand turns the dial; only the shared rotation arrives. The
            // refresh brings the dial into line with it, and the game that has charge of the dial
            // needs none.
            if (dial.Require<SharedTurn>().IsProxy)
                dial.Refresh();
        });
        return dial;
    }

    /// <summary>Springs back when it is let go.</summary>
    public static PLMLever Lever(SceneObject stand)
    {
        stand.AddSolid(Machines.Lever.Body);
        stand.Child("Plate").At(0, 0.62f, 0.17f).Add(YardModels.LeverPlate);
        var handle = ThrownLevers.BuildHandle(stand);
        handle.Add(new Body { Mass = 2, HasGravity = false });
        handle.Add(new PLMRotationTracker());
        handle.ShareTurns(handle.Add(new PLMGrabbable { ForceGrabbable = false, RequireLineOfSight = false }));
        // The drive pulls the handle back to its rest at 0, and the limit stops it at the
        // machine's open angle.
        handle.Add(new HingeJoint { Axis = Vector3.Right, Limits = (0, Machines.Lever.OpenAngles.X), Drive = new(12, 4) });
        // With no snapping to a step, the spring alone decides where a released handle ends up.
        // AddFigures acts on the second of the two steps.
        return handle.Add(new PLMLever
        {
            Steps = 2, SnapTarget = false, LocalAxisStart = Vector3.Up, AudioClip = PropSounds.Lever,
        });
    }

    /// <summary>A crank that takes three turns to hoist the flag.</summary>
    public static void FlagPole(SceneObject stand, Action hoisted)
    {
        stand.AddSolid(YardModels.FlagPole);
        var flag = stand.Child("Flag").At(0, 1.7f, 0);
        flag.Add(YardModels.Flag);
        var crank = stand.Child("Crank", YardModels.FlagPole.Mark(PropMarks.Hinge));
        crank.Add(YardModels.FlagCrank);
        // Kept as an array because it is gone through twice, for the colliders and for the grab
        // points.
        var rim = Holds.Rim(YardModels.CrankRadius).ToArray();
        // A small ball at each hold lets a hand touch the rim there and leaves the space between
        // open.
        foreach (var hold in rim)
            crank.Add(new SphereCollider { Radius = 0.025f, Center = hold.Frame.Position });
        crank.AddGrabPoints(YardModels.FlagCrank, holds: rim);
        crank.Add(new Body { Mass = 3 });
        crank.Add(new PLMRigidBodyOverrides { OverrideAngularSpeed = true, MaxAngularVelocity = 9 });
        crank.ShareTurns(crank.Add(new PLMGrabbable { ForceGrabbable = false }));
        var tracker = crank.Add(new PLMRotationTracker { Axis = PLMAxis.Z });
        crank.Add(new PLMPhysicsLever { Axis = PLMAxis.Z, Damper = 2, GrabbedDamper = 0.5f });
        // Allows 1080 degrees one way from the start and none the other way.
        crank.Add(new PLMRotationLimiter { MinAngle = FlagTurns * 360, MaxAngle = 0 });
        crank.Add(new PLMRotationSFX { SFX = [PropSounds.Detent] });
        tracker.AngleChanged.Wire(() =>
        {
            var share = Scalar.Clamp01(tracker.UnsignedAngle / (FlagTurns * 360));
            // The flag climbs from 1.7, where it was placed above, to 4.9. After one and a half
            // turns, 540 of 1080 degrees, the share is 0.5 and the flag is at 3.3.
            flag.Transform.LocalPosition = Vector3.Up * (1.7f + (FlagHeight - 0.7f) * share);
            // Reached at 1026 degrees. The callback runs at each change of angle beyond that, not
            // once per hoist, so it has to bear being repeated.
            if (share > 0.95f)
                hoisted();
        });
    }
}
