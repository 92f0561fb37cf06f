namespace Verdane.Engine.Rendering;

/// <summary>Shows one of several versions of a model, chosen by its distance from the camera, and none beyond the last.</summary>
public sealed class DetailLevels : Component
{
    private readonly List<Visual[]> levels = [];
    private float reach;

    public IReadOnlyList<Visual[]> Levels => levels;

    /// <summary>Adds the next coarser version, which is shown from where the previous one ends.</summary>
    public DetailLevels Add(float upToDistance, params Visual[] visuals)
    {
        foreach (var visual in visuals)
        {
            visual.NearestDistance = reach;
            visual.DrawDistance = upToDistance;
        }

        levels.Add(visuals);
        reach = upToDistance;
        return this;
    }

    /// <summary>Gives each version a new distance up to which it is shown.</summary>
    public void Respace(Func<int, float> upToDistanceOf)
    {
        var versions = levels.ToArray();
        levels.Clear();
        reach = 0;
        for (var level = 0; level < versions.Length; level++)
            Add(upToDistanceOf(level), versions[level]);
    }
}
