/*
 * Keeps the boxes and draw instances of one kind of prop, and hands them to a view in one of two
 * ways. CollectAll copies every instance into shared batches without a test, so PropCell calls it
 * only when the whole square is in the picture, casts no shadow in this pass and lies within the
 * draw distance. CollectEach tests each prop and works in every other case. Add keeps the sizes
 * and the batching flag that this choice rests on.
 */
using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>The props of one kind within one square of ground.</summary>
internal sealed class PropGroup(PropKind kind)
{
    /// <summary>
    /// An index means the same prop here and in instances.
    /// </summary>
    private readonly List<Bounds> boxes = [];
    private readonly List<DrawInstance> instances = [];
    /// <summary>
    /// Starts false if any material is blended. Add can only turn it off, so one instance that is
    /// not Plain sends the whole group through CollectEach from then on.
    /// </summary>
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

    /// <summary>Whether all of its props go into the same batches, if none is further away than this.</summary>
    public bool SharesBatchesWithin(float farthest) => sharesBatches && farthest <= kind.DrawDistance;

    public void CollectThings(Bounds box, List<Vector3> corners)
    {
        // Grass and litter cast no shadows, and stop nothing.
        if (!kind.CastsShadows && !kind.IsPavement)
            return;

        for (var i = 0; i < boxes.Count; i++)
        {
            if (boxes[i].Overlaps(box))
                kind.Mesh.CollectSurface(instances[i].ToWorld.ToMatrix(), box, corners);
        }
    }

    public void CollectAll(CameraView view, float distance)
    {
        // Each part of the mesh has its own material, hence its own batch, and every batch takes
        // all the instances at the one distance given.
        for (var slot = 0; slot < kind.Mesh.PartCount; slot++)
        {
            var batch = view.Draws.Solids.Shared(kind.Mesh, slot, kind.MaterialOf(slot), DrawStyle.Plain);
            batch.Add(CollectionsMarshal.AsSpan(instances), distance);
        }
    }

    public void CollectEach(CameraView view, bool castsShadows)
    {
        // The span looks straight into the list's storage, so nothing may be added to the group
        // while it is in use.
        var placed = CollectionsMarshal.AsSpan(instances);
        for (var i = 0; i < placed.Length; i++)
        {
            var box = boxes[i];
            var passes = view.Test(box, castsShadows);
            if (passes != DrawPasses.None && view.DetailDistance(box) <= kind.DrawDistance)
            {
                for (var slot = 0; slot < kind.Mesh.PartCount; slot++)
                    view.Add(kind.Mesh, slot, kind.MaterialOf(slot), placed[i], box, passes);
            }
        }
    }
}
