/*
 * Turns recent motion into a velocity for release. Track feeds the history with the hand's
 * velocity and rotation, and Restart begins it afresh. Release has Compute add up the motion of
 * hand and thing and writes the result to the body.
 */
namespace Verdane.Game.Pellam;

/// <summary>Works out how a thing flies when the hand lets go, from how both have moved of late.</summary>
internal sealed class HandThrow(PLMHandGrabber hand)
{
    private readonly VelocityHistory history = new();

    public void Restart() => history.Restart(hand.Transform.Rotation);

    public void Track() => history.Track(hand.Rigidbody!.Velocity, hand.Transform.Rotation);

    public Vector3 GetAverageVelocity(int frames, int start) =>
        history.GetAverageVelocity(frames, start, hand.TakePeakVelocities, hand.CountPeakVelocities);

    public Vector3 GetAverageAngularVelocity(int frames, int start) => history.GetAverageAngularVelocity(frames, start);

    public Vector3 Compute(PLMGrabbable grabbable, out Vector3 angularVelocity)
    {
        angularVelocity = Vector3.Zero;
        // Without a body both results are zero.
        if (grabbable.Rigidbody.OrNull() is not { } body)
            return Vector3.Zero;

        var (frames, start) = (hand.ThrowLookback, hand.ThrowLookbackStart);
        angularVelocity = grabbable.GetAverageAngularVelocity(frames, start) * grabbable.ReleasedAngularFactor;
        // The hand's factor is 0 by default, so its own velocity counts only where content raises
        // it.
        var velocity = GetAverageVelocity(frames, start) * hand.ReleasedVelocityFactor
            + grabbable.GetAverageVelocity(frames, start, hand.TakePeakVelocities, hand.CountPeakVelocities) * grabbable.ReleasedVelocityFactor;

        var turning = GetAverageAngularVelocity(frames, start);
        if (turning.Length() <= hand.ReleasedAngularThreshold)
            return velocity;

        var center = hand.ThrowingCenterOfMass?.CenterOfMass?.Position ?? hand.Rigidbody!.WorldCenterOfMass;
        // The lever runs from the centre of the throw to the grab point, or to the thing's centre
        // of mass if there is none. Turning at 2 radians a second with a lever of 0.1 at right
        // angles adds a speed of 0.2 when both factors are 1.
        var lever = (hand.GrabPoint.OrNull()?.Position ?? body.WorldCenterOfMass) - center;
        return velocity
            + Vector3.Cross(turning, lever) * (grabbable.ReleasedAngularConversionFactor * hand.ReleasedAngularConversionFactor);
    }

    public void Release(PLMGrabbable grabbable)
    {
        // Whoever still holds it has the say.
        if (grabbable.GrabberCount > 1 || grabbable.Rigidbody.OrNull() is not { } body)
            return;

        body.Velocity = Compute(grabbable, out var angularVelocity);
        body.AngularVelocity = angularVelocity;
    }
}
