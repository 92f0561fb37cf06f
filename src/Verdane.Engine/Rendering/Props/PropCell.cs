/*
 * Sorts the props of one square into a PropGroup for each kind, and picks how each group is drawn
 * for a view. PropField fills it and calls Collect once the square's bounds have passed the view's
 * test. Collect then skips a group, adds it whole, or has it test its props one by one.
 */
namespace Verdane.Engine.Rendering;

/// <summary>The props of one square of ground, so that most of a field is culled a square at a time.</summary>
internal sealed class PropCell
{
    private readonly List<PropGroup> groups = [];

    public void Add(PropKind kind, Bounds box, DrawInstance instance)
    {
        var group = groups.Find(group => group.Kind == kind);
        if (group is null)
            groups.Add(group = new PropGroup(kind));

        group.Add(box, instance);
    }

    public void CollectThings(Bounds box, List<Vector3> corners)
    {
        foreach (var group in groups)
            group.CollectThings(box, corners);
    }

    public void Collect(CameraView view, Bounds bounds, DrawPasses passes)
    {
        var (nearest, farthest) = (view.DetailDistance(bounds), view.FarthestDetailDistance(bounds));
        var isAllInPicture = passes == DrawPasses.Picture && view.SeesAllOf(bounds);
        foreach (var group in groups)
        {
            // Nearest distance and largest size are the most favourable case, so a group that
            // fails here has no prop worth testing.
            if (nearest > group.Kind.DrawDistance || view.Overlooks(group.LargestSize, nearest)
                || view.Quality.Level < group.Kind.LowestQuality)
            {
                continue;
            }

            // The farthest distance and smallest size are the worst case. With bounds 10 to 50
            // away and a DrawDistance of 40, the group passes above but is tested prop by prop
            // here.
            if (isAllInPicture && group.SharesBatchesWithin(farthest) && !view.Overlooks(group.SmallestSize, farthest))
            {
                group.CollectAll(view, nearest);
            }
            else
            {
                group.CollectEach(view, (passes & DrawPasses.Shadow) != 0 && group.Kind.CastsShadows);
            }
        }
    }
}
