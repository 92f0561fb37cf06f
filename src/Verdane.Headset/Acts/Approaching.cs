using System.Collections;

namespace Verdane.Headset;

/// <summary>Has the player walk up to what a hand cannot quite reach.</summary>
internal static class Approaching
{
    private const float AFewStepsAway = 3.2f;
    private const float LongestWalk = 2.5f;
    private const float ArmsLength = 0.9f;

    public static IEnumerator Approach(SimulatedHand hand, Vector3 point) => Approach(hand, () => point);

    /// <param name="point">Asked in every frame, for what depends on how the player turns meanwhile.</param>
    public static IEnumerator Approach(SimulatedHand hand, Func<Vector3> point) =>
        Walk(hand, point, () => !IsNear(hand.Head, point()) || hand.Reaches(point()), atMost: LongestWalk);

    /// <summary>Walks until told that it is enough, or for so many seconds.</summary>
    public static IEnumerator Walk(
        SimulatedHand hand, Func<Vector3> goal, Func<bool> isThere, float atMost, float nearEnough = ArmsLength)
    {
        var way = new WayRound(nearEnough);
        for (var end = Time.SteadyNow + atMost; !isThere() && Time.SteadyNow < end;)
        {
            hand.StepsTo = way.FindNext(goal());
            yield return null;
        }

        hand.StepsTo = null;
    }

    /// <summary>Whether the player would walk up to a point by themselves.</summary>
    public static bool IsNear(SimulatedHead head, Vector3 point) => Vector3.Distance(point, head.LineOfSight.Origin) < AFewStepsAway;
}
