/*
 * Tests two rules of top-down shooting without running a frame: which of two offered targets
 * TargetChoice keeps, and which hit points count as headshots. Both build their objects at plain
 * coordinates, ask once and compare the answer.
 */
using Verdane.Game.TopDown;

namespace Verdane.Game.Tests.TopDown;

public class TopDownRuleTests : EngineTest
{
    /// <summary>
    /// A target within the forcing distance beats one in the cone, unless the latter is that close
    /// too: with 5, one 3 behind wins over 12 ahead but loses to 4 ahead. One 6 behind is taken
    /// only when the one ahead, at 25, is out of the range of 20. Without a forcing distance
    /// nothing behind is chosen.
    /// </summary>
    [Theory]
    [InlineData(12, -3, 5f, "behind")]
    [InlineData(12, -6, 5f, "ahead")]
    [InlineData(4, -3, 5f, "ahead")]
    [InlineData(25, -6, 5f, "behind")]
    [InlineData(25, -21, 5f, null)]
    [InlineData(12, -3, null, "ahead")]
    [InlineData(25, -3, null, null)]
    public void TheConeWinsUnlessSomeoneElsePressesClose(float ahead, float behind, float? forcingDistance, string? chosen)
    {
        var choice = new TargetChoice(Pose.Identity, range: 20, coneDegrees: 60, forcingDistance);
        choice.Offer(new SceneObject("ahead").At(0, 0, ahead).Transform);
        choice.Offer(new SceneObject("behind").At(0, 0, behind).Transform);

        Assert.Equal(chosen, choice.Best?.Object.Name);
    }

    /// <summary>
    /// Height is left out of the judgement, so a point 5 above the head still counts, while 0.2 to
    /// the side is refused.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 5, true)]
    [InlineData(0.2f, 0, false)]
    public void AHeadshotIsJudgedFromAbove(float aside, float above, bool isHeadshot)
    {
        var head = new SceneObject("Head").At(0, 1.7f, 0);
        var target = head.Add(new TopDownShootTarget { shootTargetCollider = head.Add(new CapsuleCollider { Radius = 0.3f }) });
        var judge = head.Add(new TopDownHeadshotController { shootTarget = target });

        Assert.Equal(isHeadshot, judge.IsHeadshot(new(aside, 1.7f + above, -0.3f), shooterPosition: new(0, 1.7f, -8)));
    }
}
