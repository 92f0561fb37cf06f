namespace Verdane.Engine.Rendering;

/// <summary>Several things that a <see cref="FollowCamera"/> keeps in view together. Its object sits at their weighted centre.</summary>
public sealed class TargetGroup : Component
{
    private readonly List<(Transform Target, float Weight)> members = [];

    public void Add(Transform target, float weight = 1) => members.Add((target, weight));

    public void Clear() => members.Clear();

    /// <summary>Moves to the centre of the members that still exist. With none it stays where it is and gives false.</summary>
    internal bool Gather()
    {
        var sum = Vector3.Zero;
        var total = 0f;
        foreach (var (target, weight) in members)
        {
            if (target.Exists())
            {
                sum += target.Position * weight;
                total += weight;
            }
        }

        if (total > 0)
            Transform.Position = sum / total;

        return total > 0;
    }
}
