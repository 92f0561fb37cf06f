using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>A line through points that code sets: lasers, arcs, fishing lines, paths.</summary>
public sealed class LineVisual : Ribbon
{
    public List<Vector3> Points { get; init; } = [];

    /// <summary>The points are in the object's own space, not the world's.</summary>
    public bool IsLocal { get; set; }

    /// <summary>Setting it drops points from the end or adds points at the origin.</summary>
    public int PointCount
    {
        get => Points.Count;
        set
        {
            while (Points.Count < value)
                Points.Add(Vector3.Zero);
            CollectionsMarshal.SetCount(Points, value);
        }
    }

    protected override void Build(Camera camera)
    {
        Clear();
        using var world = ListLease<Vector3>.Take();
        foreach (var point in Points)
            world.List.Add(IsLocal ? Transform.ToWorldPoint(point) : point);
        AddStrip(CollectionsMarshal.AsSpan(world.List), camera);
    }
}
