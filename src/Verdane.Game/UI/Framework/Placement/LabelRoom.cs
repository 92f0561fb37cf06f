namespace Verdane.Game.UI;

/// <summary>Finds a label over the world a place where it covers no fixed part of the screen.</summary>
internal static class LabelRoom
{
    /// <summary>In pixels, between the label and what it made way for.</summary>
    private const float Gap = 4;

    private static readonly Vector2[] Directions = [-Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX, Vector2.UnitY];

    /// <summary>The shortest way straight to such a place. It is none where the label is clear already, or would have to leave the screen.</summary>
    /// <param name="screen">Where labels may be, in pixels, like all the rest.</param>
    public static Vector2 WayClearOf(this Rect label, List<UiRect> parts, Rect screen)
    {
        var shortest = new Vector2(float.PositiveInfinity);
        foreach (var direction in Directions)
        {
            var way = WayClear(label, parts, direction);
            if (way == Vector2.Zero)
                return way;

            // Where it may stick out already, as its thing is at the edge, is not on the way.
            var front = label.Center + way + direction * label.Size / 2;
            if (way.LengthSquared() < shortest.LengthSquared() && Vector2.Dot(Vector2.Clamp(front, screen.Min, screen.Max) - front, direction) >= 0)
                shortest = way;
        }

        return float.IsFinite(shortest.X) ? shortest : Vector2.Zero;
    }

    private static Vector2 WayClear(Rect label, List<UiRect> parts, Vector2 direction)
    {
        var way = Vector2.Zero;
        for (var index = 0; index < parts.Count; index++)
        {
            if (!parts[index].Object.IsActiveInHierarchy || parts[index].DrawnAlpha == 0)
                continue;

            var (part, place) = (parts[index].ScreenArea, new Rect(label.Min + way, label.Size));
            if (!place.Overlaps(part))
                continue;

            var (back, ahead) = (place.Max - part.Min, part.Max - place.Min);
            way += direction * (Gap + (direction.X + direction.Y < 0 ? Vector2.Dot(back, -direction) : Vector2.Dot(ahead, direction)));

            // That may have brought it over one that it was clear of.
            index = -1;
        }

        return way;
    }
}
