namespace Verdane.Engine.Animation;

/// <summary>What a state plays: one clip, or a blend of motions that keep in step with each other.</summary>
public abstract class Motion
{
    internal abstract IEnumerable<MotionClip> Clips { get; }

    internal virtual IEnumerable<MotionParameter> Parameters => [];

    /// <summary>Appends the clips that make up this motion now, their weights summing to <paramref name="weight"/>.</summary>
    internal abstract void Mix(ParameterValues values, float weight, List<WeightedClip> mix);
}
