/*
 * Raises its event at start if a character is already loaded, otherwise at each
 * PlayerCharacterChanged until the component is destroyed; removing a handler that was not added
 * does nothing.
 */
namespace Verdane.Game.Save;

/// <summary>Runs scene actions once there is a current character.</summary>
public sealed class PlayerSaveCheck : Component
{
    public readonly WiredEvent OnPlayerSaveCreated = new();

    protected override void OnStart()
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded)
            OnPlayerSaveCreated.Raise();
        else
            PlayerSaveController.PlayerCharacterChanged += OnPlayerSaveCreated.Raise;
    }

    protected override void OnDestroy() => PlayerSaveController.PlayerCharacterChanged -= OnPlayerSaveCreated.Raise;
}
