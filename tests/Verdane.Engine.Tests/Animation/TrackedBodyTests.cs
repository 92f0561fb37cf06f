/*
 * Drives a whole body from three loose transforms that stand for a tracked head and two hands,
 * then checks where the bones settle. The constructor puts the body on the same object as its bone
 * tree. Each test moves the tracked transforms or the root, steps frames so that the body can
 * follow, and reads bone positions back.
 */
namespace Verdane.Engine.Tests.Animation;

public sealed class TrackedBodyTests : EngineTest
{
    /// <summary>
    /// The proportions matter to the expected numbers: the head joint is at 1.57, the ankles rest
    /// at 0.09, and each arm reaches 0.28 + 0.27 = 0.55.
    /// </summary>
    private static readonly Skeleton Person = new SkeletonBuilder("Person")
        .Root(BodyBone.Hips, new(0, 0.98f, 0))
        .Bone(BodyBone.Spine, BodyBone.Hips, new(0, 1.08f, 0))
        .Bone(BodyBone.Chest, BodyBone.Spine, new(0, 1.25f, 0))
        .Bone(BodyBone.Neck, BodyBone.Chest, new(0, 1.5f, 0))
        .Bone(BodyBone.Head, BodyBone.Neck, new(0, 1.57f, 0))
        .Bone(BodyBone.LeftUpperArm, BodyBone.Chest, new(-0.2f, 1.42f, 0))
        .Bone(BodyBone.LeftForearm, BodyBone.LeftUpperArm, new(-0.2f, 1.14f, 0))
        .Bone(BodyBone.LeftHand, BodyBone.LeftForearm, new(-0.2f, 0.87f, 0))
        .Bone(BodyBone.RightUpperArm, BodyBone.Chest, new(0.2f, 1.42f, 0))
        .Bone(BodyBone.RightForearm, BodyBone.RightUpperArm, new(0.2f, 1.14f, 0))
        .Bone(BodyBone.RightHand, BodyBone.RightForearm, new(0.2f, 0.87f, 0))
        .Bone(BodyBone.LeftThigh, BodyBone.Hips, new(-0.09f, 0.92f, 0))
        .Bone(BodyBone.LeftShin, BodyBone.LeftThigh, new(-0.09f, 0.5f, 0))
        .Bone(BodyBone.LeftFoot, BodyBone.LeftShin, new(-0.09f, 0.09f, 0))
        .Bone(BodyBone.RightThigh, BodyBone.Hips, new(0.09f, 0.92f, 0))
        .Bone(BodyBone.RightShin, BodyBone.RightThigh, new(0.09f, 0.5f, 0))
        .Bone(BodyBone.RightFoot, BodyBone.RightShin, new(0.09f, 0.09f, 0))
        .Build();

    private readonly BoneTree bones;
    private readonly Transform head;
    private readonly Transform left;
    private readonly Transform right;
    private readonly TrackedBody body;

    public TrackedBodyTests()
    {
        bones = new SceneObject("Person").Add(new BoneTree(Person));
        head = new SceneObject("Head").At(0, 1.57f, 0).Transform;
        left = new SceneObject("Left").Turned(0, pitch: -90).At(-0.15f, 1.2f, 0.35f).Transform;
        right = new SceneObject("Right").Turned(0, pitch: -90).At(0.15f, 1.2f, 0.35f).Transform;
        // Feet look for support on layer 0, so the floor and wall that the tests add have to be on
        // it.
        body = bones.Object.Add(new TrackedBody { Head = head, LeftHand = left, RightHand = right, Footholds = LayerMask.Of(0) });
    }

    [Theory]
    [InlineData(1.57f, 0)]
    [InlineData(1.4f, 30)]
    [InlineData(0.9f, 0)]
    [InlineData(0.6f, -20)]
    public void ItWearsTheHeadAndHandsAndStaysOnItsFeet(float height, float pitch)
    {
        // The box is 1 high and centred at -0.5, which puts its top at y = 0 and the ankles at
        // 0.09.
        new SceneObject("Floor").At(0, -0.5f, 0).Add(new BoxCollider { Size = new(9, 1, 9) });
        // Lowers head and hands together, so the pose keeps its shape: for a height of 0.9 each
        // drops by 0.67 and the hands end at 0.53.
        var down = Vector3.Up * (1.57f - height);
        head.Object.Turned(0, pitch: pitch).Transform.Position -= down;
        left.Position -= down;
        right.Position -= down;
        Step(60);

        AssertNear(head.Position, bones[BodyBone.Head].Position);
        Assert.True(Quaternion.Angle(head.Rotation, bones[BodyBone.Head].Rotation) < 0.5f);
        AssertNear(left.Position, bones[BodyBone.LeftHand].Position);
        AssertNear(right.Position, bones[BodyBone.RightHand].Position);
        Assert.All([BodyBone.LeftFoot, BodyBone.RightFoot], foot => Assert.Equal(0.09f, bones[foot].Position.Y, 0.02f));
        Assert.All([BodyBone.LeftForearm, BodyBone.RightForearm], elbow => Assert.True(bones[elbow].Position.Y < height));
        Assert.True(bones[BodyBone.LeftShin].Position.Z >= bones[BodyBone.LeftFoot].Position.Z - 0.01f, "Knees bend forwards.");
    }

    [Fact]
    public void AHandGoesToTheOtherHipBeforeTheBelly()
    {
        left.Position = new(-0.25f, 0.95f, 0.1f);
        // The right hand crosses to the left side. To get round the belly its shoulder has to come
        // forward, and the elbow has to pass in front of the body.
        right.Object.Turned(0, pitch: -10).At(-0.2f, 1, 0.05f);
        Step(5);
        Assert.True(bones[BodyBone.RightUpperArm].Position.Z > bones[BodyBone.LeftUpperArm].Position.Z + 0.1f);
        Assert.True(bones[BodyBone.RightForearm].Position.Z > 0.1f);
    }

    [Fact]
    public void TheBodyTurnsAfterAHeadThatHasTurnedTooFar()
    {
        // A turn of 20 degrees is within MaxRootAngle, so the root stays where it was.
        head.Object.Turned(20);
        Step(5);
        Assert.Equal(0, bones.Transform.Forward.Yaw, 0.1f);

        // The root follows just far enough to leave the head MaxRootAngle ahead. The steep pitch
        // checks that yaw is still found when the gaze is nearly vertical.
        head.Object.Turned(120, pitch: 80);
        Step(5);
        Assert.Equal(120 - body.MaxRootAngle, bones.Transform.Forward.Yaw, 0.1f);
    }

    [Fact]
    public void OnAWallTheFeetHoldAndStepUp()
    {
        // The wall's near face is at 0.6 - 0.1 = 0.5, so the foot range checked below keeps the
        // ankles in front of it.
        new SceneObject("Wall").At(0, 5, 0.6f).Add(new BoxCollider { Size = new(3, 20, 0.2f) });
        bones.Transform.Position = Vector3.Up * 2;
        var heights = new HashSet<float>();
        for (var frame = 0; frame < 240; frame++)
        {
            bones.Transform.Position += Vector3.Up * 0.005f;
            // The head has to rise with the root, as nothing else moves it.
            head.Position = bones.Transform.Position + Vector3.Up * 1.57f;
            Step();
            Assert.InRange(bones[BodyBone.LeftFoot].Position.Z, 0.2f, 0.45f);
            heights.Add(MathF.Round(bones[BodyBone.LeftFoot].Position.Y, 2));
        }

        // The root climbs 240 * 0.005 = 1.2, about 120 different centimetres. Fewer foot heights
        // mean that the foot holds still between steps, and at least 10 mean that it does step.
        Assert.InRange(heights.Count, 10, 110);
        Assert.Equal(3.2f + 0.35f, bones[BodyBone.LeftFoot].Position.Y, 0.35f);
    }
}
