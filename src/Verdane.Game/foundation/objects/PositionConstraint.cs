/*
 * Copies the source's position to the target every frame, leaving rotation and scale alone.
 */
namespace Verdane.Game.Foundation;

/// <summary>Keeps one transform at another's position.</summary>
public sealed class PositionConstraint : Component
{
    [Wired] internal Transform source;
    [Wired] internal Transform target;
    internal bool useLocalSpace;

    public void Constrain()
    {
        // Local positions count from each one's own parent, so different parents can keep the two
        // apart.
        if (useLocalSpace)
            target.LocalPosition = source.LocalPosition;
        else
            target.Position = source.Position;
    }

    protected override void OnFrame() => Constrain();
}
