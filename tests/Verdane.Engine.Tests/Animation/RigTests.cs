/*
 * Moves a figure's left hand or hips by limb goals, rigs and lone rules, then steps frames and
 * compares where the bones end up. Figure, Bones and the stepping helpers come from the base
 * classes, and the constructor places a shared target that rig rules follow.
 */
namespace Verdane.Engine.Tests.Animation;

public sealed class RigTests : AnimationTest
{
    private static readonly Vector3 RestingHand = Body.RestPosition(BodyBone.LeftHand);

    private readonly Transform target;

    public RigTests() => target = new SceneObject("Target").At(-0.3f, 1.3f, 0.3f).Turned(40).Transform;

    private Transform Hand => Bones[BodyBone.LeftHand];

    [Theory]
    [InlineData(-0.3f, 1.3f, 0.3f, 1, -0.3f, 1.3f, 0.3f)]
    [InlineData(-0.4f, 1.5f, 0, 0.5f, -0.6f, 1.5f, 0)] // along the straight arm
    [InlineData(-0.2f, 1.5f, 5, 1, -0.2f, 1.5f, 0.6f)] // out of reach
    public void TheLimbPassBringsAHandToItsGoal(float x, float y, float z, float weight, float endX, float endY, float endZ)
    {
        Figure.Add(new Reacher(new(x, y, z), weight));
        Figure.Add(new MotionPlayer(Holding(0, BodyBone.Hips)));

        Step(10);

        AssertNear(new(endX, endY, endZ), Hand.Position);
        Assert.True(Bones[BodyBone.LeftForearm].Position.Z <= Hand.Position.Z, "The elbow bends backwards.");
    }

    [Theory]
    [InlineData("chain")]
    [InlineData("limb")]
    [InlineData("position")]
    [InlineData("blend")]
    public void ARulePullsByItsRigsWeightWithoutCreepingAndLetsGo(string kind)
    {
        var rig = Figure.Child("Rig").Add(new Rig { Weight = 0.5f });
        var stack = Figure.Add(new RigStack { Rigs = { rig } });
        // All four kinds send the hand fully to the target, so the rig's weight of 0.5 alone
        // decides the expected midpoint.
        rig.Object.Add<BoneRule>(kind switch
        {
            "chain" => new ChainRule { Root = Bones[BodyBone.Spine], Tip = Hand, Target = target },
            "limb" => new LimbRule { Root = Bones[BodyBone.Spine], Middle = Hand.Parent!, Tip = Hand, Target = target },
            "position" => new PositionRule { Subject = Hand, Sources = { target } },
            _ => new BlendRule { Subject = Hand, From = Figure.Transform, To = target, PositionShare = 1 },
        });

        // Ten frames expose creep: a rule that started from its own last result would be at three
        // quarters by the second frame.
        Step(10);
        AssertNear((RestingHand + target.Position) / 2, Hand.Position, 0.005f);

        stack.Rigs.Remove(rig);
        Step();
        AssertNear(RestingHand, Hand.Position);
    }

    [Fact]
    public void LoneRulesAimWithinTheirLimitAndShareBetweenSources()
    {
        // The target lies far to the side, well past 30 degrees, so the aim must stop at its
        // limit.
        var aim = Figure.Add(new AimRule { Subject = Bones[BodyBone.Hips], Sources = { target }, LimitDegrees = 30 });
        var belt = new SceneObject("Belt").Add(new PositionRule { Sources = { target, new RuleSource(Figure.Transform, 3) } });
        target.Position = new(5, 1, 0);

        Step(5);
        AssertYaw(30, BodyBone.Hips);
        // The target counts once and the figure three times, so the belt lands at (5, 1, 0) / 4 =
        // (1.25, 0.25, 0).
        AssertNear(target.Position / 4, belt.Transform.Position);

        aim.Enabled = false;
        target.Object.DestroyNow();
        Step();
        // With the rule off and its target gone, the hips keep the last aimed yaw.
        AssertYaw(30, BodyBone.Hips);
    }

    private sealed class Reacher(Vector3 point, float weight) : Component, ILimbPoser
    {
        public void OnPoseLimbs(LimbGoals goals) => (goals.LeftHand.Position, goals.LeftHand.PositionWeight) = (point, weight);
    }
}
