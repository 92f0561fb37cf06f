using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Takes hands and body out of sight, and the controllers out of play, while the player is busy outside the game.</summary>
public sealed class PlayerOnFocusLostHandler : Component
{
    [Wired] internal PLMPlayerInputs playerInput;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal LocalPlayerLayerChanger localPlayerLayerChanger;
    internal List<SceneObject> objectsToDisable = [];

    private bool hasFocus = true;

    public void HandleFocus(bool focus)
    {
        if (hasFocus == focus)
            return;
        hasFocus = focus;
        DisableVisuals(focus);
        DisableInput(focus);
        localPlayerLayerChanger.ChangeBodyLayers(!focus || !UserGameSettings.Settings.isPlayerModelEnabled);
    }

    protected override void OnApplicationFocused(bool focused) => HandleFocus(focused);

    private void DisableVisuals(bool focus)
    {
        // An open window keeps the hands empty, and so does death.
        if (!focus || (UiWindow.IsUIClosed() && inventoryController.playerController.IsAlive))
        {
            inventoryController.HideItem(!focus, true);
            inventoryController.HideItem(!focus, false);
        }

        objectsToDisable.ForEach(part => part.SetActive(focus));
    }

    private void DisableInput(bool focus)
    {
        playerInput.UpdateInputs = focus;
        if (!focus)
            playerInput.ResetInput();
    }
}
