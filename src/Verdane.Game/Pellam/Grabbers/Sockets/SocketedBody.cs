namespace Verdane.Game.Pellam;

/// <summary>Stills the body of what a socket holds, and gives it back afterwards.</summary>
internal sealed class SocketedBody(PLMSocket socket)
{
    private Body? removed;
    private float ownMass;

    public void Take(PLMGrabbable grabbable)
    {
        if (grabbable.Rigidbody.OrNull() is not { } body)
            return;

        if (socket.HoldType == SocketHoldType.Kinematic)
        {
            body.HasGravity = false;
            body.Velocity = body.AngularVelocity = Vector3.Zero;
            body.IsInterpolated = false;
            body.IsKinematic = true;
            grabbable.SetAllToTrigger();
            return;
        }

        // A disabled body leaves its colliders to the socket's, and keeps its settings for later.
        removed = body;
        body.Enabled = false;
        if (socket.Rigidbody.OrNull() is { } own)
        {
            ownMass = own.Mass;
            own.Mass += body.Mass;
        }
    }

    public void GiveBack(PLMGrabbable grabbable)
    {
        if (removed.Exists())
        {
            removed.Enabled = true;
            if (socket.Rigidbody.OrNull() is { } own)
                own.Mass = ownMass;
        }

        removed = null;
        grabbable.ResetToNonTrigger();
    }
}
