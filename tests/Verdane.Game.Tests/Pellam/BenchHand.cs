/*
 * Gives tests a hand whose grabs take effect within the call. The start, frame and physics-step
 * overrides are empty, so a test drives it through TryGrab, ForceRelease, PullTrigger and its
 * Transform.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

/// <summary>A hand without a body, which is where a test puts it and holds what a test gives it.</summary>
internal sealed class BenchHand : PLMHandGrabber
{
    public static BenchHand Make(PLMHandSide side)
    {
        // The session and input manager serve both hands: a second call finds the instance and
        // adds only a hand.
        if (!PLMInputManager.HasInstance)
        {
            XrSession.Available = new TestHeadset();
            XrSession.Start();
            new SceneObject("Input").Add(new PLMInputManager { OculusInputMap = new PLMInputSettings() });
        }

        var hand = new SceneObject($"{side} hand");
        return hand.Add(new BenchHand
        {
            HandSide = side, TrackedController = hand.Transform, JointAnchor = hand.Transform, RaycastOrigin = hand.Transform,
            HandPhysics = hand.Add(new PLMHandPhysics()),
        });
    }

    public override bool TryGrab(PLMGrabbable grabbable, bool force = false)
    {
        CheckForceRelease(grabbable);
        grabbable.OnBeforeGrabbed(this);
        // Set between the two notifications, so OnGrabbed already finds the thing in this hand.
        GrabbedTarget = grabbable;
        grabbable.OnGrabbed(this);
        return true;
    }

    public override void ForceRelease()
    {
        if (GrabbedTarget is not { } grabbable)
            return;
        // Cleared before the events are raised, so a listener that calls ForceRelease again stops
        // at the guard above.
        GrabbedTarget = null;
        grabbable.OnReleased(this);
        grabbable.Released.Raise(this, grabbable);
        grabbable.HandReleased.Raise(this, grabbable);
    }

    public void PullTrigger(float value) => (HandSide == PLMHandSide.Left ? XrSession.LeftHand : XrSession.RightHand).Trigger.Write(value);

    protected override void OnStart()
    {
    }

    protected override void OnFrame()
    {
    }

    protected override void OnPhysicsStep()
    {
    }
}
