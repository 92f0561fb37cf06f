namespace Verdane.Game.Player;

/// <summary>A part of the player that is set up together with it.</summary>
public interface IPlayerComponentSetupable
{
    /// <summary>Called once, when the player is created.</summary>
    void SetupPlayer(PlayerController player) { }

    /// <summary>Called on every copy when it becomes the local player or a remote one.</summary>
    void AutorityChange(bool hasAutority) { }
}
