using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>Copies of one part of a mesh that are drawn in one call.</summary>
public sealed class DrawBatch
{
    private readonly List<DrawInstance> instances = [];

    public Mesh Mesh { get; private set; } = null!;

    public int Slot { get; private set; }

    public Material Material { get; private set; } = null!;

    public DrawStyle Style { get; private set; }

    public ReadOnlySpan<DrawInstance> Instances => CollectionsMarshal.AsSpan(instances);

    /// <summary>From the camera to the nearest copy.</summary>
    internal float Distance { get; private set; }

    internal void Begin(Mesh mesh, int slot, Material material, DrawStyle style)
    {
        (Mesh, Slot, Material, Style) = (mesh, slot, material, style);
        Distance = float.MaxValue;
        instances.Clear();
    }

    internal bool Takes(Mesh mesh, int slot, Material material, DrawStyle style) =>
        Mesh == mesh && Material == material && Slot == slot && Style == style;

    internal void Add(ReadOnlySpan<DrawInstance> copies, float distance)
    {
        if (copies.Length == 1)
        {
            instances.Add(copies[0]);
        }
        else
        {
            instances.AddRange(copies);
        }

        Distance = distance < Distance ? distance : Distance;
    }
}
