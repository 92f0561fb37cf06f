namespace Verdane.Game.Player;

/// <summary>Says whether the player sprints.</summary>
public interface ISprintable
{
    bool Sprinting { get; }
}
