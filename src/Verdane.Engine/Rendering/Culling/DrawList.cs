using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>What one camera has to draw, pass by pass.</summary>
public sealed class DrawList
{
    private readonly List<AffineRows> bones = [];
    private readonly Dictionary<(Transform[] Bones, Matrix4x4[] BindPoses), int> firstBones = [];

    public BatchQueue Shadows { get; } = new();

    /// <summary>
    /// By material order; then figures before the rest, which saves changing shaders to and fro; then near to far, so that hidden
    /// pixels are rejected before they are shaded.
    /// </summary>
    public BatchQueue Solids { get; } = new();

    public List<WaterSurface> Waters { get; } = [];

    /// <summary>By material order, then far to near.</summary>
    public BatchQueue Blended { get; } = new();

    public BatchQueue Outlined { get; } = new();

    /// <summary>What the camera would see if it turned. The device should have it by the time it is needed.</summary>
    public Upcoming<Mesh> Upcoming { get; } = new();

    /// <summary>Each outline with the run of <see cref="Outlined"/> that it surrounds.</summary>
    public List<(Outline Outline, Range Batches)> Outlines { get; } = [];

    /// <summary>The bones of every skinned visual in view.</summary>
    public ReadOnlySpan<AffineRows> Bones => CollectionsMarshal.AsSpan(bones);

    /// <summary>Where a visual's bones start. The pieces of a dressed figure are bent alike, and share theirs.</summary>
    internal int BonesOf(SkinnedVisual visual)
    {
        var bindPoses = visual.Mesh!.BindPoses;
        ref var first = ref CollectionsMarshal.GetValueRefOrAddDefault(firstBones, (visual.Bones, bindPoses), out var isKnown);
        if (!isKnown)
        {
            first = bones.Count;
            CollectionsMarshal.SetCount(bones, first + bindPoses.Length);
            visual.Bend(CollectionsMarshal.AsSpan(bones)[first..]);
        }

        return first;
    }

    internal void Clear()
    {
        Shadows.Clear();
        Solids.Clear();
        Waters.Clear();
        Blended.Clear();
        Outlined.Clear();
        Outlines.Clear();
        bones.Clear();
        firstBones.Clear();
    }

    internal void Finish()
    {
        Shadows.Sort(static (a, b) => b.IsSkinned.CompareTo(a.IsSkinned));
        Solids.Sort(static (a, b) => (a.Order, b.IsSkinned, a.Distance).CompareTo((b.Order, a.IsSkinned, b.Distance)));
        Blended.Sort(static (a, b) => (a.Order, b.Distance, a.Mesh.Id).CompareTo((b.Order, a.Distance, b.Mesh.Id)));
        foreach (var queue in (ReadOnlySpan<BatchQueue>)[Shadows, Solids, Blended, Outlined])
            queue.Pack();

        Blended.JoinNeighbours();
    }
}
