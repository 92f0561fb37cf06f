using System.Collections;

namespace Verdane.Headset;

/// <summary>Has the player take a step towards what a hand cannot quite reach.</summary>
internal static class Approaching
{
    private const float AStepAway = 2.2f;
    private const float LongestStep = 1;

    public static IEnumerator Approach(SimulatedHand hand, Vector3 point)
    {
        var isNear = Vector3.Distance(point, hand.Head.LineOfSight.Origin) < AStepAway;
        for (var end = Time.UnscaledNow + LongestStep; isNear && !hand.Reaches(point) && Time.UnscaledNow < end;)
        {
            hand.IsSteppingIn = true;
            yield return null;
        }

        hand.IsSteppingIn = false;
    }
}
