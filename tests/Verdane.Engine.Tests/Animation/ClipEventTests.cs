/*
 * Checks that clip events and root motion come out the same however time is cut into frames. Most
 * tests build states on the inherited layer, run the figure for a fixed time and compare the
 * probe's record or the figure's place with a result worked out by hand. The theories repeat this
 * at 10, 60 and 240 frames a second, so that a frame may span several loops or only a sliver of
 * one.
 */
namespace Verdane.Engine.Tests.Animation;

public sealed class ClipEventTests : AnimationTest
{
    /// <summary>
    /// Event times are fractions of the clip, so Hit comes after 0.35 seconds, with 3 as its
    /// argument.
    /// </summary>
    private readonly MotionClip swing = MotionClip.Once("Swing", 0.7f).Raises("Start", 0).Raises("Hit", 0.5f, 3).Raises("End", 1);

    public static TheoryData<float> FrameRates => [10, 60, 240];

    [Theory]
    [MemberData(nameof(FrameRates))]
    public void EventsFireOnceALoopEvenWhenAFrameSpansSeveral(float fps)
    {
        Figure.Add(new MotionPlayer(MotionClip.Loop("Patter", 0.03f).Raises("Start", 0).Raises("Step", 0.5f).Raises("End", 1)));

        Run(2, fps);

        // Two seconds hold 66 whole loops of 0.03 seconds and two thirds of another, which gets
        // past Step at one half but not to End. At 10 frames a second one frame covers more than
        // three loops.
        Assert.Equal(string.Concat(Enumerable.Repeat("Start Step End ", 66)) + "Start Step", Probe.Names);
    }

    [Theory]
    [MemberData(nameof(FrameRates))]
    public void EventsFireOnceAcrossFadesInAndOut(float fps)
    {
        var idle = Layer.State("Idle");
        var first = Layer.State("First", swing);
        var second = Layer.State("Second", swing).Speed(1.3f);
        idle.To(first).When(Attack).Fade(0.25f);
        first.To(second).Fade(0);
        // At speed 1.3 the second swing lasts 0.54 seconds. The fade starts at 0.8 of it, so End
        // comes some 0.11 seconds into a fade of 0.3, at a weight of about 0.64.
        second.To(idle).After(0.8f).Fade(0.3f);

        Start().Fire(Attack);
        Run(3, fps);

        Assert.Equal("Start Hit End Start Hit End", Probe.Names);
        // Hit falls at 0.35 seconds, when the fade of 0.25 is over, hence the full weight.
        Assert.Equal((3, 1f), (Probe.Heard[1].Argument, Probe.Heard[1].Weight));
        Assert.InRange(Probe.Heard[^1].Weight, 0.4f, 0.9f);
    }

    [Theory]
    [MemberData(nameof(FrameRates))]
    public void RootMotionCoversTheSameGroundThroughLoopsAndFades(float fps)
    {
        var walk = Layer.State("Walk", MotionClip.Loop("Walk", 0.45f, frame => frame.Travel = new(0, 0, frame.Seconds)));
        var run = Layer.State("Run", MotionClip.Loop("Run", 0.33f, frame => frame.Travel = new(0, 0, 3 * frame.Seconds)));
        // After counts in loops: 2.5 * 0.45 = 1.125 seconds of walking at speed 1. The fade of
        // 0.35 averages speed 2, and the rest runs at 3, which gives 6.4 in all. The quarter turn
        // sends it along X.
        walk.To(run).After(2.5f).Fade(0.35f);
        Figure.Turned(90);

        Start().UsesRootMotion = true;
        Run(3, fps);

        AssertNear(new(1.125f + 0.35f * 2 + (3 - 1.475f) * 3, 0, 0), Figure.Transform.Position);
    }

    [Theory]
    [MemberData(nameof(FrameRates))]
    public void RootMotionThatTurnsWalksACircle(float fps)
    {
        var quarter = MotionClip.Loop("Quarter", 0.75f, frame =>
        {
            // The path is an arc about a point one unit to the right. Two loops make a half
            // circle, ending at (2, 0, 0) and facing back, provided that the second loop starts
            // from the heading the first one left.
            frame.Yaw = 90 * frame.Progress;
            frame.Travel = Vector3.Right + Quaternion.FromYaw(frame.Yaw) * Vector3.Left;
        });
        Figure.Add(new MotionPlayer(quarter) { UsesRootMotion = true });

        Run(1.5f, fps);

        AssertNear(new(2, 0, 0), Figure.Transform.Position);
        AssertNear(Vector3.Back, Figure.Transform.Forward);
    }

    [Fact]
    public void ABlendRaisesASharedEventOnceWithTheHeavierWeight()
    {
        var walk = MotionClip.Loop("Walk", 1).Raises("Step", 0.4f);
        var run = MotionClip.Loop("Run", 1).Raises("Step", 0.5f);
        Layer.State("Move", new LineBlend(Pace, (0, walk), (1, run)));

        Start().Set(Pace, 0.75f);
        Run(1);

        // The clips differ in when they raise Step. Only the one from the run is heard, which has
        // three quarters of the weight.
        Assert.Equal(0.75f, Assert.Single(Probe.Heard).Weight);
    }

    [Fact]
    public void AHandlerMaySwapTheGraphOrFailWithoutLosingEvents()
    {
        var player = Figure.Add(new MotionPlayer(swing));
        // The handler changes the graph and advances the player from within an advance, then
        // throws. End, from the old clip, must still arrive, followed by the new clip's event.
        Probe.WhenHit = () =>
        {
            player.Play(MotionClip.Once("Next", 1).Raises("Step", 0));
            player.Advance(0);
            throw new InvalidOperationException("Broken handler");
        };

        // One advance covers the whole swing, so its three events are due in the same call.
        player.Advance(1);
        Step(3);

        Assert.Equal("Start Hit End Step", Probe.Names);
        Assert.Single(Logged.Take(LogLevel.Error));
    }

    [Fact]
    public void AGraphAndAnObjectListWhatTheyNeedOfEachOther()
    {
        var idle = Layer.State("Idle", new LineBlend(Pace, (0, swing)));
        Layer.FromAnyTo(idle).When(Attack, !Moving);
        var graph = new MotionGraph("Test", Layer).Variant("Quiet", (swing, MotionClip.Once("Tap", 1).Raises("Tap", 1)));

        // The parameters come from the blend as well as from the conditions, negated ones
        // included.
        Assert.Equal(["Attack", "Moving", "Pace"], graph.Parameters.Select(parameter => parameter.Name).Order());
        // The variant's event is listed too. The probe handles the swing's events, which leaves
        // Tap without a listener.
        Assert.Equal(["Tap"], graph.EventNames.Except(new ClipEventTable(Figure).Names));
    }
}
