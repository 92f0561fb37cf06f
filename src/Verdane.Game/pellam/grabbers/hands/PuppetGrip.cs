namespace Verdane.Game.Pellam;

/// <summary>
/// How another player's hand holds a thing: with no strength of its own. The thing goes where the hand goes, unless its own place is
/// shared with everybody.
/// </summary>
internal sealed class PuppetGrip(PLMHandGrabber hand)
{
    private Body? carried;

    public void Take(PLMGrabbable grabbable)
    {
        if (grabbable.Stationary || grabbable.GrabberCount > 1 || grabbable.Rigidbody.OrNull() is not { } body || IsSharedItself(grabbable))
            return;

        carried = body;
        (body.IsKinematic, body.DetectsCollisions) = (true, false);
    }

    public void LetGo()
    {
        carried.OrNull()?.DetectsCollisions = true;
        carried = null;
    }

    public void Carry(PLMGrabbable held)
    {
        if (carried is null)
            return;

        held.Transform.Pose = hand.Transform.Pose * hand.ModelPose * hand.PoseLocal.Inverted;
        if (SecondHandOn(held) is not { GrabbedTarget: { } grip } other)
            return;

        // Where the other hand is says where the thing points.
        var pivot = hand.CachedWorldPosition;
        var (at, wanted) = (grip.Transform.Pose * other.PoseLocal.Position - pivot, other.CachedWorldPosition - pivot);
        var turn = Quaternion.Between(at, wanted);
        held.Transform.Pose = new Pose(pivot + turn * (held.Transform.Position - pivot), turn * held.Transform.Rotation);
    }

    /// <summary>So is all that is no part of the player.</summary>
    private bool IsSharedItself(PLMGrabbable grabbable) =>
        grabbable.GetInParents<NetObject>() is { } shared && shared != hand.GetInParents<NetObject>();

    private PLMHandGrabber? SecondHandOn(PLMGrabbable held)
    {
        foreach (var other in held.HandGrabbers)
        {
            if (other != hand)
                return other;
        }

        return null;
    }
}
