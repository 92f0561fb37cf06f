namespace Verdane.Bench;

/// <summary>A hundred humanoids, fingers and all, each blending two gaits under an upper-body layer that fades in and out.</summary>
internal sealed class AnimationBenchmark : IBenchmark
{
    private static readonly FloatParameter Pace = new("Pace");
    private static readonly BodyBone[] AllBones = Enum.GetValues<BodyBone>();

    public string Name => "simulation";

    public void Run()
    {
        using var host = Measure.NewHost();
        var skeleton = BuildSkeleton();
        var graph = BuildGraph(skeleton);
        var trees = new BoneTree[100];
        for (var i = 0; i < trees.Length; i++)
        {
            trees[i] = new SceneObject("Figure").Add(new BoneTree(skeleton));
            var player = trees[i].Object.Add(new MotionPlayer(graph) { UsesRootMotion = true, Speed = Rng.Range(0.8f, 1.2f) });
            player.Set(Pace, Rng.Range(0.1f, 0.9f));
        }

        Measure.WarmUp(Frame, seconds: 2);
        Measure.Report("animation_ms", Measure.MedianMs(Frame));
        Measure.Report("animation_alloc_bytes_per_frame", Measure.BytesPerRun(Frame));

        void Frame()
        {
            host.Step(Measure.Frame);

            // Skinning reads every bone's matrix, so working those out is part of the cost.
            foreach (var tree in trees)
            {
                foreach (var bone in tree.Transforms)
                    _ = bone.Matrix;
            }
        }
    }

    /// <summary>Branches of three bones from the hips: as deep as a body on average.</summary>
    private static Skeleton BuildSkeleton() => new("Body", AllBones.Select((bone, index) =>
        new SkeletonBone(bone, index % 3 == 1 ? Math.Min(index - 1, 3) : index - 1, Vector3.Up * 0.1f, Quaternion.Identity)));

    private static MotionGraph BuildGraph(Skeleton skeleton)
    {
        var body = new MotionLayer("Body");
        body.State("Move", new LineBlend(Pace, (0, Sway("Walk", 1.1f)), (1, Sway("Run", 0.7f))));
        var upper = new MotionLayer("Upper") { Mask = BoneMask.Branch(skeleton, BodyBone.Spine), Weight = 0.8f };
        var aim = upper.State("Aim", Sway("Aim", 0.9f));
        var fire = upper.State("Fire", Sway("Fire", 0.5f));
        aim.To(fire).Fade(0.3f);
        fire.To(aim).Fade(0.3f);
        return new MotionGraph("Figure", body, upper);
    }

    private static MotionClip Sway(string name, float seconds) => MotionClip.Loop(name, seconds, frame =>
    {
        frame.Travel = Vector3.Forward * frame.Progress;
        frame.Shift(BodyBone.Hips, Vector3.Up * 0.05f * MathF.Sin(frame.Progress * MathF.Tau));
        foreach (var bone in AllBones)
            frame.Turn(bone, 20 * MathF.Sin(frame.Progress * MathF.Tau + (int)bone), 0, 5 * seconds);
    }).Raises("Step", 0.5f);
}
