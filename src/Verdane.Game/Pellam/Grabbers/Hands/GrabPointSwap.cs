/*
 * Turns a held thing within the hand over a set time, until another of its grab points lies on the
 * hand model. Run takes the joint away, then places the thing relative to the moving hand in each
 * frame, and Settle records the new grab point and ties a firm joint. The finally block gives back
 * release, finger curls and collisions, also when the run breaks off because the thing is gone or
 * no longer held.
 */
namespace Verdane.Game.Pellam;

/// <summary>Moves a thing within the hand, until another of its grab points lies where the first one did.</summary>
internal sealed class GrabPointSwap(PLMHandGrabber hand, HeldHandModel model, GripJoint grip)
{
    private Pose HandModel => hand.Transform.Pose * hand.ModelPose;

    public IEnumerator<Wait> Run(PLMGrabbable grabbable, PLMPosableGrabPoint next, float seconds, PLMAxis axis)
    {
        var side = hand.HandSide;
        var local = grabbable.Transform.Pose.Inverted * new Pose(next.GetPoseWorldPosition(side), next.GetPoseWorldRotation(side));
        // Both poses are the thing's as seen from the hand model. HandModel * local.Inverted *
        // local is HandModel again, so at the end pose the new grab point lies exactly on the
        // model.
        var (start, end) = (HandModel.Inverted * grabbable.Transform.Pose, local.Inverted);
        var body = grabbable.Rigidbody.OrNull();

        grabbable.RemoveJoint(hand);
        model.Reset();
        hand.ShowPoser(null);
        hand.CanRelease = false;
        hand.HandAnimator?.IgnoreCurls = true;
        hand.HandAnimator?.ZeroFingerCurls();
        body?.DetectsCollisions = false;
        try
        {
            var turn = TurnBetween(start.Rotation, end.Rotation, axis.GetVector());
            // The share stays below 1 here, and Settle sets the exact end pose. With zero seconds
            // the loop is skipped and the thing settles at once.
            for (var elapsed = 0f; elapsed < seconds; elapsed += Time.Delta)
            {
                if (!grabbable.Exists() || hand.GrabbedTarget != grabbable)
                    yield break;

                var share = elapsed / seconds;
                grabbable.Transform.Pose = HandModel * new Pose(
                    Vector3.Lerp(start.Position, end.Position, share),
                    start.Rotation * Quaternion.AroundAxis(axis.GetVector(), turn * share));
                body?.Velocity = body.AngularVelocity = Vector3.Zero;
                yield return Wait.Frame;
            }

            if (grabbable.Exists() && hand.GrabbedTarget == grabbable)
                Settle(grabbable, next.Transform, local);
        }
        finally
        {
            hand.CanRelease = true;
            hand.HandAnimator.OrNull()?.IgnoreCurls = false;
            body.OrNull()?.DetectsCollisions = true;
        }
    }

    private void Settle(PLMGrabbable grabbable, Transform grabPoint, Pose local)
    {
        // The old point must leave the list before hand.GrabPoint is overwritten.
        grabbable.HeldGrabPoints.Remove(hand.GrabPoint!);
        grabbable.HeldGrabPoints.Add(grabPoint);
        hand.GrabPoint = grabPoint;
        hand.PoseLocal = local;
        grabbable.Transform.Pose = HandModel * local.Inverted;
        model.Pose();
        grip.Make(grabbable, isFinal: true);
    }

    /// <summary>The degrees about an axis of the thing from one rotation to the other, always the same way round.</summary>
    private static float TurnBetween(Quaternion from, Quaternion to, Vector3 axis)
    {
        var across = PLMUtilities.OrthogonalVector(axis);
        // A signed angle of -90 wraps to 270, so the thing goes the long way rather than turning
        // back.
        return Scalar.Wrap(Vector3.SignedAngle(from * across, to * across, from * axis), 360);
    }
}
