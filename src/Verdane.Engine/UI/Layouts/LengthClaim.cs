namespace Verdane.Engine.UI;

/// <summary>One child's claim on the length of a stack: a weight times a common level, kept between two limits.</summary>
internal readonly record struct LengthClaim(float Least, float Most, float Weight)
{
    /// <summary>The part of a crowded stack that is held back for its growing children.</summary>
    private const float GrowersReserve = 0.3f;

    /// <summary>A child gives way down to this before those of fixed size must too.</summary>
    private const float Smallest = 40;

    public static float GrowthOf(Sizing sizing, Axis axis) => sizing.Fixed(axis) is null ? sizing.Grow : 0;

    /// <summary>Replaces preferred lengths by ones that fit <paramref name="room"/>.</summary>
    public static void Share(List<UiRect> children, Axis axis, float room, Span<float> lengths)
    {
        var growers = 0;
        foreach (var child in children)
            growers += GrowthOf(child.Sizing, axis) > 0 ? 1 : 0;

        float needed = 0;
        for (var i = 0; i < lengths.Length; i++)
        {
            var sizing = children[i].Sizing;
            if (GrowthOf(sizing, axis) > 0)
                lengths[i] = sizing.Limit(axis, MathF.Min(lengths[i], room * GrowersReserve / growers));

            needed += lengths[i];
        }

        var isCrowded = needed > room + 0.01f;
        if (!isCrowded && growers == 0)
            return;

        Span<LengthClaim> claims = stackalloc LengthClaim[lengths.Length];
        for (var i = 0; i < lengths.Length; i++)
        {
            var sizing = children[i].Sizing;
            var growth = GrowthOf(sizing, axis);
            var least = sizing.Limit(axis, MathF.Min(lengths[i], Smallest));
            claims[i] = isCrowded && sizing.Fixed(axis) is null ? new LengthClaim(least, lengths[i], 1)
                : growth > 0 ? new LengthClaim(lengths[i], sizing.Limit(axis, room), growth)
                : new LengthClaim(lengths[i], lengths[i], 0);
        }

        Level(claims, room, lengths);
    }

    /// <summary>Finds the level at which the claims fill the room. If even their least is too much, all are squeezed alike.</summary>
    private static void Level(ReadOnlySpan<LengthClaim> claims, float room, Span<float> lengths)
    {
        var (low, high) = (0f, room * 128);
        for (var step = 0; step < 28; step++)
        {
            var middle = (low + high) / 2;
            (low, high) = Total(claims, middle) > room ? (low, middle) : (middle, high);
        }

        var total = Total(claims, low);
        for (var i = 0; i < claims.Length; i++)
            lengths[i] = claims[i].At(low) * (total > room ? room / total : 1);
    }

    private static float Total(ReadOnlySpan<LengthClaim> claims, float level)
    {
        float total = 0;
        foreach (var claim in claims)
            total += claim.At(level);

        return total;
    }

    private float At(float level) => MathF.Max(Least, MathF.Min(Most, Weight * level));
}
