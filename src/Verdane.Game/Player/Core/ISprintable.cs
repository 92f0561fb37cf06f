namespace Verdane.Game.Player;

/// <summary>Says whether the player sprints.</summary>
public interface ISprintable
{
    bool Sprinting { get; }

    /// <summary>Whether the player means to sprint, but cannot with what is in hand.</summary>
    bool IsHeldBack { get; }
}
