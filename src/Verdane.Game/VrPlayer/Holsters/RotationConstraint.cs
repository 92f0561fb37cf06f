namespace Verdane.Game.VrPlayer;

/// <summary>Has an upright body face where something tracked does, however steeply that looks up or down.</summary>
public sealed class RotationConstraint : Component
{
    internal Transform? source;

    protected override void OnFrame()
    {
        if (!source.Exists())
            return;

        // Of one who looks at their feet, the top of the head points ahead.
        var ahead = source.Forward.Flat - source.Up.Flat * source.Forward.Y;
        Transform.Rotation = Quaternion.Look(ahead);
    }
}
