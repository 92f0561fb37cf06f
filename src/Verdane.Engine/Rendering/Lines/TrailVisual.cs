using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>The way its object has just come. It starts at the object and ends where that was <see cref="Lifetime"/> ago.</summary>
public sealed class TrailVisual : Ribbon
{
    private const float ShortestStep = 0.05f;

    private readonly List<Vector3> points = [];
    private readonly List<float> times = [];

    public TrailVisual() => EndWidth = 0;

    public float Lifetime { get; set; } = 0.3f;

    public bool IsEmitting { get; set; } = true;

    /// <summary>Call it after a jump, which would otherwise draw a streak.</summary>
    public void Erase()
    {
        points.Clear();
        times.Clear();
    }

    protected override void OnDisable()
    {
        Erase();
        base.OnDisable();
    }

    protected override void OnBeforeRender()
    {
        while (times.Count > 0 && Time.Now - times[^1] > Lifetime)
        {
            points.RemoveAt(points.Count - 1);
            times.RemoveAt(times.Count - 1);
        }

        if (IsEmitting && (points.Count == 0 || Vector3.Distance(points[0], Transform.Position) >= ShortestStep))
        {
            points.Insert(0, Transform.Position);
            times.Insert(0, Time.Now);
        }
    }

    protected override void Build(Camera camera)
    {
        Clear();
        AddStrip(CollectionsMarshal.AsSpan(points), camera);
    }
}
