using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Tells when all the figures of the range have been shot down, and shows in slow motion how the last of them falls.</summary>
internal static class YardFigures
{
    /// <summary>In degrees from upright.</summary>
    private const float Down = 60;
    private const float Falling = 8;

    private const float Slowness = 0.3f;
    private const float SecondsShown = 0.45f;

    public static void Watch(HingeJoint[] figures, Action onAllDown)
    {
        var trackers = Array.ConvertAll(figures, static figure => figure.Require<PLMRotationTracker>());
        foreach (var tracker in trackers)
        {
            tracker.AngleChanged.Wire((_, delta) =>
            {
                var isLast = Array.TrueForAll(trackers, other => other == tracker || other.UnsignedAngle > Down);
                if (isLast && tracker.UnsignedAngle > Down)
                    onAllDown();
                else if (isLast && tracker.UnsignedAngle > Falling && MathF.Abs(tracker.Angle - delta) <= Falling)
                    SlowDown();
            });
        }
    }

    private static void SlowDown()
    {
        // Friends' time goes on.
        if (RelayNetworkConnection.Runner is not { IsSolo: true } || PLMTimeManager.Current is not { } clock)
            return;
        clock.SlowMo(Slowness);
        clock.CallAfter(SecondsShown, clock.ResetTimeScale);
    }
}
