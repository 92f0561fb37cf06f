using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Fetches back a hand that something keeps from where its player holds it in plain sight, as when it or its gun has come up under a table.
/// A hand that is pressed against a wall stays there, since its controller is out of sight behind that.
/// </summary>
public sealed class CaughtHand : Component
{
    /// <summary>The way back takes a tenth of a second more.</summary>
    private const float Patience = 0.2f;
    private const float Caught = 0.1f;

    /// <summary>From the middle of a hand to what its fingers can be caught on, with nothing between it and where it belongs.</summary>
    private const float Span = 0.15f;

    [Wired] internal PLMJointHand joint;
    [Wired] internal PLMHandGrabber grabber;
    [Wired] internal Transform eyes;

    /// <summary>What hands and guns are caught on.</summary>
    internal LayerMask obstacles;

    /// <summary>What hides a controller from its player.</summary>
    internal LayerMask opaque;

    private float caughtFor;

    protected override void OnPhysicsStep()
    {
        // A blow takes the controller out of sight again and again, and the hand is no less caught for that.
        if (!grabber.IsMine || joint.IsReturningToController || Vector3.Distance(Transform.Position, joint.Target.Position) < Caught
            || joint.Teleporter.OrNull() is { TeleportState: not TeleportState.None })
        {
            caughtFor = 0;
        }
        else if (IsCaught())
        {
            caughtFor += Time.PhysicsStep;
        }

        if (caughtFor < Patience)
            return;
        caughtFor = 0;
        joint.ReturnToController();
    }

    private bool IsCaught()
    {
        var (hand, wanted) = (Transform.Pose, joint.Target.Pose);

        // Doors and levers hold the hand themselves, and so does what a blade is stuck in.
        var held = grabber.GrabbedTarget.OrNull();
        if (held is { IsFixture: true } or { IsStabbing: true })
            return false;

        // The hand itself may be clear of what its gun is caught on, or have room where that has none.
        var middle = held?.ModelBounds.Center ?? hand.Position;
        var wantedMiddle = wanted * (hand.Inverted * middle);
        return IsInSight(wanted.Position) && IsInSight(wantedMiddle)
            && (IsBetween(hand.Position, wanted.Position, obstacles)
                || IsBetween(middle, wantedMiddle, obstacles)
                || Probe.AnyInSphere(hand.Position, Span, opaque, triggers: false));
    }

    private bool IsInSight(Vector3 place) => !IsBetween(eyes.Position, place, opaque);

    private static bool IsBetween(Vector3 from, Vector3 to, LayerMask layers) => Probe.CastLine(from, to, out _, layers, triggers: false);
}
