namespace Verdane.Engine.Rendering;

/// <summary>A room that rain stays out of: see <see cref="ParticleStyle.StaysOutdoors"/>.</summary>
public sealed class Shelter : Component
{
    /// <summary>In the object's own space.</summary>
    public Bounds Room { get; init; }

    /// <summary>Whether the main camera looks in past a roof that is taken off. What falls before the room would seem to fall in it.</summary>
    public bool IsLookedInto { get; set; }

    internal bool Touches(Bounds cloud) => IsLookedInto || Room.Transformed(Transform.Matrix).Overlaps(cloud);

    internal bool Covers(Vector3 point)
    {
        var toRoom = Transform.Pose.Inverted;
        var place = toRoom * point;
        return Room.Contains(place)
            || (IsLookedInto && Camera.Main is { } camera
                && new Passage(place, place - toRoom * camera.Transform.Position).Crosses(Room, float.PositiveInfinity, out _, out _));
    }

    protected override void OnEnable() => RenderWorld.Current.Shelters.Add(this);

    protected override void OnDisable() => RenderWorld.Current.Shelters.Remove(this);
}
