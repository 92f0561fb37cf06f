using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>
/// The enabled visuals, in no order. Most of a level stands still and out of sight, so the boxes of those that do are kept side by
/// side, and a camera can pass over them without touching the visuals themselves.
/// </summary>
internal sealed class VisualList
{
    private readonly List<Visual> visuals = [];
    private readonly List<Bounds?> restingBoxes = [];

    public int Count => visuals.Count;

    public Visual this[int index] => visuals[index];

    /// <summary>Has the processor fetch a visual that will have to be asked.</summary>
    public void Prepare(int index)
    {
        if (index < visuals.Count && restingBoxes[index] is null)
            Prefetch.Soon(visuals[index]);
    }

    public List<Visual>.Enumerator GetEnumerator() => visuals.GetEnumerator();

    /// <summary>Null for a visual that has to be asked.</summary>
    public ref Bounds? RestingBox(int index) => ref CollectionsMarshal.AsSpan(restingBoxes)[index];

    public void Add(Visual visual)
    {
        visual.IndexInWorld = visuals.Count;
        visuals.Add(visual);
        restingBoxes.Add(null);
    }

    public void Remove(Visual visual)
    {
        var index = visual.IndexInWorld;
        if (index < 0)
            return;

        (visuals[index], restingBoxes[index]) = (visuals[^1], restingBoxes[^1]);
        visuals[index].IndexInWorld = index;
        visuals.RemoveAt(visuals.Count - 1);
        restingBoxes.RemoveAt(visuals.Count);
        visual.IndexInWorld = -1;
    }
}
