namespace Verdane.Game.Pellam;

/// <summary>
/// How another player's hand holds a thing: with no strength of its own. The thing goes where the hand goes, unless its own place is
/// shared with everybody.
/// </summary>
internal sealed class PuppetGrip(PLMHandGrabber hand)
{
    /// <summary>In metres between the hands. One that is nearer, such as on a crank, does not say where the thing points.</summary>
    private const float ShortestLever = 0.17f;

    private Body? carried;
    private PLMHandGrabber? steadied;

    /// <summary>The hand on another part of the thing. Where that is says where the thing points.</summary>
    private PLMHandGrabber? steadier;

    public void Take(PLMGrabbable grabbable)
    {
        if (CarrierOf(grabbable) is { } carrier && carrier != hand)
        {
            steadied = carrier;
            carrier.Puppet.steadier = hand;
            return;
        }

        if (grabbable.Stationary || grabbable.TrackingType == PLMGrabTracking.None || grabbable.Rigidbody.OrNull() is not { } body
            || IsSharedItself(grabbable))
        {
            return;
        }

        carried = body;
        (body.IsKinematic, body.DetectsCollisions) = (true, false);
    }

    public void LetGo()
    {
        carried.OrNull()?.DetectsCollisions = true;
        steadied?.Puppet.steadier = null;
        (carried, steadied) = (null, null);
    }

    /// <summary>Moves what this hand or the one that it helps holds.</summary>
    public void Carry()
    {
        if (steadied is not null)
            steadied.Puppet.Carry();
        if (carried is null || hand.GrabbedTarget.OrNull() is not { } held)
            return;

        held.Transform.Pose = hand.Transform.Pose * hand.ModelPose * hand.PoseLocal.Inverted;
        if (steadier is not { GrabbedTarget: { } grip })
            return;

        var pivot = hand.CachedWorldPosition;
        var (at, wanted) = (grip.Transform.Pose * steadier.PoseLocal.Position - pivot, steadier.CachedWorldPosition - pivot);
        if (at.Length() < ShortestLever)
            return;
        var turn = Quaternion.Between(at, wanted);
        held.Transform.Pose = new Pose(pivot + turn * (held.Transform.Position - pivot), turn * held.Transform.Rotation);
    }

    private static PLMHandGrabber? CarrierOf(PLMGrabbable grabbable) =>
        (grabbable.MasterGrabbable.OrNull() ?? grabbable.RequiredGrabbable ?? grabbable).PrimaryGrabber as PLMHandGrabber;

    /// <summary>Whether the thing is shared with the room by itself, as all is that is no part of the player.</summary>
    private bool IsSharedItself(PLMGrabbable grabbable) =>
        grabbable.GetInParents<NetObject>() is { } shared && shared != hand.GetInParents<NetObject>();
}
