namespace Verdane.Engine.Rendering;

/// <summary>Copies of one part of a mesh that are drawn in one call.</summary>
public sealed class DrawBatch(BatchQueue queue)
{
    public Mesh Mesh { get; private set; } = null!;

    public int Slot { get; private set; }

    public Material Material { get; private set; } = null!;

    public DrawStyle Style { get; private set; }

    /// <summary>Where its copies start in <see cref="BatchQueue.Instances"/>.</summary>
    public int First { get; internal set; }

    public int Count { get; internal set; }

    public ReadOnlySpan<DrawInstance> Instances => queue.Instances.Slice(First, Count);

    internal int Order { get; private set; }

    internal bool IsSkinned => (Style & DrawStyle.Skinned) != 0;

    /// <summary>From the camera to the nearest copy.</summary>
    internal float Distance { get; private set; }

    internal void Begin(Mesh mesh, int slot, Material material, DrawStyle style) =>
        (Mesh, Slot, Material, Style, Order, Count, Distance) = (mesh, slot, material, style, material.Order, 0, float.MaxValue);

    internal bool Takes(Mesh mesh, int slot, Material material, DrawStyle style) =>
        Mesh == mesh && Material == material && Slot == slot && Style == style;

    internal void Add(ReadOnlySpan<DrawInstance> copies, float distance)
    {
        queue.Gather(this, copies);
        Count += copies.Length;
        Distance = distance < Distance ? distance : Distance;
    }
}
