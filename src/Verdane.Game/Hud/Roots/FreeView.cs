namespace Verdane.Game.Hud;

/// <summary>Works out what parts of the HUD leave free of the screen. All places and sizes are in pixels, unless said otherwise.</summary>
internal static class FreeView
{
    public static bool IsShown(UiRect part) => part.Object.IsActiveInHierarchy && part.DrawnAlpha > 0;

    /// <param name="room">How far what is there reaches from its middle, in the units of the parts.</param>
    public static bool IsCovered(Vector2 middle, Vector2 room, List<UiRect> parts)
    {
        foreach (var part in parts)
        {
            if (IsShown(part) && part.FromScreen(middle, out var local))
            {
                var apart = Vector2.Abs(local - part.Area.Center) - part.Size / 2;
                if (apart.X < room.X && apart.Y < room.Y)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Whether a part that can be seen reaches between two corners.</summary>
    public static bool IsTouched(Vector2 low, Vector2 high, List<UiRect> parts)
    {
        foreach (var part in parts)
        {
            var (from, to) = (part.ToScreen(Vector2.Zero), part.ToScreen(Vector2.One));
            if (IsShown(part) && from.X < high.X && to.X > low.X && from.Y < high.Y && to.Y > low.Y)
                return true;
        }

        return false;
    }

    /// <summary>How far a mark can go towards its goal before a part or the news would cover it.</summary>
    public static Vector2 LastFreePlace(
        Vector2 start, Vector2 goal, Vector2 halfSize, List<UiRect> parts, VRNotificationDisplayController? news)
    {
        var (way, share) = (goal - start, 1f);
        for (var index = 0; index < parts.Count; index++)
        {
            var shorter = StopBefore(parts[index], start, way, share, halfSize);

            // On the way back it may have come behind one that it was clear of.
            if (shorter < share)
                (share, index) = (shorter, -1);
        }

        if (news is { LatestNotification: { } latest, OldestNotification: { } oldest })
        {
            share = StopBefore(latest.rectTransform, start, way, share, halfSize);
            share = StopBefore(oldest.rectTransform, start, way, share, halfSize);
        }

        return start + way * share;
    }

    /// <summary>Shortens the share of its way that a mark goes, if a part of the screen would cover it there.</summary>
    private static float StopBefore(UiRect part, Vector2 start, Vector2 way, float share, Vector2 halfSize)
    {
        var (low, high) = (part.ToScreen(Vector2.Zero) - halfSize, part.ToScreen(Vector2.One) + halfSize);
        var goal = start + way * share;
        if (!IsShown(part) || goal.X <= low.X || goal.X >= high.X || goal.Y <= low.Y || goal.Y >= high.Y)
            return share;

        // The way leads in over whichever of the two edges it crosses last.
        return Scalar.Clamp01(MathF.Max(ShareUpTo(start.X, way.X, low.X, high.X), ShareUpTo(start.Y, way.Y, low.Y, high.Y)));
    }

    /// <summary>The share of a way along one axis after which it gets between two bounds.</summary>
    private static float ShareUpTo(float start, float way, float low, float high) =>
        way == 0 ? 0 : ((way > 0 ? low : high) - start) / way;
}
