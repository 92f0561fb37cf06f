/*
 * Tests how a motion player picks states, mixes their poses and keeps or drops its state when
 * something is switched. The tests declare states, blends and transitions on the inherited layer,
 * start the player, set parameters and let frames pass. They read the outcome from bone angles,
 * from the player's status, or from small watchers that the graph calls on entering and leaving.
 * Most clips hold a fixed yaw, so that an expected angle is a plain weighted mean.
 */
namespace Verdane.Engine.Tests.Animation;

public sealed class MotionGraphTests : AnimationTest
{
    [Fact]
    public void FadesBlendsAndLayersWeighThePose()
    {
        var idle = Layer.State("Idle", Holding(0, BodyBone.Hips));
        var gait = new LineBlend(Pace, (0, Holding(20, BodyBone.Hips, BodyBone.Spine)), (1, Holding(60, BodyBone.Hips, BodyBone.Spine)));
        idle.To(Layer.State("Move", gait)).When(Moving).Fade(1);
        // The mask limits the layer to the spine and what hangs from it, so the yaw of -30 that
        // Aim gives the hips must have no effect.
        var upper = new MotionLayer("Upper") { Mask = BoneMask.Branch(Body, BodyBone.Spine) };
        upper.State("None").To(upper.State("Aim", Holding(-30, BodyBone.Hips, BodyBone.Spine))).When(Attack);
        var lean = new MotionLayer("Lean") { Weight = 0.5f };
        lean.State("Lean", Holding(10, BodyBone.Spine));
        var player = Start(upper, lean);

        player.Set(Pace, 0.5f);
        player.Set(Moving, true);
        Run(0.5f);
        // Half of Pace puts the gait at 40. Halfway through the fade the spine, which Idle does
        // not turn, is at 20, and the lean of weight one half draws it towards 10, to 15.
        AssertYaw(15, BodyBone.Spine);
        Assert.True(player.IsFading());

        player.Fire(Attack);
        Run(1);
        AssertYaw(40, BodyBone.Hips);
        // Aim sets the spine to -30, and the lean brings it halfway to 10, so to -10. The hips
        // keep the gait's 40.
        AssertYaw(-10, BodyBone.Spine);
        // The transition has used up the trigger, so it cannot fire a second time.
        Assert.False(player.IsWaiting(Attack));
    }

    /// <summary>
    /// A pace of 0.15 lies halfway between clips of 0 and 20, hence 10. A heading of -900 is far
    /// outside the declared points and must give the same as -90.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(90, 0.3f, 40)]
    [InlineData(0, 0.15f, 10)]
    [InlineData(-900, 0.3f, -40)]
    public void APlaneBlendFollowsBothParameters(float angle, float pace, float yaw)
    {
        var heading = new FloatParameter("Heading", angle);
        Layer.State("Move", new PlaneBlend(
            heading,
            Pace,
            (0, 0, Holding(0, BodyBone.Hips)),
            (0, 0.3f, Holding(20, BodyBone.Hips)),
            (90, 0.3f, Holding(40, BodyBone.Hips)),
            (-90, 0.3f, Holding(-40, BodyBone.Hips))));

        Start().Set(Pace, pace);
        Step();

        AssertYaw(yaw, BodyBone.Hips);
    }

    [Fact]
    public void AWatcherHearsGroupsAndStatesInOrderAndCanChooseTheEntry()
    {
        var idle = Layer.State("Idle");
        var attacks = Layer.Group("Attacks").Watch<Diary>();
        attacks.State("Swipe");
        // Swipe is the usual entry, being declared first, and Bite is taken only when Variety is
        // 1. The watcher sets that on entering the group, so it has to be told before the entry is
        // chosen.
        attacks.Entry(attacks.State("Bite"), Variety.Is(1));
        attacks.To(idle);
        Layer.FromAnyTo(attacks).When(Attack);
        var player = Start();

        player.Fire(Attack);
        Run(0.5f);
        player.Fire(Attack);
        Run(2);

        // The brackets mark the group. The second attack leaves and enters the group again before
        // Bite is left and entered, and on the way to Idle the group also ends before the state
        // does.
        Assert.Equal("[ +Bite ] [ -Bite +Bite ] -Bite", string.Join(' ', player.Watcher<Diary>()!.Lines));
        Assert.True(player.Watcher<Diary>()!.WasLastFading);
    }

    [Fact]
    public void AFlagFromAnyStateDoesNotRestartItsTargetAndACircleDoesNotHang()
    {
        var (a, b, moving) = (Layer.State("A"), Layer.State("B"), Layer.State("Moving"));
        // A and B lead to each other under the same condition, which holds from the start. The
        // steps below must still come to an end.
        a.To(b).When(!Moving);
        b.To(a).When(!Moving);
        Layer.FromAnyTo(moving).When(Moving);
        var player = Start();
        Step(3);

        player.Set(Moving, true);
        Run(2);

        // Moving stays true all the while. Had it started its target again, progress would be near
        // zero and not at 2 after two seconds.
        Assert.Equal(2, player.Status().Progress, 0.01f);
    }

    [Fact]
    public void VariantsCarryOnOtherGraphsRestartAndBothKeepParameters()
    {
        var walk = Holding(10, BodyBone.Hips, BodyBone.Spine);
        Layer.State("Walk", walk);
        var player = Start();
        player.Set(Variety, 4);
        Run(0.5f);

        player.Graph = player.Graph!.Variant("Limp", (walk, Holding(30, BodyBone.Hips, BodyBone.Spine)));
        // Advancing by zero poses the body without moving time, so the variant shows at the
        // progress the old graph had reached.
        player.Advance(0);
        AssertYaw(30, BodyBone.Hips);
        Assert.Equal(0.5f, player.Status().Progress, 0.01f);

        player.Enabled = false;
        player.Graph = MotionGraph.Of(Holding(50, BodyBone.Hips));
        // A disabled player leaves the bones as they were, even with a new graph.
        AssertYaw(30, BodyBone.Spine);
        player.Enabled = true;
        player.Advance(0);
        // The new clip turns only the hips, so the spine has to go back to rest and not keep the
        // yaw of the old graph.
        AssertYaw(0, BodyBone.Spine);

        player.Bones = new SceneObject("Other body").Add(new BoneTree(Body));
        player.Advance(0);
        // AssertYaw reads the figure's own bones, not the player's new ones, which the next line
        // checks.
        AssertYaw(0, BodyBone.Spine);
        Assert.Equal(50, player.Bones[BodyBone.Hips].LocalEuler.Y, 0.1f);
        // Unlike a variant, another graph starts from zero, but Variety keeps its value.
        Assert.Equal((0, 4), (player.Status().Progress, player.Get(Variety)));
    }

    [Fact]
    public void APooledObjectStartsAfreshButADisabledPlayerOnlyPauses()
    {
        Layer.State("Idle").To(Layer.State("Dead")).When(Moving);
        var player = Start();
        player.Set(Moving, true);
        Step();

        player.Enabled = false;
        player.Enabled = true;
        Assert.Equal("Dead", player.Status().State.Name);

        Figure.SetActive(false);
        Figure.SetActive(true);
        Step();
        // The parameters start afresh too: if Moving were still true, the figure would have gone
        // to Dead again.
        Assert.Equal("Idle", player.Status().State.Name);
    }

    [Fact]
    public void AStateThatSwitchesTheObjectOffRaisesNoMoreEvents()
    {
        Layer.State("Gone", MotionClip.Once("Fall", 1).Raises("Hit", 0)).Watch<Vanisher>();
        Start();
        Step();

        Assert.False(Figure.IsActive);
        // Hit lies at the very start of the clip, but the watcher switches the figure off on
        // entry, before the event is delivered.
        Assert.Empty(Probe.Heard);
    }

    [Fact]
    public void ClipsMovePlainChildrenAndSetPropertiesWhenSoughtOrSampled()
    {
        var lid = Figure.Child("Lid").At(1, 0, 0);
        var rig = lid.Add<Rig>();
        var open = MotionClip.Once("Open", 2, frame => frame.Shift("Lid", new(0, frame.Seconds, 0)))
            .Sets<Rig>("Lid", (target, progress) => target.Weight = progress);
        // Made before the player moves the lid. Both add their shift to the lid's place at rest,
        // so X stays 1 and the shifts do not add up.
        var sampler = new ClipSampler(open, Figure);
        // Speed zero keeps the step below from moving time on past the place sought.
        var player = Figure.Add(new MotionPlayer(open) { Speed = 0 });

        // Seek takes a fraction and Sample takes seconds: 0.25 of two seconds lifts the lid by
        // 0.5, while 1.5 seconds lift it by 1.5 and give a progress of 0.75.
        player.Seek(0.25f);
        Step();
        AssertNear(new(1, 0.5f, 0), lid.Transform.Position);

        sampler.Sample(1.5f);
        AssertNear(new(1, 1.5f, 0), lid.Transform.Position);
        Assert.Equal(0.75f, rig.Weight);
    }

    [Fact]
    public void OffScreenTheLimbsMoveAndTheFingersRest()
    {
        Figure.Add<SkinnedVisual>();
        // The visual gets a few frames to count as off screen before the player is added.
        Step(5);
        Figure.Add(new MotionPlayer(Holding(30, BodyBone.LeftHand, BodyBone.LeftIndex1)));

        Step();

        AssertYaw(30, BodyBone.LeftHand);
        AssertYaw(0, BodyBone.LeftIndex1);
    }

    [Fact]
    public void AParameterThatIsNotFiniteIsRefused()
    {
        Layer.State("Reload").Speed(Pace);
        var player = Start();
        player.Set(Pace, 2);

        player.Set(Pace, float.PositiveInfinity);
        Run(1);

        AssertError("Pace");
        // The state still runs at the earlier speed of 2, so the refused value has not replaced
        // it.
        Assert.Equal(2, player.Status().Progress, 0.01f);
    }

    /// <summary>
    /// Switches the object off from inside the player's own update.
    /// </summary>
    private sealed class Vanisher : StateWatcher
    {
        public override void OnEnter(MotionPlayer player, in StateStatus status) => player.Object.SetActive(false);
    }

    /// <summary>
    /// Writes down the calls in the order they arrive, with + and - for states and brackets for
    /// groups.
    /// </summary>
    private sealed class Diary : StateWatcher
    {
        public List<string> Lines { get; } = [];

        public bool WasLastFading { get; private set; }

        public override void OnEnter(MotionPlayer player, in StateStatus status) => Lines.Add($"+{status.State.Name}");

        /// <summary>
        /// Overwritten on each update, so it tells whether the last one before leaving came during
        /// a fade.
        /// </summary>
        public override void OnUpdate(MotionPlayer player, in StateStatus status) => WasLastFading = player.IsFading();

        public override void OnExit(MotionPlayer player, in StateStatus status) => Lines.Add($"-{status.State.Name}");

        public override void OnGroupEnter(MotionPlayer player, MotionGroup group)
        {
            Lines.Add("[");
            // Steers the choice of entry, which is made after this call.
            player.Set(Variety, 1);
        }

        public override void OnGroupExit(MotionPlayer player, MotionGroup group) => Lines.Add("]");
    }
}
