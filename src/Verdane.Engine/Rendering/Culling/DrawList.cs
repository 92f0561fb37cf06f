using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>What one camera has to draw, pass by pass.</summary>
public sealed class DrawList
{
    private readonly List<AffineRows> bones = [];

    public BatchQueue Shadows { get; } = new();

    /// <summary>By material order, then near to far, so that hidden pixels are rejected before they are shaded.</summary>
    public BatchQueue Solids { get; } = new();

    public List<WaterSurface> Waters { get; } = [];

    /// <summary>By material order, then far to near.</summary>
    public BatchQueue Blended { get; } = new();

    public BatchQueue Outlined { get; } = new();

    /// <summary>Each outline with the run of <see cref="Outlined"/> that it surrounds.</summary>
    public List<(Outline Outline, Range Batches)> Outlines { get; } = [];

    /// <summary>The bones of every skinned visual in view.</summary>
    public ReadOnlySpan<AffineRows> Bones => CollectionsMarshal.AsSpan(bones);

    internal int BoneCount => bones.Count;

    internal void AddBone(in Matrix4x4 meshToWorld) => bones.Add(AffineRows.From(meshToWorld));

    internal void Clear()
    {
        Shadows.Clear();
        Solids.Clear();
        Waters.Clear();
        Blended.Clear();
        Outlined.Clear();
        Outlines.Clear();
        bones.Clear();
    }

    internal void Sort()
    {
        Solids.Sort(static (a, b) => (a.Material.Order, a.Distance).CompareTo((b.Material.Order, b.Distance)));
        Blended.Sort(static (a, b) => (a.Material.Order, b.Distance, a.Mesh.Id).CompareTo((b.Material.Order, a.Distance, b.Mesh.Id)));
        Blended.JoinNeighbours();
    }
}
