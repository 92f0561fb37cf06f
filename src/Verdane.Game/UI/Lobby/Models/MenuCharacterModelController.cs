/*
 * Shows one save slot's character with a camera and lights of its own. UpdateCharacter has
 * playerModels enable the slot's model and then gives that model's avatar to the animator. A stage
 * that follows the current slot repeats this when PlayerSaveController reports a changed character
 * or model type; a stage with its own slot waits for a call to UpdateCharacter.
 */
namespace Verdane.Game.UI;

/// <summary>A stage that shows the character of a save slot.</summary>
public sealed class MenuCharacterModelController : Component
{
    [Wired] internal SceneObject characterLights;
    [Wired] internal Camera cameraForModels;
    [Wired] internal SceneObject charactersContainer;
    [Wired] internal MenuModelCameraAnimator cameraControl;
    [Wired] internal PlayerModelsController playerModels;
    [Wired] internal MenuPlayerModelAnimator menuModelAnimatorController;

    /// <summary>False for a stage that is given a slot of its own.</summary>
    internal bool followsCurrentSlot = true;

    public Camera CameraForModels => cameraForModels;

    public SceneObject CharactersContainer => charactersContainer;

    public PlayerModelsController PlayerModelsController => playerModels;

    public MenuPlayerModelAnimator MenuModelAnimatorController => menuModelAnimatorController;

    public void EnableCharacterModel(bool enable)
    {
        cameraForModels.Object.SetActive(enable);
        charactersContainer.SetActive(enable);
        characterLights.SetActive(enable);
    }

    public void UpdateCharacter(int saveSlotIndex)
    {
        playerModels.EnableModelFromSave(saveSlotIndex, forceModelUpdate: true);
        // Comes after the model is enabled, since ActiveModel is read here. A slot without a
        // character leaves the animator's avatar as it was.
        if (SaveSlots.Find(saveSlotIndex) is { HasExistingCharacter: true })
            menuModelAnimatorController.SetModelAvatar(playerModels.ActiveModel.Avatar);
    }

    public void UpdateCharacterChanged() => UpdateCharacter(UserSaveManager.CurrentSaveSlotIndex);

    public void SetModelsCameraMode(MenuModelCamMode camMode) => cameraControl.CurrentCameraMode = camMode;

    public void ResetModelsCameraMode() => cameraControl.ResetCamera();

    protected override void OnStart()
    {
        // Leaving here also skips the subscriptions below, so later changes do not redraw this
        // stage.
        if (!followsCurrentSlot || !PlayerSaveController.HasPlayerCharacterLoaded)
            return;

        UpdateCharacterChanged();
        PlayerSaveController.OnModelTypeChanged += UpdateCharacterChanged;
        PlayerSaveController.PlayerCharacterChanged += UpdateCharacterChanged;
    }

    protected override void OnDestroy()
    {
        // These events are static and would keep calling a destroyed stage. Removing a handler
        // that OnStart did not add does nothing.
        PlayerSaveController.OnModelTypeChanged -= UpdateCharacterChanged;
        PlayerSaveController.PlayerCharacterChanged -= UpdateCharacterChanged;
    }
}
