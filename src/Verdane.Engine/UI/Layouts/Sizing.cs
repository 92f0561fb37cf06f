namespace Verdane.Engine.UI;

/// <summary>What a rectangle asks of the layout that places it.</summary>
public readonly record struct Sizing()
{
    public static Sizing Natural { get; } = new();

    /// <summary>A width to have in place of the content's own.</summary>
    public float? Width { get; init; }

    public float? Height { get; init; }

    public Vector2 Min { get; init; }

    public Vector2 Max { get; init; } = new(float.PositiveInfinity);

    /// <summary>Its share of the room that a stack has left over.</summary>
    public float Grow { get; init; }

    /// <summary>Where it sits across a stack, when not where the others do.</summary>
    public Align? Align { get; init; }

    /// <summary>A column does not widen it.</summary>
    public bool KeepsWidth { get; init; }

    /// <summary>The parent's layout leaves it out, so its own anchors place it.</summary>
    public bool Floats { get; init; }

    /// <summary>While no layout places it, it takes its preferred width.</summary>
    public bool FitsWidth { get; init; }

    public bool FitsHeight { get; init; }

    internal float? Fixed(Axis axis) => axis == Axis.Horizontal ? Width : Height;

    internal float Limit(Axis axis, float length) => MathF.Max(Min[(int)axis], MathF.Min(Max[(int)axis], length));
}
