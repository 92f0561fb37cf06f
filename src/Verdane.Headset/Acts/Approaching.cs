using System.Collections;

namespace Verdane.Headset;

/// <summary>Has the player walk up to what a hand cannot quite reach.</summary>
internal static class Approaching
{
    private const float AFewStepsAway = 3.2f;
    private const float LongestWalk = 1.8f;

    public static IEnumerator Approach(SimulatedHand hand, Vector3 point)
    {
        var isNear = IsNear(hand.Head, point);
        for (var end = Time.SteadyNow + LongestWalk; isNear && !hand.Reaches(point) && Time.SteadyNow < end;)
        {
            hand.StepsTo = point;
            yield return null;
        }

        hand.StepsTo = null;
    }

    /// <summary>Whether the player would walk up to a point by themselves.</summary>
    public static bool IsNear(SimulatedHead head, Vector3 point) => Vector3.Distance(point, head.LineOfSight.Origin) < AFewStepsAway;
}
