namespace Verdane.Engine.Rendering;

/// <summary>A room that rain stays out of: see <see cref="ParticleStyle.StaysOutdoors"/>.</summary>
public sealed class Shelter : Component
{
    /// <summary>In the object's own space.</summary>
    public Bounds Room { get; init; }

    internal bool Touches(Bounds cloud) => Room.Transformed(Transform.Matrix).Overlaps(cloud);

    internal bool Covers(Vector3 point) => Room.Contains(Transform.Pose.Inverted * point);

    protected override void OnEnable() => RenderWorld.Current.Shelters.Add(this);

    protected override void OnDisable() => RenderWorld.Current.Shelters.Remove(this);
}
