/*
 * Choose rebuilds the list from the world's burnt patches, and the indexer and Count serve that
 * result until the next call.
 */
namespace Verdane.Engine.Rendering;

/// <summary>The burnt patches that matter most to one view.</summary>
public sealed class ViewBurns
{
    private readonly List<(BurntPatch Patch, float Distance)> patches = [];

    public int Count => patches.Count;

    /// <summary>From the nearest on.</summary>
    public BurntPatch this[int index] => patches[index].Patch;

    internal void Choose(CameraView view)
    {
        patches.Clear();
        foreach (var patch in RenderWorld.Current.BurntPatches)
        {
            // Distance runs to the patch's middle, whatever its radius, from the focus or, without
            // one, the view's position.
            if (patch.Radius > 0)
                patches.Add((patch, Vector3.Distance(patch.Transform.Position, view.Focus ?? view.Position)));
        }

        patches.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }
}
