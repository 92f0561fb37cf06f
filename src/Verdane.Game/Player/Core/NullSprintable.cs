namespace Verdane.Game.Player;

/// <summary>The sprint state of a body that cannot sprint.</summary>
public sealed class NullSprintable : ISprintable
{
    public bool Sprinting => false;

    public bool IsHeldBack => false;
}
