/*
 * Checks that PLMTimeManager fits the physics step to the frame rate, within 72 to 144 steps a
 * second, and that slow motion comes and goes gradually with one event for each change.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class TimeManagerTests : EngineTest
{
    [Theory]
    [InlineData(72, 72)]
    [InlineData(200, 144)]
    [InlineData(30, 72)]
    public void PhysicsKeepsUpWithTheFrames(float fps, float expected)
    {
        new SceneObject("Time").Add(new PLMTimeManager());
        Step(60, fps);
        Assert.Equal(expected, 1 / Time.PhysicsStep, 0.1f);
    }

    [Fact]
    public void SlowMotionComesAndGoesGently()
    {
        var manager = new SceneObject("Time").Add(new PLMTimeManager());
        var heard = new List<string>();
        manager.TimedSlowed.Add(seconds => heard.Add($"slow {seconds}"));
        manager.TimeResumed.Add(seconds => heard.Add($"resume {seconds}"));
        Step();

        manager.SlowDown = true;
        // About halfway through the 0.25 seconds the scale is between 1 and 0.5. The SlowMo call
        // that follows must not announce a second slowdown.
        Run(0.13f);
        Assert.InRange(Time.Scale, 0.6f, 0.9f);
        manager.SlowMo(0.1f);
        Run(0.2f);
        Assert.Equal((0.5f, true), (Time.Scale, manager.IsTimeSlowed));
        manager.ToggleTime();
        // ToggleTime has already begun the return, so this call must not announce another.
        manager.ResetTimeScale();
        Run(0.3f);
        Assert.Equal((1, false), (Time.Scale, manager.IsTimeSlowed));
        Assert.Equal(["slow 0.25", "resume 0.25"], heard);
    }
}
