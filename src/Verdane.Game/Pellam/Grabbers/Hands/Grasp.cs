/*
 * Carries a grab from its start to its end. Begin settles PoseLocal, the pose of the hand model in
 * the space of the thing, and then calls Hold, either directly or after Approach has moved the
 * hand there. Hold ties the thing with Grip for the player's own hand and with Puppet for
 * another's. Approach and Swap share one routine field, and while it runs the model is not checked
 * for posing. End stops that routine and undoes what the grab has set.
 */
namespace Verdane.Game.Pellam;

/// <summary>Brings a hand and what it takes together, from the grab until the hand has closed on it.</summary>
internal sealed class Grasp(PLMHandGrabber hand)
{
    private readonly HeldHandModel model = new(hand);
    private readonly FeltGrip felt = new(hand);
    private Routine? approach;

    public GripJoint Grip { get; } = new(hand);

    public PuppetGrip Puppet { get; } = new(hand);

    /// <summary>With <paramref name="isThere"/>, the thing already lies in the hand.</summary>
    public void Begin(PLMGrabbable grabbable, bool isThere)
    {
        // A grab point that is already set is kept. A hand that is not the player's own does not
        // search, and goes by what it was given.
        if (hand.IsMine)
            hand.GrabPoint ??= felt.Find(grabbable);
        if (hand.PosableGrabPoint is not { } point)
        {
            // Hand and thing stay turned to each other as they are.
            hand.PoseLocal = grabbable.Transform.Pose.Inverted * (hand.Transform.Pose * hand.ModelPose);
            hand.ShowPoser(hand.FallbackPoser ?? hand.GrabPoser);
            Hold(grabbable, pulls: false);
            return;
        }

        var side = hand.HandSide;
        hand.PoseLocal = grabbable.Transform.Pose.Inverted * new Pose(point.GetPoseWorldPosition(side), point.GetPoseWorldRotation(side));
        if (point.IsLineGrab)
            hand.Line.Take(grabbable);

        hand.ControllerOffset?.SetGrabPointOffsets(point.HandPositionOffset, point.HandRotationOffset);
        // If the hand does not travel, the thing is held now, and Grip may draw it in unless it
        // already lies there.
        if (hand.IsMine && !isThere && HandMovesTo(grabbable))
            approach = hand.StartRoutine(Approach(grabbable));
        else
            Hold(grabbable, pulls: !isThere);
    }

    /// <summary>Moves the thing within the hand to another of its grab points.</summary>
    public void Swap(PLMGrabbable held, PLMPosableGrabPoint next, float seconds, PLMAxis axis)
    {
        // A swap asked for during an approach or another swap is dropped.
        if (approach is not { IsRunning: true })
            approach = hand.StartRoutine(new GrabPointSwap(hand, model, Grip).Run(held, next, seconds, axis));
    }

    public void End()
    {
        // The routine is stopped first, or an approach still under way could call Hold after the
        // grip has been forgotten.
        approach?.Stop();
        felt.Forget();
        Puppet.LetGo();
        Grip.Forget();
        hand.Line.Forget();
        model.Reset();
        hand.ControllerOffset?.ResetGrabPointOffsets();
        // Approach turns these off on its way, and leaves them off for things with
        // DisableHandCollision.
        hand.Rigidbody!.DetectsCollisions = true;
    }

    public void UpdateFrame(PLMGrabbable held)
    {
        if (approach is not { IsRunning: true })
            model.Check(held);
    }

    public void UpdateLateFrame(PLMGrabbable held) => model.Follow(held);

    public Vector3 FindClosestPoint(PLMGrabbable grabbable, out bool inside) => felt.FindClosestPoint(grabbable, out inside);

    /// <summary>
    /// Even without HandGrabs, the hand goes to a thing that is stationary, stabbing or held by
    /// more than one grabber, instead of drawing it in.
    /// </summary>
    private bool HandMovesTo(PLMGrabbable grabbable) =>
        hand.HandGrabs || grabbable.Stationary || grabbable.GrabberCount > 1 || grabbable.IsStabbing;

    private IEnumerator<Wait> Approach(PLMGrabbable grabbable)
    {
        var body = hand.Rigidbody!;
        var start = hand.Transform.Pose;
        // The time is fixed at the start: 0.5 units at a speed of 5 take 0.1 seconds. The goal is
        // read anew at each step, so the hand still meets a thing that moves.
        var duration = Vector3.Distance(start.Position, HandPoseOn(grabbable).Position) / hand.HandGrabSpeed;
        body.DetectsCollisions = false;
        for (var elapsed = Time.PhysicsStep; elapsed < duration; elapsed += Time.PhysicsStep)
        {
            yield return Wait.PhysicsStep;
            hand.Transform.Pose = Pose.Mix(start, HandPoseOn(grabbable), elapsed / duration);
            body.Velocity = body.AngularVelocity = Vector3.Zero;
        }

        hand.Transform.Pose = HandPoseOn(grabbable);
        body.DetectsCollisions = !grabbable.DisableHandCollision;
        Hold(grabbable, pulls: false);
    }

    /// <summary>Where the hand is when its model lies in its pose on a thing.</summary>
    private Pose HandPoseOn(PLMGrabbable grabbable) => grabbable.Transform.Pose * hand.PoseLocal * hand.ModelPose.Inverted;

    private void Hold(PLMGrabbable grabbable, bool pulls)
    {
        if (hand.IsMine)
            Grip.Take(grabbable, pulls);
        else
            Puppet.Take(grabbable);
        if (hand.GrabPoint is { } point)
            grabbable.HeldGrabPoints.Add(point);
        SFXPlayer.Current?.PlaySFX(grabbable.HandGrabbedClip, hand.Transform.Position);
        // Otherwise the model waits for UpdateFrame, which poses it once the hand is near enough.
        if (grabbable.PoseImmediately || !hand.IsMine)
            model.Pose();
    }
}
