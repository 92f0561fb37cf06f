using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>The props of one kind within one square of ground.</summary>
internal sealed class PropGroup(PropKind kind)
{
    private readonly List<Bounds> boxes = [];
    private readonly List<DrawInstance> instances = [];
    private bool sharesBatches = !kind.Materials.Any(material => material.IsBlended);

    public PropKind Kind => kind;

    /// <summary>The diagonal of its smallest prop.</summary>
    public float SmallestSize { get; private set; } = float.PositiveInfinity;

    public float LargestSize { get; private set; }

    public void Add(Bounds box, DrawInstance instance)
    {
        boxes.Add(box);
        instances.Add(instance);
        var size = box.Size.Length();
        (SmallestSize, LargestSize) = (MathF.Min(SmallestSize, size), MathF.Max(LargestSize, size));
        sharesBatches &= instance.Style == DrawStyle.Plain;
    }

    /// <summary>Whether props anywhere between two distances would all go into the same batches.</summary>
    public bool LooksAlikeBetween(float nearest, float farthest) =>
        sharesBatches && farthest <= kind.DrawDistance && kind.MeshAt(nearest) == kind.MeshAt(farthest);

    public void CollectAll(CameraView view, float distance)
    {
        var mesh = kind.MeshAt(distance);
        for (var slot = 0; slot < mesh.PartCount; slot++)
        {
            var batch = view.Draws.Solids.Shared(mesh, slot, kind.MaterialOf(slot), DrawStyle.Plain);
            batch.Add(CollectionsMarshal.AsSpan(instances), distance);
        }
    }

    public void CollectEach(CameraView view, bool castsShadows)
    {
        var placed = CollectionsMarshal.AsSpan(instances);
        for (var i = 0; i < placed.Length; i++)
        {
            var box = boxes[i];
            var passes = view.Test(box, castsShadows);
            if (passes != DrawPasses.None && view.DetailDistance(box) is var distance && distance <= kind.DrawDistance)
            {
                var mesh = kind.MeshAt(distance);
                for (var slot = 0; slot < mesh.PartCount; slot++)
                    view.Add(mesh, slot, kind.MaterialOf(slot), placed[i], box, passes);
            }
        }
    }
}
