namespace Verdane.Game.VrPlayer;

/// <summary>A part of the visor that gives way to what hangs in the world behind it and is to be read.</summary>
public sealed class VisorPane : Component
{
    private const float FadeSpeed = 6;

    /// <summary>In pixels. Two plates that touch are hard to tell apart.</summary>
    private const float Margin = 6;

    [Wired] internal UiGroup group;
    [Wired] internal UiRect area;
    internal List<UiRect> readables = [];

    /// <summary>Whether it would say something else than a lesson that is on at the moment.</summary>
    internal Func<bool>? isAtOdds;

    protected override void OnLateFrame() =>
        group.Alpha = Scalar.Approach(group.Alpha, isAtOdds?.Invoke() == true || IsInTheWay() ? 0 : 1, FadeSpeed * Time.UnscaledDelta);

    private static (Vector2 Least, Vector2 Most) PlaceOf(UiRect rect)
    {
        var (least, most) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One])
        {
            var point = rect.ToScreen(corner);
            (least, most) = (Vector2.Min(least, point), Vector2.Max(most, point));
        }

        return (least, most);
    }

    private bool IsInTheWay()
    {
        if (Camera.Main is not { } eyes)
            return false;

        var own = PlaceOf(area);
        foreach (var readable in readables)
        {
            if (readable is not { Object.IsActiveInHierarchy: true, Canvas.Enabled: true, DrawnAlpha: > 0 }
                || Vector3.Dot(readable.Transform.Position - eyes.Transform.Position, eyes.Transform.Forward) <= 0)
            {
                continue;
            }

            var other = PlaceOf(readable);
            var gap = Vector2.Max(own.Least - other.Most, other.Least - own.Most);
            if (MathF.Max(gap.X, gap.Y) < Margin)
                return true;
        }

        return false;
    }
}
