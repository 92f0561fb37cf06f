namespace Verdane.Game.Foundation;

/// <summary>Moves and turns along with another transform, as if it were its child.</summary>
[RunOrder(RunOrderAttribute.Late)]
public sealed class ParentConstraint : Component
{
    internal Transform? source;

    public void Constrain()
    {
        if (source.Exists())
            Transform.Pose = source.Pose;
    }

    protected override void OnFrame() => Constrain();

    /// <summary>Whatever the source hangs from may have moved on since.</summary>
    protected override void OnBeforeRender() => Constrain();
}
