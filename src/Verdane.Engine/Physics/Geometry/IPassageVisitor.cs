namespace Verdane.Engine.Physics;

/// <summary>Is shown the leaves of a <see cref="BoundsTree{T}"/> along a passage, roughly nearest first.</summary>
internal interface IPassageVisitor<in T>
{
    /// <summary>How far the search still needs to go. Shortening it prunes the rest.</summary>
    float Reach { get; }

    void Visit(T item);
}
