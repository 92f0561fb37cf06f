namespace Verdane.Engine.Animation;

/// <summary>A foot that pushes against a wall while its body climbs, and steps on when it has been left behind.</summary>
internal sealed class WallFoot(int side)
{
    private const float LongestReach = 0.9f;
    private const float LongestStay = 0.28f;
    private const float StepSeconds = 0.22f;
    private const float StepHeight = 0.1f;

    // From the ankle to the ball of the foot, which is what touches.
    private const float FootLength = 0.13f;

    private Pose hold;
    private Pose leaving;
    private float stepStarted = float.NegativeInfinity;
    private bool hasHold;

    public int Side => side;

    public bool IsStepping => hasHold && Time.Now < stepStarted + StepSeconds;

    public void LetGo() => hasHold = false;

    /// <summary>Where the foot is now, or null when there is no wall in front.</summary>
    public Pose? Climb(Vector3 hips, Quaternion heading, float legLength, LayerMask walls, bool mayStep)
    {
        var knee = hips + heading * new Vector3(side * 0.13f, -legLength * (side > 0 ? 0.5f : 0.68f), 0);
        var ahead = heading * Vector3.UnitZ;
        if (!Probe.CastRay(knee, ahead, out var wall, LongestReach, walls, triggers: false))
        {
            hasHold = false;
            return null;
        }

        var best = new Pose(wall.Point + wall.Normal * FootLength, Quaternion.Look(-wall.Normal + Vector3.Up * 0.3f));
        if (!hasHold)
            (hold, leaving, hasHold) = (best, best, true);
        else if (mayStep && !IsStepping && Vector3.Distance(hold.Position, best.Position) > LongestStay)
            (leaving, hold, stepStarted) = (hold, best with { Position = best.Position + (best.Position - hold.Position) * 0.6f }, Time.Now);

        var progress = Scalar.Smooth(0, 1, (Time.Now - stepStarted) / StepSeconds);
        var foot = Pose.Mix(leaving, hold, progress);
        return foot with { Position = foot.Position - ahead * MathF.Sin(progress * MathF.PI) * StepHeight };
    }
}
