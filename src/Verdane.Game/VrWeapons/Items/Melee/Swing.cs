using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>How fast a held thing is swung. That its holder walks, or turns with it in hand, makes no swing.</summary>
internal sealed class Swing(PLMGrabbable grabbable)
{
    private const int HandVelocityFrames = 20;
    private const int HandVelocityFramesOffset = 2;

    // As the eyes see it, in as many steps as the speed is an average of.
    private readonly CircularArray<Vector3> seen = new(VelocityHistory.TrackedVelocityCount - HandVelocityFramesOffset + 1);

    public float TurningSpeed => grabbable.GetAverageAngularVelocity(HandVelocityFrames, HandVelocityFramesOffset).Length();

    /// <summary>Call it in every physics step.</summary>
    public void Track()
    {
        if (grabbable.Rigidbody.OrNull() is { } body && Camera.Main?.Transform is { } eyes)
            seen.Write(eyes.Pose.Inverted * body.WorldCenterOfMass);
    }

    public float GetSpeed(Vector3 holderVelocity)
    {
        var speed = (grabbable.GetAverageVelocity(HandVelocityFrames, HandVelocityFramesOffset) - holderVelocity).Length();
        return seen.Count < 2 ? 0 : MathF.Min(speed, Vector3.Distance(seen[^1], seen[0]) / ((seen.Count - 1) * Time.PhysicsStep));
    }
}
