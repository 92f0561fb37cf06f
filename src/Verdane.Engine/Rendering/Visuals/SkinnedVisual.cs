using System.Runtime.CompilerServices;

namespace Verdane.Engine.Rendering;

/// <summary>Shows a mesh bent by bones. The bones alone place it; several visuals may share one skeleton.</summary>
public sealed class SkinnedVisual : MeshVisual
{
    /// <summary>The transforms that the mesh's skin and bind poses index. The first one should be the hips or the root.</summary>
    public Transform[] Bones
    {
        get;
        set
        {
            field = value;
            Stir();
        }
    } = [];

    public override Bounds Bounds => IsSkinned ? Mesh!.Bounds.Transformed(RootMatrix) : base.Bounds;

    private bool IsSkinned => Bones.Length > 0 && Mesh is { Skin.Length: > 0, BindPoses.Length: > 0 };

    private Matrix4x4 RootMatrix => Bones[0].Exists() ? Mesh!.BindPoses[0] * Bones[0].Matrix : Transform.Matrix;

    internal override void Collect(CameraView view)
    {
        if (!IsSkinned)
        {
            base.Collect(view);
            return;
        }

        // Limbs swing out of the modelled pose, and a ragdoll may leave its root behind.
        var rest = Bounds;
        var trunk = Bones[Math.Min(2, Bones.Length - 1)];
        var passes = view.Test(this, (trunk.Exists() ? rest.Including(trunk.Position) : rest).Grown(rest.HalfSize.Length() * 0.75f));
        if (passes == DrawPasses.None)
            return;

        var instance = new DrawInstance(Matrix4x4.Identity, Tint, Flash) { FirstBone = view.Draws.BonesOf(this) };
        var coarsePasses = passes & view.PassesBlindTo(Mesh.CoarseGrain, rest.Center);
        if ((passes & DrawPasses.Picture) != 0 && view.IsLostInCrowd(rest.Center))
            coarsePasses = passes;

        if (coarsePasses != DrawPasses.None)
            view.Add(this, Mesh!.Coarse, instance, rest, coarsePasses);

        var mediumPasses = passes & ~coarsePasses & view.PassesBlindTo(Mesh.MediumGrain, rest.Center);
        if (mediumPasses != DrawPasses.None)
            view.Add(this, Mesh!.Medium, instance, rest, mediumPasses);

        view.Add(this, Mesh!, instance, rest, passes & ~(coarsePasses | mediumPasses));
    }

    internal override void CollectSurface(Bounds box, List<Vector3> corners)
    {
        // A mark would not bend with the skin.
    }

    /// <summary>
    /// Gives each bone's matrix from the bind pose to the world. It works them out on the side: a transform that remembers its own must
    /// be told whenever anything above it moves, which for a horde's limbs costs more than the sums do.
    /// </summary>
    [SkipLocalsInit]
    internal void Bend(Span<AffineRows> matrices)
    {
        var (bones, bindPoses) = (Bones, Mesh!.BindPoses);
        foreach (var bone in bones)
            Prefetch.Soon(bone);

        Span<Matrix4x4> toWorld = stackalloc Matrix4x4[matrices.Length];
        for (var i = 0; i < matrices.Length; i++)
        {
            if (i >= bones.Length || bones[i] is not { IsDestroyed: false } bone)
            {
                matrices[i] = AffineRows.From(Transform.Matrix);
                continue;
            }

            var parent = i - 1;
            while (parent >= 0 && bones[parent] != bone.Parent)
                parent--;

            toWorld[i] = parent >= 0 && bone.Parent is not null ? bone.LocalMatrix * toWorld[parent] : bone.Matrix;
            matrices[i] = AffineRows.From(bindPoses[i] * toWorld[i]);
        }
    }
}
