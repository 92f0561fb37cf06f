using System.Runtime.InteropServices;

namespace Verdane.Game.Pellam;

/// <summary>A line that bends from the hand to what it aims at.</summary>
public sealed class PLMForceGrabberLaser : Component
{
    /// <summary>This object's own unless it is set.</summary>
    public LineVisual? Line { get; set; }

    public int Points { get; set; } = 50;

    public Transform? Target { get; private set; }

    /// <summary>How far along its length the line keeps to the hand's direction.</summary>
    public float Percent { get; set; } = 0.6f;

    public void Enable(Transform target)
    {
        Target = target;
        Show(true);
    }

    public void Disable()
    {
        Target = null;
        Show(false);
    }

    protected override void OnStart()
    {
        Line ??= Get<LineVisual>();
        Show(Target is not null);
    }

    protected override void OnFrame()
    {
        if (!Target.Exists() || !Line.Exists())
            return;

        Line.PointCount = Points;
        var (start, end) = (Transform.Position, Target.Position);
        var bend = start + Transform.Forward * (Vector3.Distance(start, end) * Percent);
        var points = CollectionsMarshal.AsSpan(Line.Points);
        for (var index = 0; index < points.Length; index++)
        {
            var t = (index + 1f) / points.Length;
            var rest = 1 - t;
            points[index] = rest * rest * rest * start + 3 * rest * t * bend + t * t * t * end;
        }
    }

    private void Show(bool visible)
    {
        if (Line.Exists())
            Line.Enabled = visible;
    }
}
