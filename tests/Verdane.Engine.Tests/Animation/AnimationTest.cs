/*
 * Gives the animation tests a small body to move and a way to hear its events. A test adds states
 * to Layer, calls Start to put a player with that graph on Figure, lets time pass, and then reads
 * the bones or the probe. The parameters and the skeleton are static and shared, while the figure,
 * the probe and the layer are new for each test.
 */
namespace Verdane.Engine.Tests.Animation;

/// <summary>A figure with a spine and one arm, and a probe that records what its player reports.</summary>
public abstract class AnimationTest : EngineTest
{
    protected static readonly FloatParameter Pace = new("Pace");
    protected static readonly IntParameter Variety = new("Variety");
    protected static readonly BoolParameter Moving = new("Moving");
    protected static readonly TriggerParameter Attack = new("Attack");

    protected static readonly Skeleton Body = new SkeletonBuilder("Body")
        .Root(BodyBone.Hips, new(0, 1, 0))
        .Bone(BodyBone.Spine, BodyBone.Hips, new(0, 1.2f, 0))
        .Bone(BodyBone.LeftUpperArm, BodyBone.Spine, new(-0.2f, 1.5f, 0))
        .Bone(BodyBone.LeftForearm, BodyBone.LeftUpperArm, new(-0.5f, 1.5f, 0))
        .Bone(BodyBone.LeftHand, BodyBone.LeftForearm, new(-0.8f, 1.5f, 0))
        .Bone(BodyBone.LeftIndex1, BodyBone.LeftHand, new(-0.9f, 1.5f, 0))
        .Build();

    /// <summary>
    /// No player is added here, since some tests bring their own instead of calling Start.
    /// </summary>
    protected AnimationTest()
    {
        Figure = new SceneObject("Figure");
        Bones = Figure.Add(new BoneTree(Body));
        Probe = Figure.Add<MotionProbe>();
    }

    protected SceneObject Figure { get; }

    protected BoneTree Bones { get; }

    protected MotionProbe Probe { get; }

    protected MotionLayer Layer { get; } = new("Base");

    /// <summary>A clip that holds bones at a yaw.</summary>
    protected static MotionClip Holding(float yaw, params BodyBone[] bones) =>
        MotionClip.Loop($"Yaw {yaw}", 1, frame => Array.ForEach(bones, bone => frame.Turn(bone, 0, yaw, 0)));

    /// <summary>
    /// Layer is the lowest, and the others follow in the order given, so later ones act on the
    /// result of earlier ones.
    /// </summary>
    protected MotionPlayer Start(params MotionLayer[] above) => Figure.Add(new MotionPlayer(new MotionGraph("Test", [Layer, .. above])));

    /// <summary>
    /// Compares as angles, so that 359.8 and -0.2 count as equal. The yaw is relative to the parent
    /// bone.
    /// </summary>
    protected void AssertYaw(float expected, BodyBone bone) =>
        Assert.Equal(0, Scalar.AngleBetween(expected, Bones[bone].LocalEuler.Y), 0.5f);
}
