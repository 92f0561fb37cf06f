using System.Collections;

namespace Verdane.Headset;

/// <summary>Has the player walk up to what a hand cannot quite reach.</summary>
internal static class Approaching
{
    private const float AFewStepsAway = 3.2f;
    private const float LongestWalk = 1.8f;

    public static IEnumerator Approach(SimulatedHand hand, Vector3 point) =>
        Walk(hand, () => point, () => !IsNear(hand.Head, point) || hand.Reaches(point), atMost: LongestWalk);

    /// <summary>Walks until told that it is enough, or for so many seconds.</summary>
    public static IEnumerator Walk(SimulatedHand hand, Func<Vector3> goal, Func<bool> isThere, float atMost)
    {
        for (var end = Time.SteadyNow + atMost; !isThere() && Time.SteadyNow < end;)
        {
            hand.StepsTo = goal();
            yield return null;
        }

        hand.StepsTo = null;
    }

    /// <summary>Whether the player would walk up to a point by themselves.</summary>
    public static bool IsNear(SimulatedHead head, Vector3 point) => Vector3.Distance(point, head.LineOfSight.Origin) < AFewStepsAway;
}
