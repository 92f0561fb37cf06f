namespace Verdane.Game.Foundation;

/// <summary>Keeps one transform at another's position, or at a point that is fixed to the other.</summary>
public sealed class PositionConstraint : Component
{
    [Wired] internal Transform source;
    [Wired] internal Transform target;
    internal Vector3 offset;
    internal bool useLocalSpace;

    public void Constrain()
    {
        if (useLocalSpace)
            target.LocalPosition = source.LocalPosition + source.LocalRotation * offset;
        else
            target.Position = source.ToWorldPoint(offset);
    }

    protected override void OnFrame() => Constrain();
}
