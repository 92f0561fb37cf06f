namespace Verdane.Engine.Rendering;

/// <summary>Shows a mesh bent by bones. The bones alone place it; several visuals may share one skeleton.</summary>
public sealed class SkinnedVisual : MeshVisual
{
    /// <summary>The transforms that the mesh's skin and bind poses index. The first one should be the hips or the root.</summary>
    public Transform[] Bones { get; set; } = [];

    public override Bounds Bounds => IsSkinned ? Mesh!.Bounds.Transformed(BoneMatrix(0)) : base.Bounds;

    private bool IsSkinned => Bones.Length > 0 && Mesh is { Skin.Length: > 0, BindPoses.Length: > 0 };

    internal override void Collect(CameraView view)
    {
        if (!IsSkinned)
        {
            base.Collect(view);
            return;
        }

        // Limbs swing out of the modelled pose, and a ragdoll may leave its root behind.
        var rest = Bounds;
        var middle = Bones[Bones.Length / 2];
        var passes = view.Test(this, (middle.Exists() ? rest.Including(middle.Position) : rest).Grown(rest.HalfSize.Length() * 0.75f));
        if (passes == DrawPasses.None)
        {
            return;
        }

        var instance = new DrawInstance(Matrix4x4.Identity, Tint, Flash) { FirstBone = view.Draws.BonesOf(this) };
        var coarsePasses = passes & view.PassesBlindTo(Mesh.CoarseGrain, rest.Center);
        if (coarsePasses != DrawPasses.None)
        {
            view.Add(this, Mesh!.Coarse, instance, rest, coarsePasses);
        }

        view.Add(this, Mesh!, instance, rest, passes & ~coarsePasses);
    }

    internal override void CollectSurface(Bounds box, List<Vector3> corners)
    {
        // A mark would not bend with the skin.
    }

    internal Matrix4x4 BoneMatrix(int bone) =>
        bone < Bones.Length && Bones[bone].Exists() ? Mesh!.BindPoses[bone] * Bones[bone].Matrix : Transform.Matrix;
}
