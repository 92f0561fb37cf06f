namespace Verdane.Engine.Animation;

/// <summary>A named moment of a clip.</summary>
/// <param name="Name">What listeners know it by.</param>
/// <param name="Progress">When it happens: 0 at the clip's start, 1 at its end.</param>
/// <param name="Argument">A number for the listener.</param>
public readonly record struct ClipEvent(string Name, float Progress, int Argument = 0)
{
    /// <summary>How much of the pose came from the clip when the event was raised.</summary>
    public float Weight { get; init; } = 1;
}
